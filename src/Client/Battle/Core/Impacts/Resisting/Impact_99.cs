/// <summary>As type 95, but a minion can give it too. Asked without an impact, by a burn of power, it always resists.</summary>
public class Impact_99 : ImpactFunBase<Impact_99>
{
    const int Type = ImpactType.RESIST_DEMANA_SKILL_2;

    public Action? Execute(Defences defences, int talentsPassType, BattleHuman t, ConfImpact? confImpact) =>
        !defences.Block && (Impact_95.BuffResists(Type, talentsPassType, t, confImpact) || MinionResists(talentsPassType, t, confImpact))
            ? t.Show.Resisted
            : null;

    static bool MinionResists(int passType, BattleHuman t, ConfImpact? impact)
    {
        foreach (var minion in t.MinionList)
        {
            var gift = minion.PassiveImpacts().FirstOrDefault(row => row.type == Type && (impact == null || row.Resists(impact)));
            if (gift?.IsPiercedBy(passType) == false)
                return true;
        }
        return false;
    }
}
