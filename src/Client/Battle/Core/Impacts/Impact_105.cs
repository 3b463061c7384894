/// <summary>A buff whose caster takes data1 % of all power that its holder gains; data2 % more each round, data3 % at most.</summary>
public class Impact_105 : ImpactFunBase<Impact_105>
{
    /// <summary>The thief takes his share of a gain; returns the rest. The theft is shown with the holder's next gain.</summary>
    public int Execute(BattleHuman mine, int addMana)
    {
        if (ThiefOf(mine) is not { } thief)
            return addMana;
        var kept = GetStealPower(mine, addMana);
        var gain = BattleUtils.getAddPower(thief, addMana - kept);
        thief.AddPowerNoMovie(gain);
        if (gain > 0)
            mine.SetStealManaAction(ShowTheft(thief));
        return kept;
    }

    /// <summary>What he would keep of a gain.</summary>
    public int GetStealPower(BattleHuman mine, int addMana)
    {
        if (ThiefOf(mine) == null || mine.GetStealBuff() is not { conf: var row } buff)
            return addMana;
        var percent = Math.Min(row.data1 + row.data2 * buff.RunRound, row.data3);
        return addMana - (int)(percent / 100f * addMana);
    }

    /// <summary>The buff ends with its caster.</summary>
    public void DeadDelete(BattleBuff buff)
    {
        if (buff.StartHuman is not { hp: > 0 })
            buff.SetRound(0);
    }

    static BattleHuman? ThiefOf(BattleHuman holder) =>
        holder.maxPower > 0 && holder.GetStealBuff()?.StartHuman is { hp: > 0 } thief && thief != holder ? thief : null;

    static Action ShowTheft(BattleHuman thief) =>
        () =>
        {
            CurrentBattle.View?.ShowAddPowerEffect(thief);
            thief.addPowerMovie(BattleHuman.RedrawPower);
        };
}
