/// <summary>The wound: a common attack that has hurt is followed by the talent's skill on the same target.</summary>
public class Impact_70 : ImpactFunBase<Impact_70>
{
    public Action? Execute(Defences defences, BattleHuman t, BattleHuman mine)
    {
        using var talent = Find(mine);
        return defences.Ward ? null : talent?.Cast(t);
    }

    protected virtual Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Wound_70);
}
