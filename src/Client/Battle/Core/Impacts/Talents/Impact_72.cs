/// <summary>The companion: after a turn in which its owner was hurt, he casts the talent's skill by its chance.</summary>
public class Impact_72 : ImpactFunBase<Impact_72>
{
    public virtual Action? Execute(BattleHuman mine)
    {
        using var talent = Find(mine);
        return talent?.Rolls() == true ? talent.Cast(null) : null;
    }

    protected virtual Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Companion_72);
}
