/// <summary>What an alliance's founder and its officers choose.</summary>
public sealed record AllianceSettings
{
    public string Name { get; init; } = "";
    public string Desc { get; init; } = "";
    public int IconBgId { get; init; }
    public int IconId { get; init; }
    /// <summary>
    /// Settings that nobody has filled start as Open, while an unfilled AllianceInfo has the type
    /// None.
    /// </summary>
    public AllianceType Type { get; init; } = AllianceType.Open;
    public int RequiredTrophies { get; init; }
    public int LanguageId { get; init; }
    public string Notice { get; init; } = "";
    public bool IsWar { get; init; }

    /// <summary>
    /// Turns the type back into the yes or no from which AllianceInfo made it. None and Open both
    /// give false.
    /// </summary>
    public bool NeedsRequest => Type == AllianceType.InviteOnly;
}
