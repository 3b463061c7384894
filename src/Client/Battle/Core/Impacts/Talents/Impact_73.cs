/// <summary>
/// The protection: after a turn in which its owner was hurt, he casts the talent's skill. The chance is that of its buff.
/// </summary>
public class Impact_73 : ImpactFunBase<Impact_73>
{
    public Action? Execute(BattleHuman mine)
    {
        using var talent = Find(mine);
        return talent?.Cast(null);
    }

    protected virtual Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Protect_73);
}
