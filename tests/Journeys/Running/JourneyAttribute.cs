using Xunit.Sdk;

namespace Kettlehelm.Journeys;

/// <summary>Marks a method of a <see cref="Journey"/> as a test. It is played at a <see cref="Seat"/>, beside others.</summary>
[XunitTestCaseDiscoverer("Kettlehelm.Journeys.JourneyDiscoverer", "Journeys")]
[AttributeUsage(AttributeTargets.Method)]
public sealed class JourneyAttribute : FactAttribute
{
    /// <summary>The interruptions that rightly change so much that it can't go on after them.</summary>
    public Interruption EndedBy { get; set; }
}
