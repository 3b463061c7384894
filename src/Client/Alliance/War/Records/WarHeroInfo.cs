/// <summary>A hero of a defence, with the wounds of earlier attacks.</summary>
[Orvex.HotfixAttribute]
public class WarHeroInfo
{
    /// <summary>
    /// The number of the hero's config row, not of one hero in particular: IconSprite and
    /// AvatarBgSprite look up ConfHero with it.
    /// </summary>
    public int Sn { get; private set; }
    public int Position { get; private set; }
    public int CurHp { get; private set; }
    public int MaxHp { get; private set; }
    public HeroData HeroData { get; } = new();

    /// <summary>That of his element if he carries none.</summary>
    public TroopData TroopData => HeroData.carryTroop!;

    public ArtifactData ArtifactData => HeroData.carryArtifact!;

    /// <summary>
    /// Clamped because the two numbers have different sources: CurHp comes with the record, MaxHp
    /// is worked out by HeroRules. So 300 of 1200 gives 0.25, and 1300 of 1200 gives 1. Before
    /// SetWarHeroInfo has run, MaxHp is 0 and so is the share.
    /// </summary>
    public float HpShare => MaxHp > 0 ? Math.Clamp((float)CurHp / MaxHp, 0, 1) : 0;

    /// <summary>His face, or a grave.</summary>
    public Sprite? IconSprite =>
        CurHp < 1
            ? CommonUtil.LoadIcon(IconType.Alliance, "Ui_alliance war_frame_001")
            : CommonUtil.LoadIcon(IconType.HeroIcon, ConfHero.Get(Sn)?.icon) ?? CommonUtil.LoadIcon(IconType.Alliance, "HeroIcon_common");

    /// <summary>
    /// A fallen hero yields null on purpose, so that they get the same plain frame as a hero whose
    /// config or relation isn't found.
    /// </summary>
    public Sprite? AvatarBgSprite =>
        (CurHp < 1 ? null : CommonUtil.LoadIcon(IconType.HeroFrame, ConfRelation.Get(ConfHero.Get(Sn)?.relation ?? 0)?.avatarBg))
        ?? CommonUtil.LoadIcon(IconType.Alliance, "Ui_alliance war_frame_002");

    public void SetWarHeroInfo(DWarGridHero record)
    {
        var entry = record.hero;
        Sn = entry.hero.confId;
        Position = entry.position;
        // Must be set before InitAllianceWarData, which takes it as an argument.
        CurHp = record.hp;
        HeroData.InitAllianceWarData(
            entry.hero,
            entry.troopSn,
            entry.troopLevel,
            CurHp,
            entry.equipmentSn,
            entry.equipmentLevel,
            entry.equipmentRank
        );
        MaxHp = HeroRules.Health(entry);
    }
}
