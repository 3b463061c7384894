namespace Kettlehelm.Journeys;

/// <summary>What a game has on its way, to hold it against what the servers have counted.</summary>
/// <param name="IsBusy">It downloads or calls the lobby.</param>
sealed record Traffic(bool IsBusy, Traffic.Count[] Lines)
{
    public static Traffic None { get; } = new(false, []);

    public sealed record Count((int Client, int Server) Ports, int Sent, int Arrived, bool IsOver);
}
