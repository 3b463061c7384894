using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Kettlehelm.Servers.Accounts;
using Kettlehelm.Servers.Chat;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Net;
using Kettlehelm.Servers.Storage;
using Kettlehelm.Servers.Web;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Kettlehelm.Servers;

/// <summary>All servers of the game in one process, reachable from this machine only.</summary>
public sealed class ServerHost : IAsyncDisposable
{
    const int LongestPost = 1 << 16;

    /// <summary>
    /// Time enough for a client to start anew or to come back. One that isn't logged in calls at the lobby more often than that.
    /// </summary>
    static readonly TimeSpan StayAfterLastClient = TimeSpan.FromSeconds(60);

    /// <summary>The same while a game of another build waits for them to go.</summary>
    static readonly TimeSpan StayWhileOthersWait = TimeSpan.FromSeconds(10);

    /// <summary>After this time, the database is copied if the last copy is old. A start has other things to do.</summary>
    static readonly TimeSpan PauseBetweenCopies = TimeSpan.FromMinutes(2);

    readonly WebApplication web;
    readonly Database database;
    readonly GameServer game;
    readonly ListenOptions[] listeners = new ListenOptions[4];
    readonly ConcurrentDictionary<(int Client, int Server), Line> lines = new();
    readonly FolderSeat seat;
    readonly SoundCopy copy;
    readonly bool stopsWithLastClient;
    long lastClient;
    long lastCopy;

    ServerHost(ServerSettings settings, FolderSeat seat, GameClock clock, ILoggerProvider? log)
    {
        this.seat = seat;
        stopsWithLastClient = settings.StopWithLastClient;
        Clock = clock;
        lastCopy = clock.GetTimestamp();
        ConfigUtil.LoadAll(settings.TableFolder);
        copy = new SoundCopy(settings.DatabaseFile);
        database = copy.Open(out var rescued);

        // Else every write to the database would wake a watcher of settings files that we don't have.
        string[] unwatched = ["--hostBuilder:reloadConfigOnChange=false"];
        var builder = WebApplication.CreateSlimBuilder(
            new WebApplicationOptions { ContentRootPath = settings.DataFolder, Args = unwatched }
        );
        builder.Logging.ClearProviders().AddSimpleConsole().SetMinimumLevel(LogLevel.Warning);
        if (log != null)
            builder.Logging.ClearProviders().AddProvider(log);
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LongestPost;
            kestrel.Listen(IPAddress.Loopback, settings.GamePort, options =>
                (listeners[0] = options).Run(line => Follow(line, game!.Serve))
            );
            kestrel.Listen(IPAddress.Loopback, settings.ChatPort, options =>
                (listeners[1] = options).Run(line => Follow(line, Chat!.Serve))
            );
            kestrel.Listen(IPAddress.Loopback, settings.LobbyPort, options => listeners[2] = options);
            kestrel.Listen(IPAddress.Loopback, settings.ContentPort, options => listeners[3] = options);
        });
        if (settings.MayMove)
            builder.WebHost.UseSockets(static sockets => sockets.CreateBoundListenSocket = BindNearby);
        web = builder.Build();

        var accounts = new AccountBook(database, clock);
        var world = World = new World(database, clock) { IgnoresDates = settings.IsTestMode };
        var domains = Domains.All(settings, () => $"http://127.0.0.1:{LobbyPort}", web.Logger);
        clock.Restore(world);
        if (rescued is { } time)
            Rescue.Note(world, time);
        if (settings.IsTestMode)
            domains = [.. domains, new GameMaster(settings.FirstCommands, clock, domains.OfType<Letters>().Single(), web.Logger)];
        game = new GameServer(world, accounts, domains, web.Logger, settings.IsTestMode);
        Chat = new ChatServer(world, accounts, web.Logger);
        world.Outbox.Posted += Chat.Spread;
        game.Entered += Chat.EndOthers;
        game.FoundDamage += web.Lifetime.StopApplication;
        LoopbackOnly.Guard(web);
        web.Use(
            (_, next) =>
            {
                lastClient = clock.GetTimestamp();
                return next();
            }
        );
        OwnerProof.Map(web, seat);
        Lobby.Map(web, database, accounts, MayOpen, () => (GamePort, ChatPort));
        Payments.Map(web, world, domains.OfType<Checkout>().Single());
        InvitationDesk.Map(web, accounts, world);
        DateDesk.Map(web, accounts, MayOpen, clock);
        HelpPages.Map(web);
        Documents.Map(web, settings, () => (LobbyPort, ContentPort));
        bool MayOpen(string uid, string signature) => !settings.IsPrivate || seat.HasSigned(uid, signature);
        web.Lifetime.ApplicationStarted.Register(() => _ = Run());
        web.Lifetime.ApplicationStopping.Register(() =>
        {
            game.HangUp();
            Chat.HangUp();
        });
    }

    public int GamePort => listeners[0].IPEndPoint!.Port;

    public int ChatPort => listeners[1].IPEndPoint!.Port;

    public int LobbyPort => listeners[2].IPEndPoint!.Port;

    public int ContentPort => listeners[3].IPEndPoint!.Port;

    internal World World { get; }

    internal GameClock Clock { get; }

    ChatServer Chat { get; }

    /// <summary>Answers when every port is open. Throws an <see cref="IOException"/> when one of them is taken.</summary>
    /// <param name="log">Gets the warnings and errors instead of the console.</param>
    public static async Task<ServerHost> Start(ServerSettings settings, TimeProvider? clock = null, ILoggerProvider? log = null)
    {
        var seat = new FolderSeat(settings.DataFolder, settings.Build);
        if (settings.MayMove && settings.IsCrowded)
            settings = settings.OnFreePorts();
        ServerHost? host = null;
        try
        {
            host = new ServerHost(settings, seat, new GameClock(clock ?? TimeProvider.System), log);
            await host.web.StartAsync();
            seat.Announce(host.LobbyPort, host.ContentPort);
            _ = Task.Run(MessageCodec.WarmUp);
            return host;
        }
        catch
        {
            if (host != null)
                await host.DisposeAsync();
            else
                seat.Dispose();
            throw;
        }
    }

    public Task WaitForEnd() => web.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await web.StopAsync();
        await web.DisposeAsync();
        lock (database)
            database.Dispose();
        seat.Dispose();
    }

    /// <summary>Leaves a copy of the database as it is now, for the case that it is found damaged at the next start.</summary>
    public void KeepCopy() => TryCopy(copy.Make);

    /// <summary>Moves on what happens by itself, and ends the servers when nobody plays any more.</summary>
    internal void Tick()
    {
        game.Tick();
        Chat.Tick();
        if (game.LineCount > 0)
            lastClient = Clock.GetTimestamp();
        else if (stopsWithLastClient && Clock.GetElapsedTime(lastClient) > (seat.IsWanted ? StayWhileOthersWait : StayAfterLastClient))
            web.Lifetime.StopApplication();
    }

    /// <summary>
    /// Makes sure that a loss of power costs no more than the last second, and that games find the servers. Without their folder they end.
    /// </summary>
    internal void GuardFiles()
    {
        if (!seat.IsKept())
        {
            web.Lifetime.StopApplication();
            return;
        }
        TryKeep("what was saved can't be brought to the disk", () =>
        {
            if (game.LineCount > 0)
                database.Flush();
            else
                lock (database)
                    database.Gather();
        });
        TryKeep("games can't be told where the servers are", () => seat.Announce(LobbyPort, ContentPort));
    }

    /// <summary>The line of a game or chat connection, until the servers have done with it.</summary>
    internal Line? LineOf((int Client, int Server) ports) => lines.GetValueOrDefault(ports);

    async Task Follow(ConnectionContext connection, Func<Line, Task> serve)
    {
        var ports = (((IPEndPoint)connection.RemoteEndPoint!).Port, ((IPEndPoint)connection.LocalEndPoint!).Port);
        try
        {
            await serve(lines[ports] = new Line(connection, Clock));
        }
        finally
        {
            lines.TryRemove(ports, out _);
        }
    }

    /// <summary>Listens at another port when this one was taken since the servers looked, or when Windows keeps it for itself.</summary>
    static Socket BindNearby(EndPoint place)
    {
        try
        {
            return SocketTransportOptions.CreateDefaultBoundListenSocket(place);
        }
        catch (SocketException e) when (e.SocketErrorCode is SocketError.AddressAlreadyInUse or SocketError.AccessDenied)
        {
            return SocketTransportOptions.CreateDefaultBoundListenSocket(new IPEndPoint(IPAddress.Loopback, 0));
        }
    }

    void TryCopy(Action<Database> make) => TryKeep("the database can't be copied", () =>
        {
            if (seat.IsKept())
                make(database);
        });

    void TryKeep(string fault, Action keep)
    {
        try
        {
            keep();
        }
        catch (Exception e) when (e is IOException or SqliteException or UnauthorizedAccessException)
        {
            web.Logger.LogError("{Fault}: {Reason}", fault, e.Message);
        }
    }

    async Task Run()
    {
        lastClient = Clock.GetTimestamp();
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1), Clock);
        while (
            await timer
                .WaitForNextTickAsync(web.Lifetime.ApplicationStopping)
                .AsTask()
                .ContinueWith(tick => tick.IsCompletedSuccessfully && tick.Result)
        )
        {
            Tick();
            GuardFiles();
            if (Clock.GetElapsedTime(lastCopy) > PauseBetweenCopies)
            {
                lastCopy = Clock.GetTimestamp();
                TryCopy(copy.Refresh);
            }
        }
    }
}
