namespace Kettlehelm.Servers.Game;

internal static class Domains
{
    /// <summary>Every domain, in the order in which a client learns of them after a login.</summary>
    public static Domain[] All(ServerSettings settings) =>
    [
        new Profile(),
    ];
}
