/// <summary><see cref="Impact_75"/> of an artifact.</summary>
public class Impact_75_Epm : Impact_75
{
    public static new Impact_75_Epm Instance { get; } = new();

    /// <summary>
    /// Saves stays that of Impact_75: one draw, without a limit by round or battle.
    /// </summary>
    protected override Talent? Find(BattleHuman owner) => Talent.OfArtifact(owner, ImpactType.TALENTS_Revive_75);
}
