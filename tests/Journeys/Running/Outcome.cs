namespace Kettlehelm.Journeys;

/// <param name="Failure">What went wrong, with the last steps and what showed; null when all went well.</param>
sealed record Outcome(string? Failure, decimal Seconds);
