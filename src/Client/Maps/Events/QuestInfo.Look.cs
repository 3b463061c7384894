// How an event looks on the map and in its windows.
public partial class QuestInfo
{
    /// <summary>
    /// The order matters: FirstOf takes the first set that has a sprite of the name, so an earlier
    /// set wins when two share one.
    /// </summary>
    static readonly IconType[] iconSets =
    [
        IconType.Token,
        IconType.WorldMap,
        IconType.TroopsIcon,
        IconType.MissionIcon,
        IconType.Talent,
        IconType.HeroTypeIcon,
        IconType.Gift,
        IconType.MainUI,
        IconType.Item,
    ];

    public ConfActiveList? ConfActiveList => ConfActiveList.Get(SubType);

    public ConfMonthShow? ConfMonthShow => ConfMonthShow.Get(MonthShowSn);

    public ConfActiveCoordinate? ConfActiveCoordinate => ConfActiveCoordinate.Get(CoordinateId);

    public string Name => TextOf(ListLook?.name ?? ContestLook?.name);

    public Color TitleBackColor => CommonUtil.GetColorFromHtml(ListLook?.backColor ?? ContestLook?.backColor ?? "#FFFFFF");

    public string ButtonEffect => ListLook?.effect ?? "";

    /// <summary>
    /// Without a row of coordinates the event sits at the map's origin, and ScalePos is zero as
    /// well. A place of (100, 50) gives a ScalePos of (-200, -100).
    /// </summary>
    public Vector2 Pos => ConfActiveCoordinate is { } place ? new(place.posX, place.posY) : Vector2.Zero;

    /// <summary>Where the map must lie to have the event in its middle at zoom 2.</summary>
    public Vector2 ScalePos => Pos * -2;

    public Sprite? IconSprite => FirstOf(ListLook?.icon, iconSets);

    /// <summary>
    /// The ground from the list's row goes first; the contest's row is asked only when that gives
    /// no sprite.
    /// </summary>
    public Sprite? IconBgSprite => MarkGround ?? FirstOf(ContestLook?.iconBg, IconType.Summon);

    public Sprite? MonthIconBgSprite => MarkGround ?? FirstOf(ContestLook?.buttonBg, IconType.MonthlyBg);

    public Sprite? IconBtnBgSprite => FirstOf(ListLook?.exBtnImage, IconType.Public, IconType.WorldMap);

    /// <summary>
    /// Null for an event without a list of levels, even if a row exists for its SubType. The
    /// properties above rely on this to fall through to the contest's look or their default.
    /// </summary>
    ConfActiveList? ListLook => HasLevelList ? ConfActiveList : null;

    ConfMonthShow? ContestLook => MainType is QuestMainType.MonthRace or QuestMainType.BabylonTower ? ConfMonthShow : null;

    Sprite? MarkGround => FirstOf(ListLook?.btnImage, IconType.Public, IconType.WorldMap);

    /// <summary>
    /// The query is lazy, so loading stops at the first set that has the sprite. A null or empty
    /// name loads nothing.
    /// </summary>
    static Sprite? FirstOf(string? name, params IconType[] sets) =>
        string.IsNullOrEmpty(name)
            ? null
            : sets.Select(set => AssetManager.Instance.LoadSpriteItem(set, name)).FirstOrDefault(static sprite => sprite != null);
}
