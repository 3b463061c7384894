extern alias servers;
using System.Collections.Concurrent;
using System.Diagnostics;
using Orvex;
using Orvex.Net;
using servers::Kettlehelm.Servers;
using Activity = Orvex.Engine.Activity;
using Dice = servers::Kettlehelm.Servers.Game.Dice;
using Secrets = servers::Kettlehelm.Servers.Accounts.Secrets;

namespace Kettlehelm.Journeys;

/// <summary>
/// The player's machine: the real servers on free ports, the real game, a data folder, and one clock for both. The clock stands still
/// until everything that is on its way has arrived, so a journey ends alike however slow the machine is.
/// </summary>
sealed class Machine : IDisposable
{
    /// <summary>Only servers that hang take this long.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    static GameWindow? window;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("journey-");
    readonly HashSet<Link> links = [];
    readonly HandClock clock;
    ServerSettings settings;
    ServerHost? host;
    Replays? replays;
    long lastTick;
    bool isGameRunning;

    /// <param name="firstCommands">The game master's commands that make the new player what the journey needs.</param>
    public Machine(DateTimeOffset beginning, string firstCommands)
    {
        clock = new HandClock(beginning);
        Background.RunInline = true;
        Background.Leniency = 20;
        Texture.DecodesWhenDrawn = true;
        AssetFormats.Add(".ogg", Silence);
        Secrets.Rounds = 1;
        Dice.Source = new Random(Options.Seed);
        settings = new ServerSettings
        {
            GamePort = 0,
            ChatPort = 0,
            LobbyPort = 0,
            ContentPort = 0,
            DataFolder = Path.Combine(folder.FullName, "servers"),
            IsTestMode = true,
            FirstCommands = firstCommands,
        };
        Folders.Data = folder.CreateSubdirectory("game").FullName;
        Folders.Cache = folder.CreateSubdirectory("cache").FullName;
        Device.Opener = address =>
        {
            OpenedPages.Add(address);
            return true;
        };
    }

    public static float FrameSeconds => Options.IsWatched ? 1 / 60f : 1 / 30f;

    /// <summary>Error lines of game and servers, and requests without an answer.</summary>
    public ConcurrentQueue<string> Faults { get; } = [];

    /// <summary>What the game has asked the browser to show.</summary>
    public List<Uri> OpenedPages { get; } = [];

    public DateTimeOffset Now => clock.GetUtcNow();

    public ServerHost Servers => host ?? throw new InvalidOperationException("The servers are stopped.");

    public bool AreServersRunning => host is not null;

    /// <summary>The game shows that it waits for the servers.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Later starts take the ports of the first.</summary>
    public void StartServers()
    {
        host = ServerHost.Start(settings, clock, new ServerLog(line => Faults.Enqueue("The servers say: " + line))).Result;
        settings = settings with
        {
            GamePort = host.GamePort,
            ChatPort = host.ChatPort,
            LobbyPort = host.LobbyPort,
            ContentPort = host.ContentPort,
        };
    }

    public void StopServers()
    {
        host?.DisposeAsync().AsTask().Wait();
        host = null;
    }

    /// <summary>What the desktop's program does, from nothing but the files.</summary>
    public void StartGame()
    {
        EngineLoop.Reset();
        FreshProcess.Restore();
        Supporter.Chance = new Random(Options.Seed);
        replays = new Replays();
        Screen.SetPixelSize(Options.Shape.Width, Options.Shape.Height);
        if (Options.IsWatched)
            (window ??= GameWindow.Open("Kettlehelm: a journey"))!.Attach();
        LogHub.OnLineFromAnyThread += Note;
        WaitManager.Instance.OnWaiting += waits => IsWaiting = waits;
        GlobalConstants.GameUpdateUrl = $"http://127.0.0.1:{settings.ContentPort}/ClientSetting.xml";
        Activity.Current = new DesktopActivity(Task.CompletedTask, static () => { }) { Language = Options.Language };
        isGameRunning = true;
        FirstPicture.Build();
        FirstScene.Build();
    }

    /// <summary>Plays every battle of this game again from its record. The game can't go on after that.</summary>
    public void ReplayBattles()
    {
        replays?.Check().ForEach(Faults.Enqueue);
        replays = null;
    }

    /// <summary>As the window's close button does.</summary>
    public void QuitGame()
    {
        if (!isGameRunning)
            return;
        ReplayBattles();
        isGameRunning = IsWaiting = false;
        EngineLoop.Quit();
        // A process ends without taking its scene apart, so what the game says to that doesn't count.
        LogHub.Forget();
        hotMgr.ReleaseAll();
        EngineLoop.Reset();
        AssetBundle.CloseAll();
        AccountSeat.Leave();
        foreach (var link in links)
            link.Close();
        AwaitTraffic();
    }

    public void Frame()
    {
        window?.NextFrame();
        var answerIsDue = IsWaiting ? WaitManager.Instance.Pending : null;
        clock.Advance(TimeSpan.FromSeconds(FrameSeconds));
        EngineLoop.Step(FrameSeconds);
        if (IsWaiting && answerIsDue == WaitManager.Instance.Pending && NetManager.Instance.IsConnected)
            Faults.Enqueue($"The game waits for an answer to {MessageCodec.NameOf(answerIsDue!.Value.Id)}, and the servers give none.");
        AwaitTraffic();
        if (clock.GetElapsedTime(lastTick) < TimeSpan.FromSeconds(1))
            return;
        lastTick = clock.GetTimestamp();
        host?.Tick();
        AwaitTraffic();
    }

    /// <summary>Lets the time pass for both in one leap, whether the game runs or not.</summary>
    public void Skip(TimeSpan time)
    {
        clock.Skip(time);
        host?.Tick();
        AwaitTraffic();
        if (!isGameRunning)
            return;
        EngineLoop.Step((float)time.TotalSeconds);
        AwaitTraffic();
    }

    public void Dispose()
    {
        try
        {
            QuitGame();
        }
        finally
        {
            StopServers();
            folder.Delete(recursive: true);
        }
    }

    void AwaitTraffic()
    {
        if (isGameRunning)
            links.UnionWith(
                new[] { NetManager.GetInstance()?.Line.Client.Link, NewChatNetManager.GetInstance()?.Line.Client.Link }.OfType<Link>()
            );
        var spin = new SpinWait();
        // A request on one line may cause news on the other: first all must be handled, then all must have arrived.
        for (var watch = Stopwatch.StartNew(); Background.IsBusy || !links.All(IsHandled) || !links.All(HasArrived); spin.SpinOnce())
        {
            // A download goes on only when its pieces are taken.
            EngineLoop.RunPosted();
            if (watch.Elapsed > patience)
                throw new TimeoutException("The servers hang.");
        }
        links.RemoveWhere(link => link.IsOver && host?.LineOf(link.Ports) is null);
    }

    bool IsHandled(Link link) => host?.LineOf(link.Ports) is { } line ? !link.IsOver && line.Handled == link.Sent : link.IsOver;

    bool HasArrived(Link link) => host?.LineOf(link.Ports) is { } line ? !line.IsClosing && line.Sent == link.Arrived : link.IsOver;

    void Note(LogLine line)
    {
        if (line.Kind >= LogKind.Error)
            Faults.Enqueue($"The game says: {line.Text}\n{string.Join('\n', line.Stack.Split('\n').Take(8))}");
        else if (line.Text.StartsWith(ExtendUtils.MissingPicture, StringComparison.Ordinal))
            Faults.Enqueue(line.Text);
    }

    /// <summary>Nobody listens, and decoding the music would take longer than all the rest of a start.</summary>
    static Func<EngineObject?> Silence(IAssetFiles files, string path, IAssetSource others) =>
        () => new AudioClip(new float[AudioClip.SampleRate], Path.GetFileNameWithoutExtension(path));
}
