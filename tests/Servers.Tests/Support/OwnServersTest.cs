namespace Kettlehelm.Servers.Tests.Support;

/// <summary>A test with servers of its own, because it moves their clock and minds who else plays there.</summary>
public abstract class OwnServersTest(bool hasShippedTables = false) : IAsyncLifetime
{
    readonly List<GameClient> clients = [];

    protected TestServers Servers { get; } = new() { HasShippedTables = hasShippedTables };

    public virtual Task InitializeAsync() => Servers.InitializeAsync();

    public Task DisposeAsync()
    {
        clients.ForEach(client => client.Dispose());
        return Servers.DisposeAsync();
    }

    protected async Task<GameClient> Enter(string uid, string language = "en")
    {
        clients.Add(await Servers.Enter(uid, language));
        return clients[^1];
    }
}
