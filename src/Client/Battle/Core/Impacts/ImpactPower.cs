/// <summary>Type 5: gives or takes num plus rate % of a bar. Only a gain is changed by the fighter's buffs.</summary>
public class ImpactPower : ImpactFunBase<ImpactPower>
{
    public Action Execute(Defences defences, BattleHuman t, ConfImpact confImpact, int level, bool byItem = false)
    {
        Action flash = () => SkillEffects.DelayedFlash(confImpact, t);
        if (defences.Block)
            return (() => SkillEffects.Delayed(confImpact, t.Show.Protected)) + flash;
        var change = ExecuteNoMovie(t, confImpact, level, byItem);
        return (() => ShowChange(t, change)) + flash;
    }

    /// <summary>The rule alone, for a battle that shows nothing.</summary>
    public int ExecuteNoMovie(BattleHuman t, ConfImpact confImpact, int level, bool byItem = false) =>
        LogicFun(t, confImpact.Rate(level) * t.maxPower / 100f + confImpact.Num(level), byItem);

    /// <summary>Returns the gain, or the loss as a negative number.</summary>
    public int LogicFun(BattleHuman t, float amount, bool byItem = false)
    {
        if (amount <= 0)
        {
            t.reducePower(-(int)amount);
            return (int)amount;
        }
        var gain = byItem ? BattleUtils.getAddPower_BattleItem(t, amount) : BattleUtils.getAddPower(t, amount);
        t.addPower(gain);
        return gain;
    }

    public static void ShowChange(BattleHuman t, int change)
    {
        if (change > 0)
            t.addPowerMovie(0);
        else
            t.reducePowerMovie();
    }
}
