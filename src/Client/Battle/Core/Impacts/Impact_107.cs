/// <summary>A buff that turns a damage into data1, with a chance of rate %.</summary>
public class Impact_107 : ImpactFunBase<Impact_107>
{
    /// <summary>Returns the damage that he takes. The word is shown with its number.</summary>
    public int Execute(BattleHuman mine, int damage)
    {
        if (mine.GetBuffWithType(ImpactType.UNHURT_HP_1) is not { conf: var row } buff)
            return damage;
        if (
            !BattleUtils.isSucces(buff.Rate, BattleRandomType.UNHURT_BUFF_HIT, mine.confSn, mine.position, mine.IsEnemy, row.sn)
            || row.data1 < 1
        )
            return damage;
        mine.SetImpact107Action(ShowWord(mine));
        return row.data1;
    }

    static Action ShowWord(BattleHuman mine) => () => mine.Show.Word(BattleConstants.BATTLE_TEXT_UNHURT);
}
