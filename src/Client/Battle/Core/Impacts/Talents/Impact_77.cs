/// <summary>By its chance its owner evades a damage of a special skill.</summary>
public class Impact_77 : ImpactFunBase<Impact_77>
{
    public Action? Execute(Defences defences, BattleHuman t)
    {
        using var talent = Find(t);
        return !defences.Ward && talent?.Rolls() == true ? t.DodgeDamage + (Action)talent.Show : null;
    }

    protected virtual Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Evade_77);
}
