extern alias servers;
using System.Collections.Concurrent;
using Orvex;
using Orvex.Net;
using servers::Kettlehelm.Servers;
using Activity = Orvex.Engine.Activity;

namespace Kettlehelm.Journeys;

/// <summary>
/// The player's machine as one game sees it: the real game in this process, its data folder, and one clock for games and servers. The
/// clock stands still until everything that is on its way has arrived, so a journey ends alike however slow the machine is.
/// </summary>
abstract class Machine : IDisposable
{
    static readonly FreshProcess process = new(typeof(FirstScene).Assembly, typeof(GameWindow).Assembly);
    static GameWindow? window;

    // Frames from one message to the next on a slow line.
    const int SlowGame = 1;
    const int SlowChat = 30;

    readonly HashSet<Link> links = [];
    Replays? replays;
    int starts;
    bool isGameRunning;

    protected Machine(DirectoryInfo folder)
    {
        Folder = folder;
        Background.RunInline = true;
        PlugIn();
        if (!Options.IsRecorded)
            AssetFormats.Add(".ogg", Silence);
        Folders.Data = folder.CreateSubdirectory("game").FullName;
        Folders.Cache = folder.CreateSubdirectory("cache").FullName;
        Device.Opener = address =>
        {
            OpenedPages.Add(address);
            return true;
        };
    }

    /// <summary>A long journey may make do with fewer frames.</summary>
    public static float FrameSeconds { get; set; } = Options.IsWatched ? 1 / 60f : 1 / 30f;

    public Ears? Ears { get; init; }

    /// <summary>Error lines of game and servers, and requests without an answer.</summary>
    public ConcurrentQueue<string> Faults { get; } = [];

    /// <summary>Game seconds that the servers' answers take; 0 for the next frame.</summary>
    public double AnswerSeconds
    {
        get => Link.Delay;
        set => Link.Delay = value;
    }

    /// <summary>What the game has asked the browser to show.</summary>
    public List<Uri> OpenedPages { get; } = [];

    /// <summary>The game shows that it waits for the servers.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>The game has sent a request, and the answer is on its way.</summary>
    public bool IsAnswerDue => WaitManager.Instance.Pending is not null && NetManager.Instance.IsConnected;

    /// <summary>A slow line still has something for the game.</summary>
    public bool IsReceiving => !IsChatSlow && AnswerSeconds == 0 && NetManager.GetInstance()?.Line.Client.Link?.HasMore == true;

    /// <summary>The messages that the game has sent on the lines that it has now.</summary>
    public int SentCount => links.Sum(static link => link.Sent);

    public abstract DateTimeOffset Now { get; }

    public abstract ServerHost Servers { get; }

    /// <summary>All that game and servers keep.</summary>
    public DirectoryInfo Folder { get; }

    public string ServersFolder => Path.Combine(Folder.FullName, "servers");

    protected abstract int ContentPort { get; }

    /// <summary>
    /// With each start the other line is slow: the chat lets a player in long after the game, or while that still tells what is there.
    /// </summary>
    bool IsChatSlow => (Options.DiceSeed + starts) % 2 == 0;

    public abstract void StartServers();

    public abstract void StopServers();

    /// <summary>One frame of the clock, and of every game that runs.</summary>
    public abstract void Frame();

    /// <summary>Lets the time pass for all in one leap, whether a game runs or not.</summary>
    public abstract void Skip(TimeSpan time);

    public abstract void AwaitTraffic();

    /// <summary>What the desktop's program does, from nothing but the files.</summary>
    public void StartGame()
    {
        EngineLoop.Reset();
        process.Restore();
        LocalServers.Folder = ServersFolder;
        Supporter.Chance = new Random(Options.DiceSeed);
        MathUtil.Chance = new Random(Options.DiceSeed);
        replays = new Replays();
        starts++;
        Screen.SetPixelSize(Options.Shape.Width, Options.Shape.Height);
        if (Options.IsWatched)
            (window ??= GameWindow.Open("Kettlehelm: a journey"))!.Attach();
        LogHub.OnLineFromAnyThread += Note;
        WaitManager.Instance.OnWaiting += waits => IsWaiting = waits;
        GlobalConstants.GameUpdateUrl = $"http://127.0.0.1:{ContentPort}/ClientSetting.xml";
        Activity.Current = new DesktopActivity(Task.CompletedTask, static () => { }) { Language = Options.Language };
        isGameRunning = true;
        FirstPicture.Build();
        FirstScene.Build();
    }

    /// <summary>The lines to the servers are lost, with whatever is on its way to the game, and none can be made until <see cref="PlugIn"/>.</summary>
    public void Unplug()
    {
        Background.Leniency = 0;
        foreach (var line in new[] { NetManager.Instance.Line, NewChatNetManager.Instance.Line })
        {
            line.Client.Close();
            line.Restore();
        }
    }

    public void PlugIn() => Background.Leniency = 20;

    /// <summary>Plays every battle of this game again from its record. The game can't go on after that.</summary>
    public void ReplayBattles()
    {
        replays?.Check().ForEach(Faults.Enqueue);
        replays = null;
    }

    /// <summary>As the window's close button does; or the game hears nothing of its end, as when its machine runs out of power.</summary>
    public void QuitGame(bool isKilled = false)
    {
        if (!isGameRunning)
            return;
        ReplayBattles();
        isGameRunning = IsWaiting = false;
        if (!isKilled)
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

    /// <summary>Plays one frame of this game alone.</summary>
    public Traffic Step(float seconds)
    {
        // The servers have done with them by now, and a new line may get the same ports.
        links.RemoveWhere(static link => link.IsOver);
        if (!isGameRunning)
            return Look();
        window?.NextFrame();
        var answerIsDue = IsWaiting && AnswerSeconds == 0 && NetManager.Instance.IsConnected ? WaitManager.Instance.Pending : null;
        EngineLoop.Step(seconds);
        Ears?.Listen(seconds);
        if (answerIsDue is { } request && IsWaiting && request == WaitManager.Instance.Pending && NetManager.Instance.IsConnected)
            Faults.Enqueue($"The game waits for an answer to {MessageCodec.NameOf(request.Id)}, and the servers give none.");
        return Look();
    }

    /// <summary>What this game has on its way.</summary>
    public Traffic Look()
    {
        if (isGameRunning)
        {
            Follow(NetManager.GetInstance(), IsChatSlow ? 0 : SlowGame);
            Follow(NewChatNetManager.GetInstance(), IsChatSlow ? SlowChat : 0);
        }
        // In this order: work posts its answer before it ends.
        var isBusy = Background.IsBusy || EngineLoop.HasPosted;
        return new(
            isBusy,
            links.Any(static link => link.HasMore),
            [.. links.Select(static link => new Traffic.Count(link.Ports, link.Sent, link.Arrived, link.IsOver))]
        );
    }

    /// <summary>A download goes on only when its pieces are taken.</summary>
    public Traffic LookAgain()
    {
        EngineLoop.RunPosted();
        return Look();
    }

    public virtual void Dispose()
    {
        QuitGame();
        Ears?.Dispose();
    }

    void Follow(ServerConnection? connection, int pause)
    {
        if (connection?.Line.Client.Link is { } link && links.Add(link))
            link.Pause = pause;
    }

    void Note(LogLine line)
    {
        if (line.Kind >= LogKind.Error)
            Faults.Enqueue($"The game says: {line.Text}\n{string.Join('\n', line.Stack.Split('\n').Take(8))}");
        else if (line.Text.StartsWith(ExtendUtils.MissingPicture, StringComparison.Ordinal))
            Faults.Enqueue(line.Text);
    }

    /// <summary>Usually nobody listens, and decoding all sounds takes its time.</summary>
    static Func<EngineObject?> Silence(IAssetFiles files, string path, IAssetSource others) =>
        () => new AudioClip(new short[AudioClip.SampleRate], Path.GetFileNameWithoutExtension(path));
}
