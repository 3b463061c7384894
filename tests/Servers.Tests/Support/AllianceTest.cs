namespace Kettlehelm.Servers.Tests.Support;

/// <summary>A test with servers of its own, because it moves their clock and minds which alliances there are.</summary>
public abstract class AllianceTest : IAsyncLifetime
{
    private readonly List<GameClient> clients = [];

    protected TestServers Servers { get; } = new();

    public virtual Task InitializeAsync() => Servers.InitializeAsync();

    public Task DisposeAsync()
    {
        clients.ForEach(client => client.Dispose());
        return Servers.DisposeAsync();
    }

    protected async Task<GameClient> Enter(string uid)
    {
        clients.Add(await Servers.Enter(uid));
        return clients[^1];
    }

    /// <summary>A new player who has founded an alliance.</summary>
    protected async Task<GameClient> Found(string uid)
    {
        var client = await Enter(uid);
        Servers.Change(client, player => player.Human.diamond = 500);
        Assert.True((await client.Ask<SCCreateLeague>(new CSCreateLeague { name = "House " + uid, description = "" })).result);
        return client;
    }

    protected static async Task Join(GameClient client, GameClient founder) =>
        Assert.True((await client.Ask<SCLeagueRequest>(new CSLeagueRequest { leagueId = (await InfoOf(founder)).leagueId })).result);

    protected static async Task<DLeagueInfo> InfoOf(GameClient member) => (await member.All<SCLeagueUpdate>())[^1].updateInfo.leagueInfo!;

    protected long IronOf(GameClient client)
    {
        var iron = 0L;
        Servers.Change(client, player => iron = player.Human.iron);
        return iron;
    }
}
