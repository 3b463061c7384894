/// <summary>An artifact's chance to resist the impacts whose resistGroup lies within data1. It is drawn for any impact.</summary>
public class Impact_101 : ImpactFunBase<Impact_101>
{
    public Action? Execute(Defences defences, int talentsPassType, BattleHuman t, ConfImpact confImpact)
    {
        if (defences.Block || ConfSkill.Get(t.GetEquipmentSkillResistId()) is not { impactFriend: [var key, ..] } skill)
            return null;
        return
            ConfImpact.Get(key) is { } row
            && Talent.ArtifactRolls(t, row, skill.sn)
            && row.type == ImpactType.RESIST_SKILL3
            && row.Resists(confImpact)
            && !row.IsPiercedBy(talentsPassType)
            ? t.Show.Resisted
            : null;
    }
}
