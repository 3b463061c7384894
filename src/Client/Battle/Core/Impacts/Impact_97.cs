/// <summary>
/// Takes the targets' good buffs and, at the last target, deals them out to the caster's side. If that one is missed, they wait.
/// </summary>
public class Impact_97 : ImpactFunBase<Impact_97>
{
    readonly BuffHaul haul = new();

    public Action Execute(Defences defences, BattleHuman t, ConfImpact confImpact, bool isLast)
    {
        if (!defences.Block && t.hp > 0)
            LogicFun(t);
        return BuffHaul.Show(defences, t, confImpact, isLast ? AddBuffToFriend(Sides.Living(!t.IsEnemy)) : []);
    }

    public void OnClear() => haul.Clear();

    void LogicFun(BattleHuman t)
    {
        foreach (var buff in t.buffs.FindAll(static buff => buff.conf.buffType == BattleConstants.BUFF_TYPE_BUFF))
        {
            haul.Add(buff);
            t.Drop(buff);
        }
    }

    List<BattleHuman> AddBuffToFriend(List<BattleHuman> friends) => haul.DealOut(friends, static (friend, _) => friend.IsCanSkillBuff());
}
