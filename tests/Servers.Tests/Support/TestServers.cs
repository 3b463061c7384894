using System.Net;
using System.Net.Http.Json;
using System.Text.Json;
using Kettlehelm.Servers.Game;

// All servers of a process share their dice.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Kettlehelm.Servers.Tests.Support;

/// <summary>The real servers on free ports, with a data folder of their own. Clock and dice begin alike in every test.</summary>
public sealed class TestServers : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("kettlehelm-").FullName;
    readonly TestPorts ports = new();
    readonly HttpClient http = new();
    readonly ManualClock clock = new();

    public ServerHost Host { get; private set; } = null!;

    /// <summary>The game's own tables instead of the tests' rows. A process can have only the one or the other.</summary>
    public bool HasShippedTables { get; init; }

    public bool StopWithLastClient { get; init; }

    public TimeProvider Clock => clock;

    public ServerSettings Settings =>
        new()
        {
            GamePort = ports.Game,
            ChatPort = ports.Chat,
            LobbyPort = ports.Lobby,
            ContentPort = ports.Content,
            DataFolder = folder,
            StopWithLastClient = StopWithLastClient,
            ContentFolder = HasShippedTables ? new ServerSettings().ContentFolder : Path.Combine(folder, "content"),
        };

    public async Task InitializeAsync()
    {
        Dice.Source = new Random(1);
        if (!HasShippedTables)
            Rows.AddWorld();
        Host = await ServerHost.Start(Settings, clock);
        AddColumns();
    }

    /// <summary>Lets the game's time pass at once, and the servers notice it.</summary>
    public void Skip(TimeSpan time)
    {
        clock.Skip(time);
        Host.Clock.Accept();
        Host.Tick();
    }

    /// <summary>Sets the machine's clock to another time. Nobody tells the servers that it is right.</summary>
    public void SetWrong(TimeSpan by)
    {
        clock.Skip(by);
        Host.Tick();
    }

    /// <summary>Lets time pass at once in which the connections are silent.</summary>
    public void Wait(TimeSpan time)
    {
        clock.Wait(time);
        Host.Tick();
    }

    /// <summary>Gives a player what would take long to earn.</summary>
    internal void Change(GameClient client, Action<Player> change)
    {
        Host.World.Do(() => change(Host.World.Player(client.Human.id)));
        Host.Tick();
    }

    /// <summary>Waits until the servers have dealt with everything that the client has sent.</summary>
    public async Task Handle(GameClient client)
    {
        var line = Host.LineOf((PortOf(client.Socket.LocalEndPoint), PortOf(client.Socket.RemoteEndPoint)))!;
        while (line.Handled < client.Sent)
            await Task.Delay(1);

        static int PortOf(EndPoint? end) => ((IPEndPoint)end!).Port;
    }

    public async Task<bool> Pay(string order) =>
        (await http.PostAsJsonAsync($"http://127.0.0.1:{Host.LobbyPort}/pay", new { orderId = order })).IsSuccessStatusCode;

    /// <summary>What the services behind the game ask for an account.</summary>
    public async Task<JsonElement> Ask(string path, string uid, string? code = null)
    {
        var answer = await http.PostAsJsonAsync(
            $"http://127.0.0.1:{Host.LobbyPort}/{path}",
            new
            {
                userId = uid,
                token = "secret of " + uid,
                code,
            }
        );
        return await answer.Content.ReadFromJsonAsync<JsonElement>();
    }

    public async Task DisposeAsync()
    {
        http.Dispose();
        await Host.DisposeAsync();
        ports.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Ends the servers and starts them again on the same data, as after a crash.</summary>
    public async Task Restart()
    {
        await Host.DisposeAsync();
        Host = await ServerHost.Start(Settings, clock);
    }

    public async Task<JsonElement> AskLobby(string uid, string secret)
    {
        var answer = await http.PostAsJsonAsync($"http://127.0.0.1:{Host.LobbyPort}/api?type=login", new { userId = uid, token = secret });
        return await answer.Content.ReadFromJsonAsync<JsonElement>();
    }

    /// <summary>A newer game may have played on the data, whose tables have more columns.</summary>
    void AddColumns() =>
        Host.World.Do(() =>
            Host
                .World.Database.Read("SELECT name FROM sqlite_schema WHERE type = 'table' AND name NOT LIKE 'sqlite%'", row =>
                    row.GetString(0)
                )
                .ForEach(table => Host.World.Database.Execute($"ALTER TABLE {table} ADD COLUMN of_a_newer_game TEXT"))
        );

    public Task<GameClient> Connect() => GameClient.Connect(Host.GamePort, () => Host.World.Do(static () => { }));

    /// <summary>A client that has gone all the way into the game.</summary>
    public async Task<GameClient> Enter(string uid, string language = "en")
    {
        var lobby = await AskLobby(uid, "secret of " + uid);
        var client = await Connect();
        await client.LogIn(uid, lobby.GetProperty("token").GetString()!, language);
        return client;
    }
}
