/// <summary>A troop's chance that a damage pierces a defence buff.</summary>
public class Impact_76_Troop : ImpactFunBase<Impact_76_Troop>
{
    public Action? Execute(BattleHuman t, ConfImpact? confImpact, BattleHuman mine, out int groupType)
    {
        // The draw stands last, so none is made without a chance or a defence buff. A null impact,
        // as of a card, counts as a damage here.
        var pierces =
            mine.Ranger_Damage > 0
            && Impact_76_Epm.MeetsDefence(t, confImpact)
            && BattleUtils.isSucces(mine.Ranger_Damage, BattleRandomType.RANGER_TROOP_HIT, mine.confSn, mine.position, mine.IsEnemy);
        // Impact_76.Pierce asks this last, so a -1 here means that nothing has pierced.
        groupType = pierces ? Impact_76_Epm.DefenceGroup : -1;
        return pierces ? ShowWord(mine) : null;
    }

    static Action ShowWord(BattleHuman mine) => () => mine.Show.Word(BattleConstants.BATTLE_TEXT_BYPASS, DamageUI.recoverSkin);
}
