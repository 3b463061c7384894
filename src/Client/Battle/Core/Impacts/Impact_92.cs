/// <summary>The caster gains data1 % of a bar for each opponent whom the cast has killed, and data2 % for each minion.</summary>
public class Impact_92 : ImpactFunBase<Impact_92>
{
    public static int GetTargetMinionNum(List<BattleHuman> fighters) => fighters.Sum(static fighter => fighter.MinionList.Count);

    public Action? Execute(List<BattleHuman> hitHeroList, int oldMinionNum, ConfImpact confImpact, BattleHuman mine)
    {
        var killed = hitHeroList.Count(static opponent => opponent.hp <= 0);
        var lost = Math.Max(oldMinionNum - GetTargetMinionNum(hitHeroList), 0);
        var amount = (int)(killed * confImpact.data1 * mine.maxPower * 0.01f) + (int)(lost * confImpact.data2 * mine.maxPower * 0.01f);
        var gain = BattleUtils.getAddPower(mine, amount);
        mine.addPower(gain);
        if (gain == 0)
            return null;
        return () =>
        {
            CurrentBattle.View?.ShowAddPowerEffect(mine);
            mine.addPowerMovie(gain);
        };
    }
}
