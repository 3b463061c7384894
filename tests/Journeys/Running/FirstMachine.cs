extern alias servers;
using System.Diagnostics;
using servers::Kettlehelm.Servers;
using Dice = servers::Kettlehelm.Servers.Game.Dice;
using Secrets = servers::Kettlehelm.Servers.Accounts.Secrets;

namespace Kettlehelm.Journeys;

/// <summary>The machine in the journey's own process, which also keeps the clock and runs the real servers on free ports.</summary>
sealed class FirstMachine : Machine
{
    /// <summary>Only servers that hang take this long.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    readonly HandClock clock;
    readonly TestPorts ports = new();
    readonly ServerSettings settings;
    ServerHost? host;
    Traffic friendsTraffic = Traffic.None;
    long lastTick;
    bool isDateDoubted;

    /// <param name="firstCommands">The game master's commands that make a new player what the journey needs.</param>
    public FirstMachine(DateTimeOffset beginning, string firstCommands)
        : base(Directory.CreateTempSubdirectory("journey-"))
    {
        clock = new HandClock(beginning);
        Secrets.Rounds = 1;
        Dice.Source = new Random(Options.DiceSeed);
        settings = new ServerSettings
        {
            GamePort = ports.Game,
            ChatPort = ports.Chat,
            LobbyPort = ports.Lobby,
            ContentPort = ports.Content,
            DataFolder = ServersFolder,
            IsTestMode = true,
            FirstCommands = firstCommands,
        };
    }

    public override DateTimeOffset Now => clock.GetUtcNow();

    public override ServerHost Servers => host ?? throw new InvalidOperationException("The servers are stopped.");

    /// <summary>The process of the second game, once there is one.</summary>
    public Partner? Friend { get; private set; }

    protected override int ContentPort => settings.ContentPort;

    public override void StartServers()
    {
        host = ServerHost.Start(settings, clock, new ServerLog(line => Faults.Enqueue("The servers say: " + line))).Result;
        if (!isDateDoubted)
            host.Clock.Accept();
    }

    /// <summary>Sets the machine's clock to another time, which the servers find when they start again.</summary>
    public void SetClockWrong(TimeSpan by)
    {
        isDateDoubted = true;
        clock.Skip(by);
    }

    public override void StopServers()
    {
        host?.DisposeAsync().AsTask().Wait();
        host = null;
    }

    /// <summary>Gives a second player a process of their own, with the same servers and the same files.</summary>
    public void Invite(Type journeys, string album) =>
        Friend = Partner.Start(this, SecondMachine.Command, journeys.FullName!, album, Folder.FullName, $"{ContentPort}");

    public override void Frame()
    {
        clock.Advance(TimeSpan.FromSeconds(FrameSeconds));
        StepGames(FrameSeconds);
        if (clock.GetElapsedTime(lastTick) < TimeSpan.FromSeconds(1))
            return;
        lastTick = clock.GetTimestamp();
        host?.Tick();
        Settle();
    }

    public override void Skip(TimeSpan time)
    {
        // The answer to a ping tells the time; read after the leap, it would set the game's clock back.
        var usual = AnswerSeconds;
        AnswerSeconds = 0;
        StepGames(0);
        while (Look().HasMail || friendsTraffic.HasMail)
            StepGames(0);
        AnswerSeconds = usual;
        clock.Skip(time);
        if (!isDateDoubted)
            host?.Clock.Accept();
        host?.Tick();
        AwaitTraffic();
        StepGames((float)time.TotalSeconds);
    }

    public override void AwaitTraffic()
    {
        LookAtFriend();
        Settle();
    }

    public override void Dispose()
    {
        try
        {
            Friend?.Dispose();
            (Friend, friendsTraffic) = (null, Traffic.None);
            base.Dispose();
        }
        finally
        {
            StopServers();
            ports.Dispose();
            Folder.Delete(recursive: true);
        }
    }

    /// <summary>One after the other, so that the servers always hear them in the same order.</summary>
    void StepGames(float seconds)
    {
        Step(seconds);
        Settle();
        if (Friend is null)
            return;
        friendsTraffic = Friend.Ask<Traffic>(nameof(Step), seconds);
        Settle();
    }

    void LookAtFriend() => friendsTraffic = Friend?.Ask<Traffic>(nameof(LookAgain)) ?? Traffic.None;

    /// <summary>The second game sends only in its turn, so it is asked again only while something is missing.</summary>
    void Settle()
    {
        var spin = new SpinWait();
        var watch = Stopwatch.StartNew();
        for (var own = Look(); !IsSettled(own, friendsTraffic); own = LookAgain())
        {
            if (watch.Elapsed > patience)
                throw new TimeoutException("The servers hang.");
            spin.SpinOnce();
            LookAtFriend();
        }
    }

    /// <summary>A request on one line may cause news on any other: first all must be handled, then all must have arrived.</summary>
    bool IsSettled(params Traffic[] games) =>
        games.All(game => !game.IsBusy && game.Lines.All(IsHandled)) && games.All(game => game.Lines.All(HasArrived));

    bool IsHandled(Traffic.Count count) =>
        host?.LineOf(count.Ports) is { } line ? !count.IsOver && line.Handled == count.Sent : count.IsOver;

    bool HasArrived(Traffic.Count count) =>
        host?.LineOf(count.Ports) is { } line ? !line.IsClosing && line.Sent == count.Arrived : count.IsOver;
}
