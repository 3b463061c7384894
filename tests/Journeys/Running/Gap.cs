namespace Kettlehelm.Journeys;

/// <summary>A moment between two steps of a journey at which something could come in between.</summary>
/// <param name="Place">The screen and the window in front.</param>
/// <param name="Step">What the player does next.</param>
/// <param name="OpensAlike">The player is at home, or on a map or in a window where they have chosen nothing yet.</param>
readonly record struct Gap(DateTimeOffset Time, (int Screen, int Window) Place, string Step, bool OpensAlike)
{
    public bool IsBeforeTap => Step.StartsWith("tap ", StringComparison.Ordinal);
}
