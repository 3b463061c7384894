namespace Kettlehelm.Servers.Game;

/// <summary>State of which the player's client keeps a copy.</summary>
interface IMirrored
{
    /// <summary>Takes the state as it is now for what the client knows.</summary>
    void Remember();

    /// <summary>The message that brings the client's copy up to date, or null when nothing has changed since.</summary>
    msg_base? TakeNews();
}
