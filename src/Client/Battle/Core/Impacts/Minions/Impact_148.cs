/// <summary>Summons data2 minions of the row that rate names for the level; data1 must be 1.</summary>
public class Impact_148 : SummoningImpact<Impact_148>
{
    public Action? Execute(BattleHuman t, ConfImpact confImpact, int level, BattleHuman mine)
    {
        if (!t.IsCanSummonMinion())
            return t.Show.Protected;
        return confImpact.data1 == 1 ? Summon(t, confImpact, mine, confImpact.data2, () => confImpact.Rate(level)) : null;
    }
}
