/// <summary>How a simulated battle has ended.</summary>
public enum SimulatedOutcome
{
    Win,
    Loss,

    /// <summary>A wave or a row is missing.</summary>
    Unplayable,

    /// <summary>Nobody has won within the limit of rounds.</summary>
    Endless,
}
