/// <summary>After the last blow of any jumping damage, the caster's side gains data4 % of a bar for each blow.</summary>
public class Impact_48 : ImpactFunBase<Impact_48>
{
    const float Gap = 0.2f;

    public Action? Execute(BattleHuman mine, ConfImpact confImpact, int addHitNum)
    {
        Action? show = null;
        foreach (var (index, friend) in Sides.Living(mine.IsEnemy).FindAll(static friend => friend.maxPower >= 1).Index())
        {
            var gain = BattleUtils.getAddPower(friend, addHitNum * friend.maxPower * confImpact.data4 * 0.01f);
            friend.addPower(gain);
            if (gain > 0)
                show += () => CurrentBattle.Scheduler.After(index * Gap, () => friend.Effect1Action(gain));
        }
        return show;
    }
}
