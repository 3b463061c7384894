/// <summary>Type 131: a friend who has at least data2 % of his hit points pays data1 % of his maximum. It can kill him.</summary>
public class Impact_130 : ImpactFunBase<Impact_130>
{
    public Action? Execute(BattleHuman t, ConfImpact confImpact, BattleHuman mine)
    {
        if (t.hp <= 0 || BattleUtils.HpPercentOf(t) < confImpact.data2)
            return null;
        t.hurt((int)(t.getMaxHp() * confImpact.data1 / 100), out var realDamage, out var shownDamage);
        var showCleansing = shownDamage > 0 ? Impact_102.Instance.Execute(t) : null;
        t.KillNoMovie();
        return () =>
        {
            SkillEffects.Hit(confImpact, t, mine);
            showCleansing?.Invoke();
            t.Show.skillHurt(confImpact, shownDamage, realDamage, null);
            t.HurtMovie(Sides.EndGameFun);
        };
    }
}
