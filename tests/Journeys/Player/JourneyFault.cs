namespace Kettlehelm.Journeys;

/// <summary>A step can't be done, or the player has seen things that are wrong.</summary>
public sealed class JourneyFault(params string[] faults) : Exception(string.Join('\n', faults))
{
    public IReadOnlyList<string> Faults => faults;
}
