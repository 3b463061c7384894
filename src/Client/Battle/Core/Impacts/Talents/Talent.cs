/// <summary>
/// A talent of a fighter or of his artifact while the battle asks it. The detail log brackets each question, whether the talent fires
/// or not: finding it writes the start, disposing of it the end.
/// </summary>
public sealed class Talent : IDisposable
{
    readonly BattleHuman owner;
    readonly bool isArtifact;

    Talent(BattleHuman owner, ConfImpact? row, bool isArtifact)
    {
        this.owner = owner;
        this.isArtifact = isArtifact;
        Row = row;
        Log(BattleLogType.TalentSkillStart, BattleLogType.EquipmentTalentSkillStart);
    }

    /// <summary>The impact that holds its numbers. Without one it never rolls.</summary>
    public ConfImpact? Row { get; }

    public int Level => isArtifact ? 1 : owner.TalentsSkillLv;

    int SkillId => isArtifact ? owner.GetEquipmentSkillTalentId() : owner.TalentsSkillId;

    /// <summary>His own talent, if it is this one. Its numbers are in the first impact on friends, or on opponents if it attacks.</summary>
    public static Talent? OfHero(BattleHuman owner, int skillId, bool attacks = false)
    {
        if (owner.TalentsSkillId != skillId)
            return null;
        var skill = ConfSkill.Get(skillId);
        var impacts = attacks ? skill?.impactEnemy : skill?.impactFriend;
        return new(owner, ConfImpact.Get(impacts?.FirstOrDefault() ?? 0), isArtifact: false);
    }

    /// <summary>His artifact's talent, if it is of this type.</summary>
    public static Talent? OfArtifact(BattleHuman owner, int type) =>
        owner.GetEquipmentSkillTalentImpact() is { } row && row.type == type ? new(owner, row, isArtifact: true) : null;

    /// <summary>Draws against a row's chance at his talent's level. A level that the row lacks draws nothing.</summary>
    public static bool HeroRolls(BattleHuman owner, ConfImpact row, int times = 1) =>
        owner.TalentsSkillLv >= 1
        && owner.TalentsSkillLv <= row.talentRate.Length
        && BattleUtils.isSucces(
            times * row.talentRate[owner.TalentsSkillLv - 1],
            BattleRandomType.TALENT_HIT,
            [owner.confSn, owner.position, owner.IsEnemy, owner.TalentsSkillId, owner.TalentsSkillLv]
        );

    /// <summary>Draws against a row's first chance.</summary>
    public static bool ArtifactRolls(BattleHuman owner, ConfImpact row, int skillId) =>
        row.talentRate is [var chance, ..]
        && BattleUtils.isSucces(chance, BattleRandomType.EQUIPMENT_HIT, owner.confSn, owner.position, owner.IsEnemy, skillId);

    public bool Rolls(int times = 1) => Row != null && (isArtifact ? ArtifactRolls(owner, Row, SkillId) : HeroRolls(owner, Row, times));

    /// <summary>Resolves its skill; the action shows it.</summary>
    public Action? Cast(BattleHuman? target) =>
        CurrentBattle.Driver.battleInfo is { } model && ConfSkill.Get(SkillId) is { } skill
            ? HeroBattleSkill.GetOne().InitData(model, skill, owner, Level, null).doEffect(target).playEffect
            : null;

    /// <summary>Shows on its owner that it has fired.</summary>
    public void Show()
    {
        if (Row is { } row)
            SkillEffects.Delayed(row, isArtifact ? () => SkillEffects.ArtifactTalent(owner) : () => SkillEffects.HeroTalent(row, owner));
    }

    /// <summary>The same with its row's hit effect and flash.</summary>
    public void ShowWithFlash()
    {
        if (Row != null)
            SkillEffects.DelayedFlash(Row, owner);
        Show();
    }

    public void Dispose() => Log(BattleLogType.TalentSkillEnd, BattleLogType.EquipmentTalentSkillEnd);

    void Log(int ofHero, int ofArtifact)
    {
        if (isArtifact)
            BattleServerModel.Instance.SetBattleResultLog(ofArtifact, owner.confSn, owner.position, owner.Side, SkillId);
        else
            BattleServerModel.Instance.SetBattleResultLog(ofHero, owner.confSn, owner.position, owner.Side, SkillId, Level);
    }
}
