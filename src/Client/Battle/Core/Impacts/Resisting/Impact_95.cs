/// <summary>
/// A buff that resists the impacts whose resistGroup lies within data1. The oldest that fits decides, also if it is pierced.
/// </summary>
public class Impact_95 : ImpactFunBase<Impact_95>
{
    public Action? Execute(Defences defences, int talentsPassType, BattleHuman t, ConfImpact confImpact) =>
        !defences.Block && BuffResists(ImpactType.RESIST_DEMANA_SKILL, talentsPassType, t, confImpact) ? t.Show.Resisted : null;

    /// <summary>Without an impact, any buff of the type resists.</summary>
    public static bool BuffResists(int type, int passType, BattleHuman t, ConfImpact? impact)
    {
        foreach (var buff in t.buffs)
        {
            if (buff.conf.type == type && (impact == null || buff.conf.Resists(impact)))
                return !buff.conf.IsPiercedBy(passType);
        }
        return false;
    }
}
