/// <summary>By its chance a blow pierces the defences whose buffGroup2 lies within data1.</summary>
public class Impact_76 : ImpactFunBase<Impact_76>
{
    /// <summary>Asks the talent, then the artifact, then the troop. The pass type is -1 if none pierces; a card has no impact.</summary>
    public static Action? Pierce(BattleHuman mine, BattleHuman t, ConfImpact? confImpact, out int passType) =>
        Instance.Execute(t, confImpact, mine, out passType)
        ?? Impact_76_Epm.Instance.Execute(t, confImpact, mine, out passType)
        ?? Impact_76_Troop.Instance.Execute(t, confImpact, mine, out passType);

    public Action? Execute(BattleHuman t, ConfImpact? confImpact, BattleHuman mine, out int groupType)
    {
        groupType = -1;
        using var talent = Find(mine);
        if (talent?.Row is not { } row || !Tries(t, confImpact) || !talent.Rolls())
            return null;
        groupType = row.data1;
        return talent.Show;
    }

    protected virtual bool Tries(BattleHuman t, ConfImpact? confImpact) => true;

    protected virtual Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Pierce_76, attacks: true);
}
