/// <summary>A hero other than the caster summons the minion that his own row names.</summary>
public class Impact_113 : SummoningImpact<Impact_113>
{
    public Action? Execute(BattleHuman t, ConfImpact confImpact, BattleHuman mine)
    {
        if (!t.IsCanSummonMinion())
            return t.Show.Protected;
        if (t == mine || !t.IsStanding || t.heroData?.ConfHeroData is not { casterMinion: not 0 } hero)
            return null;
        return Summon(t, confImpact, t, 1, () => hero.casterMinion);
    }
}
