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

    /// <summary>Where the two in the back stand when nobody fills the middle, as a share of their usual way from it.</summary>
    const float NarrowBackRow = 0.58f;

    /// <summary>Whose shadows stand there for an empty team.</summary>
    static readonly int[] awaited = [1101, 1201, 1301, 1401, 1501];

    /// <summary>From left to right.</summary>
    public StageFigure[] places = [];
    public Image field = null!;

    ConfBattleMap? shownMap;
    float backRow;

    protected override void OnCreate() => backRow = places[3].Transform.AnchoredPosition.X;

    public void Show(Encounter? encounter, TeamData? team = null)
    {
        ShowField(ConfBattleMap.Get(encounter?.Battlefield ?? 0));
        var monsters = Cast(encounter);
        var back = monsters.Count == 4 ? backRow * NarrowBackRow : backRow;
        places[1].Transform.AnchoredPosition = places[1].Transform.AnchoredPosition with { X = -back };
        places[3].Transform.AnchoredPosition = places[3].Transform.AnchoredPosition with { X = back };
        var isEmpty = monsters.Count == 0 && team?.TeamHeroIsEmpty() == true;
        foreach (var (index, place) in places.Index())
        {
            var monster = monsters.ElementAtOrDefault(Array.IndexOf(Formations[monsters.Count], index));
            if (isEmpty)
                place.Show(ConfHero.Get(awaited[index])?.card, element: 0, asShadow: true);
            else
                place.Show(monsters.Count > 0 ? monster?.model : team?.GetHeroData(index + 1)?.ConfHero.card, monster?.relation ?? 0);
        }
    }

    /// <summary>One of each look, as many as there are places.</summary>
    static List<ConfMonster> Cast(Encounter? encounter) =>
        [
            .. (encounter?.Monsters ?? [])
                .Select(ConfMonster.Get)
                .OfType<ConfMonster>()
                .DistinctBy(static monster => monster.model)
                .Take(Formations.Length - 1),
        ];

    /// <summary>Some battlefields have to be fetched first; until then, and only then, the usual ground shows.</summary>
    void ShowField(ConfBattleMap? map)
    {
        if (map != null && map == shownMap && field.SceneObject.ActiveSelf)
            return;
        shownMap = map;
        field.SceneObject.SetActive(false);
        if (map == null)
            return;
        if (!RemoteResourcesManager.Instance.NeedDownLoad(map.groundMap, AssetType.IconObjectDictionary))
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
