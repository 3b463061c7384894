/// <summary>The mana shield: by its chance it stops an impact of a special skill whose buffGroup2 lies within data1.</summary>
public class Impact_71 : ImpactFunBase<Impact_71>
{
    public Action? Execute(Defences defences, BattleHuman t, ConfImpact confImpact)
    {
        using var talent = Find(t);
        return !defences.Ward && talent?.Row?.Wards(confImpact) == true && talent.Rolls() ? talent.Show : null;
    }

    protected virtual Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Manashield_71);
}
