namespace Kettlehelm.Journeys;

/// <summary>What a game has on its way, to hold it against what the servers have counted.</summary>
/// <param name="IsBusy">It downloads or calls the lobby.</param>
/// <param name="HasMail">A slow line has more for it.</param>
sealed record Traffic(bool IsBusy, bool HasMail, Traffic.Count[] Lines)
{
    public static Traffic None { get; } = new(false, false, []);

    public sealed record Count((int Client, int Server) Ports, int Sent, int Arrived, bool IsOver);
}
