using Xunit.Sdk;

namespace Kettlehelm.Journeys;

/// <summary>Marks a method of a <see cref="Journey"/> as a test. It is played at a <see cref="Seat"/>, beside others.</summary>
[XunitTestCaseDiscoverer("Kettlehelm.Journeys.JourneyDiscoverer", "Journeys")]
[AttributeUsage(AttributeTargets.Method)]
public sealed class JourneyAttribute : FactAttribute;
