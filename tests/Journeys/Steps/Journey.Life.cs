extern alias servers;
using Orvex.Net;
using ServerPlayer = servers::Kettlehelm.Servers.Game.Player;

namespace Kettlehelm.Journeys;

// Starting and leaving the game, time, the line, and the game master.
public abstract partial class Journey
{
    protected const float LongestStart = 60;

    /// <summary>The time on the servers' clock, which is the game's too.</summary>
    protected DateTimeOffset Now => Machine.Now;

    /// <summary>The pages that the game has asked the browser to show.</summary>
    protected IReadOnlyList<Uri> OpenedPages => Machine.OpenedPages;

    protected string ServersFolder => Machine.ServersFolder;

    /// <summary>The home base shows, and no window over it.</summary>
    protected static bool IsHome => ScreenManager.Navigator?.IsOpen(ScreenType.HOME_SCREEN) == true && WindowManager.CurrentWindow == -1;

    protected static bool IsInGame =>
        ScreenManager.Navigator?.ActiveWindows.Exists(ScreenManager.IsOpen) == true && !WindowManager.IsOpen(WindowType.WINDOW_LOGIN);

    /// <summary>Starts servers and game as a new player who has finished the tutorial and owns what the commands give.</summary>
    protected void Start(params string[] commands)
    {
        Install([Gm.SkipTutorial, .. commands]);
        ComeBack();
    }

    /// <summary>Starts only the servers. A player who comes next meets the tutorial, unless the commands skip it.</summary>
    protected void Install(params string[] commands)
    {
        InstallPlainly([Gm.Peace, .. commands]);
        Wardens.TakeUnusualNames();
    }

    /// <summary>The same, with no command but those named: wardens raid the player as they would anybody.</summary>
    protected void InstallPlainly(params string[] commands)
    {
        _ = Album;
        machine = new FirstMachine(Beginning + (incident?.Delay ?? TimeSpan.Zero), string.Join(';', commands))
        {
            Ears = Options.IsRecorded ? new Ears(Album.Folder) : null,
        };
        machine.StartServers();
    }

    /// <summary>Starts the game and waits for nothing.</summary>
    protected void Launch()
    {
        steps.Add("start the game");
        stillness = new();
        Machine.StartGame();
    }

    /// <summary>Starts the game and waits until its first screen shows.</summary>
    protected void Arrive()
    {
        Launch();
        WaitUntil(static () => IsInGame, "the game has started", LongestStart);
        if (Options.IsColourBlind)
            PlayerModel.Instance.SetColorBlindness(true);
    }

    /// <summary>Starts the game and closes what pops up, until this does.</summary>
    protected void ArriveAt(Target popUp)
    {
        awaitsPopUp = true;
        Arrive();
        AwaitPopUp(popUp);
    }

    /// <summary>At home: closes what pops up, until this does.</summary>
    protected void AwaitPopUp(Target popUp)
    {
        awaitsPopUp = true;
        for (Wait(1); !Sees(popUp); Wait(1))
        {
            Assert.False(IsHome, $"{popUp} has not popped up.");
            Back();
        }
        awaitsPopUp = false;
    }

    /// <summary>Starts the game and closes whatever pops up over the home base, but a guide.</summary>
    protected void ComeBack()
    {
        Arrive();
        if (ScreenManager.IsOpen(ScreenType.HOME_SCREEN) && !GuideManager.Instance.IsGuide)
            GoHome();
    }

    /// <summary>For a start that leads into the middle of a map, which puts the HUD aside before anybody has seen it.</summary>
    protected void TolerateUnseenHud() => Tolerate("is a live button outside the screen");

    /// <summary>Closes the game. The servers stay, and time may pass before <see cref="ComeBack"/>.</summary>
    protected void Leave()
    {
        steps.Add("leave the game");
        Machine.QuitGame();
    }

    /// <summary>The same, but the game gets no chance to save anything.</summary>
    protected void Kill()
    {
        steps.Add("kill the game");
        Machine.QuitGame(isKilled: true);
    }

    /// <summary>Through the profile, from home, and closes what pops up.</summary>
    protected void BeginAnotherAccount()
    {
        var first = PlayerModel.Instance.ID;
        Tap("Button_Player");
        Tap("Toggle_Settings");
        Tap("Switch account");
        Tap("GameButton_FB");
        Tap("service_accounts_new");
        WaitUntil(() => PlayerModel.Instance.ID != first && IsInGame, "the new account is in the game", LongestStart);
        if (!GuideManager.Instance.IsGuide)
            GoHome();
    }

    /// <summary>From home or a map.</summary>
    protected void Speak(string language)
    {
        Tap("Button_Setting");
        Tap("Language");
        Tap(language);
        Back();
    }

    /// <summary>Ends game and servers and starts both again, with nothing but their files.</summary>
    protected void Restart()
    {
        Leave();
        Machine.StopServers();
        Machine.StartServers();
        ComeBack();
    }

    /// <summary>The servers are gone, until <see cref="RegainLine"/>.</summary>
    protected void LoseLine() => Step("lose the line", Machine.StopServers);

    protected void RegainLine() => Step("regain the line", Machine.StartServers);

    /// <summary>Plays every frame of so many seconds.</summary>
    protected void Wait(float seconds) => Step($"wait {seconds} s", () => Frames(seconds));

    protected void WaitUntil(Func<bool> isSo, string what, float seconds = Patience) => Step($"wait until {what}", () =>
        {
            if (!FramesUntil(isSo, seconds))
                throw new JourneyFault($"Waited {seconds} s in vain until {what}.");
        });

    /// <summary>Lets hours or days pass in a leap for each day, as for a machine that sleeps.</summary>
    protected void LetPass(int days = 0, int hours = 0, int minutes = 0, int seconds = 0)
    {
        var time = new TimeSpan(days, hours, minutes, seconds);
        steps.Add($"let {time} pass");
        for (var day = TimeSpan.FromDays(1); time > TimeSpan.Zero; time -= day)
            Machine.Skip(time < day ? time : day);
        // What counts down looks at the clock once a second.
        if (Scene.Roots.Count > 0)
            Wait(1.1f);
    }

    /// <summary>Sends commands of <see cref="Gm"/> in the running game, as the game master's window does.</summary>
    protected void Command(params string[] commands)
    {
        var line = string.Join(';', commands);
        Step($"command {line}", () =>
        {
            foreach (var command in GmCommandLine.Read(line))
                Net.Send(command, false);
        });
    }

    /// <summary>Reads what the servers have booked for the player, to hold it against what shows.</summary>
    private protected T Booked<T>(Func<ServerPlayer, T> read) => Booked(PlayerModel.Instance.ID, read);

    private protected T Booked<T>(long playerId, Func<ServerPlayer, T> read)
    {
        var world = Machine.Servers.World;
        T result = default!;
        world.Do(() => result = read(world.Player(playerId)));
        return result;
    }

    /// <summary>Lets something happen on the servers for which there is no command, as another player's deed would.</summary>
    private protected void OnServers(string what, Action<ServerPlayer> act)
    {
        Step(what, () =>
        {
            var world = Machine.Servers.World;
            world.Do(() => act(world.Player(PlayerModel.Instance.ID)));
            Machine.Skip(TimeSpan.Zero);
            Frames((float)Machine.AnswerSeconds);
        });
    }
}
