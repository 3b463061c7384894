namespace Kettlehelm.Journeys;

/// <summary>A step can't be done, or the player has seen something that is wrong.</summary>
public sealed class JourneyFault(string message) : Exception(message);
