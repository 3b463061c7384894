/// <summary>The ground above a team's cards and a level's details: with the enemies to come, or with the team itself.</summary>
public class TeamStage : Component
{
    /// <summary>The places that so many monsters take, the greatest one's first.</summary>
    static readonly int[][] Formations =
    [
        [],
        [2],
        [1, 3],
        [2, 0, 4],
        [1, 3, 0, 4],
        [2, 0, 4, 1, 3],
    ];

    /// <summary>From left to right.</summary>
    public StageFigure[] places = [];
    public Image field = null!;

    ConfBattleMap? shownMap;

    public void Show(Encounter? encounter, TeamData? team = null)
    {
        ShowField(ConfBattleMap.Get(encounter?.Battlefield ?? 0));
        var monsters = (encounter?.Monsters ?? [])
            .Select(ConfMonster.Get)
            .OfType<ConfMonster>()
            .DistinctBy(static monster => monster.model)
            .Take(places.Length)
            .ToList();
        foreach (var (index, place) in places.Index())
        {
            var monster = monsters.ElementAtOrDefault(Array.IndexOf(Formations[monsters.Count], index));
            place.Show(monsters.Count > 0 ? monster?.model : team?.GetHeroData(index + 1)?.ConfHero.card, monster?.relation ?? 0);
        }
    }

    /// <summary>Some battlefields have to be fetched first; until then the usual ground shows.</summary>
    void ShowField(ConfBattleMap? map)
    {
        if (map != null && map == shownMap && field.SceneObject.ActiveSelf)
            return;
        shownMap = map;
        field.SceneObject.SetActive(false);
        if (map == null)
            return;
        // The window before this one has mostly shown it already, and no other ground may flash up between the two.
        if (AssetManager.Instance.HasAssetItem(map.groundMap, AssetType.IconObjectDictionary))
        {
            Show(AssetManager.Instance.LoadSpriteItem(map.groundMap, map.missionBg));
            return;
        }
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>(map.groundMap, AssetType.IconObjectDictionary, loaded =>
        {
            if (field != null && loaded.Obj != null && map == shownMap)
                Show(loaded.GetOneSprite(map.groundMap, map.missionBg));
        });

        void Show(Sprite? ground)
        {
            field.Sprite = ground;
            field.SceneObject.SetActive(ground != null);
        }
    }
}
