namespace Kettlehelm.Servers.Game;

/// <summary>
/// Ends a request that would bring more than the player can keep. Nothing of it has happened, and they hear why. A domain whose client
/// needs its own answer too names one with the request.
/// </summary>
sealed class NoRoomException(string text, int most) : Exception($"There is no room for more than {most}.")
{
    /// <summary>The key of the text that says what the player can do.</summary>
    public string Text => text;

    public int Most => most;
}
