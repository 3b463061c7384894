/// <summary>
/// A friend gains data1 power for each opponent whom the cast has killed and data2 for each minion; new minions cost as much.
/// </summary>
public class Impact_133 : ImpactFunBase<Impact_133>
{
    public Action? Execute(List<BattleHuman> targetLists, int targetNum, int targetMinionNum, BattleHuman t, ConfImpact confImpact)
    {
        if (targetNum == 0 && targetMinionNum == 0)
            return null;
        var alive = targetLists.FindAll(static opponent => opponent.hp > 0);
        var amount =
            confImpact.data1 * (targetNum - alive.Count) + confImpact.data2 * (targetMinionNum - Impact_92.GetTargetMinionNum(alive));
        var change = ImpactPower.Instance.LogicFun(t, amount);
        if (change == 0)
            return null;
        return () =>
        {
            ImpactPower.ShowChange(t, change);
            SkillEffects.DelayedFlash(confImpact, t);
        };
    }
}
