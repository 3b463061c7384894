/// <summary>What a team serves for. Each kind has a hundred ids, in this order; <see cref="TeamRules.KindOf"/> tells them apart.</summary>
public enum TeamKind
{
    /// <summary>For whatever has no team of its own.</summary>
    Normal,
    Race,
    War,
    Mine,
    Champions,
    ClassTrial,
    Tower,
}
