/// <summary>
/// At the last target, deals the debuffs of the caster's side out to the targets. If that one is missed, the others stay noted.
/// </summary>
public class Impact_167 : ImpactFunBase<Impact_167>
{
    readonly List<BattleHuman> EnemyList = [];

    public Action Execute(Defences defences, BattleHuman t, ConfImpact confImpact, bool isLast)
    {
        if (!defences.Block && !BattleUtils.IsHaveDebuffAgainst(t))
            EnemyList.Add(t);
        return BuffHaul.Show(defences, t, confImpact, isLast ? LogicFun(Sides.Living(!t.IsEnemy)) : []);
    }

    public void OnClear() => EnemyList.Clear();

    /// <summary>Returns those whose buffs may have changed.</summary>
    List<BattleHuman> LogicFun(List<BattleHuman> friends)
    {
        var haul = new BuffHaul();
        foreach (var friend in friends)
        {
            foreach (var debuff in friend.buffs.FindAll(static buff => buff.conf.buffType == BattleConstants.BUFF_TYPE_DEBUFF))
            {
                haul.Add(debuff);
                friend.ClearOneBuffEffect(debuff);
            }
        }
        var receivers = haul.DealOut(EnemyList, static (target, debuff) =>
            target.IsCanSkillBuff() && !BattleUtils.IsResistDebuff(target, debuff)
        );
        EnemyList.Clear();
        return [.. receivers, .. friends];
    }
}
