/// <summary>The sky and the ground of the battlefield, with the wings that only wide windows see.</summary>
public class BattleBackdrop : Component
{
    public Image Sky = null!;

    /// <summary>The ground, and a copy that rushes past.</summary>
    public Image[] Grounds = [];

    /// <summary>The wings of the sky and of the ground.</summary>
    public Image[] Lefts = [];
    public Image[] Rights = [];

    /// <summary>The haze between the two.</summary>
    public Image jiefeng1 = null!;
    public ClipPlayer? BattleRoadAnim;

    /// <param name="map">The first one stands in for none, and for one that has not been fetched yet.</param>
    public void Show(ConfBattleMap? map)
    {
        if (map == null || IsOnServer(map))
            map = ConfBattleMap.array[0];
        if (!Enum.TryParse<IconType>(map.groundMap, out var atlas))
        {
            LogHub.Error($"There is no battlefield {map.groundMap}.");
            return;
        }
        Sky.SetSprite(atlas, map.skyMap);
        foreach (var ground in Grounds)
            ground.SetSprite(atlas, map.groundMap);
        foreach (var (index, picture) in new[] { map.skyMap, map.groundMap }.Index())
        {
            Lefts[index].SetSprite(atlas, $"{picture}_left");
            Rights[index].SetSprite(atlas, $"{picture}_right");
        }
        jiefeng1.Color = CommonUtil.GetColorFromHtml(map.skyColor).WithAlpha(jiefeng1.Color.A);
    }

    /// <summary>The heroes walk on, for <see cref="BattleTimes.Road"/>.</summary>
    public void Run() => BattleRoadAnim.IfAlive()?.Play("run");

    static bool IsOnServer(ConfBattleMap map) =>
        RemoteResourcesManager.Instance.NeedDownLoad(map.groundMap, AssetType.IconObjectDictionary);
}
