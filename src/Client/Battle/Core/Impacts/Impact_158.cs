/// <summary>One of the target's good buffs goes, with those that belong to it, to one of the caster's side. Both are drawn.</summary>
public class Impact_158 : ImpactFunBase<Impact_158>
{
    public Action Execute(Defences defences, BattleHuman t, ConfImpact confImpact, BattleHuman mine) =>
        BuffHaul.Show(defences, t, confImpact, !defences.Block && t.hp > 0 && LogicFun(t, mine) is { } receiver ? [receiver] : []);

    static BattleHuman? LogicFun(BattleHuman t, BattleHuman mine)
    {
        if (Draw(t.buffs.FindAll(static buff => buff.conf.buffType2 == BattleConstants.BUFF_TYPE_BUFF)) is not { } stolen)
            return null;
        List<BattleBuff> moved = [stolen, .. t.CompanionsOf(stolen)];
        moved.ForEach(t.Drop);
        var receiver = Draw(Sides.Living(!t.IsEnemy));
        if (receiver?.IsCanSkillBuff() == true)
            moved.ForEach(receiver.addBuff);
        return receiver;

        TOne? Draw<TOne>(List<TOne> lots)
            where TOne : class =>
            lots.Count == 0
                ? null
                : lots[RandomBattle.GetRandomValue(lots.Count, BattleRandomType.RANDOM_STEAL_BUFF, mine.position, t.position)];
    }
}
