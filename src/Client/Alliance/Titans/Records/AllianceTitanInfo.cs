/// <summary>A titan as the hunt has left it so far, or the empty place of the next one.</summary>
public class AllianceTitanInfo
{
    /// <summary>One light for each element.</summary>
    static readonly string[] effectNames =
    [
        "effect_titan_bg_light_red",
        "effect_titan_bg_light_green",
        "effect_titan_bg_light_blue",
        "effect_titan_bg_light_purple",
        "effect_titan_bg_light_gold",
    ];

    /// <summary>Its row on the ladder of titans; 0 for an empty place.</summary>
    public int Id { get; init; }
    public int CurHp { get; init; }
    public int HarpoonAttackNum { get; init; }

    /// <summary>At how many hits the loot gets better.</summary>
    public IReadOnlyList<int> HarpoonNumConfig { get; init; } = [];

    /// <summary>In milliseconds: when it escapes, or when the next one comes. 0 once its hunt is over; -1 while none is open.</summary>
    public long EndTime { get; init; }

    public int SecondsLeft => Math.Max(0, (int)(EndTime / 1000) - PlayerInfoModel.Instance.CurrentTimestamp);

    public ConfLevelData? ConfLevelData => ConfLevelData.Get(LevelId);

    public ConfMonster? ConfMonster => ConfLevelData is { } level ? ConfMonster.Get(level.boss1) : null;

    public int LevelId => Row?.LevelDataId ?? 0;

    public string Name => TextOf(ConfMonster?.name);

    public int MaxHp => ConfMonster?.hp ?? CurHp;

    public string Model => ConfMonster?.model ?? "";

    public float ModelScale => (ConfMonster?.size ?? 100) / 100f;

    public int Star => Row?.star ?? 0;

    public TitanType Type => Row is { challengeOrder: 0 } ? TitanType.Rare : TitanType.Ordinary;

    /// <summary>What only a rare one leaves behind.</summary>
    public ConfItem? DropConfItem => ConfItem.Get(Row?.specialDropShow ?? 0);

    public Sprite? DropItemIconSprite => CommonUtil.LoadIcon(IconType.Item, DropConfItem?.icon);

    public int DropItemStar => DropConfItem?.star ?? 0;

    /// <summary>The tile of its element.</summary>
    public Sprite? LabelSprite => Tile(1);

    /// <summary>The tile of the element that a rare one throws back.</summary>
    public Sprite? LabelSprite2 => Tile(4);

    public string EffectBgName => effectNames.ElementAtOrDefault((ConfMonster?.relation ?? 0) - 1) ?? "";

    ConfAllianceBoss? Row => ConfAllianceBoss.Get(Id);

    Sprite? Tile(int kind) => ConfMonster is { } monster ? CommonUtil.LoadIcon(IconType.BattleUIMatch, $"{monster.relation}_{kind}") : null;
}
