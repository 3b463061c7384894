using Microsoft.Data.Sqlite;
using Orvex.Engine;
using Orvex.Net;

namespace Kettlehelm.Journeys;

// What comes in between when a journey is played with --interrupt.
public abstract partial class Journey
{
    const float ShortLoss = 5;
    const float LongestReturn = 60;
    const float Minimised = 600;

    /// <summary>Nobody sees something and taps it any faster.</summary>
    const float HastySeconds = 0.25f;

    const int MostPopUps = 8;

    /// <summary>Long enough for a window that comes by itself to be left by itself.</summary>
    const float InVain = 3;

    /// <summary>What lies over everything, also over the word of the lost line, until the player has done with it.</summary>
    static readonly Target[] ownSheets =
    [
        "RewardVideo/Done",
        "PaySheet/Cancel",
        "AccountName/Cancel",
        "AccountList/Close",
        "DateQuestion/Wrong",
    ];

    static readonly string[] languages = ["en", "de", "fr", "es"];

    /// <summary>The widest, the tallest, and a small one.</summary>
    static readonly (int Width, int Height)[] otherShapes = [(960, 1280), (720, 1389), (360, 480)];

    readonly List<Gap> gaps = [];
    IWindow[] openBefore = [];
    Incident? incident;
    DateTimeOffset stepBegan;
    bool isInterrupting;
    bool awaitsPopUp;
    bool losesNextAnswer;
    bool waitsForNobody;

    /// <summary>The interruption has rightly ended the journey.</summary>
    bool isOver;

    /// <summary>Where something could have come in between.</summary>
    internal IReadOnlyList<Gap> Gaps => gaps;

    internal IReadOnlyDictionary<string, int> OpenedWindows => Album.Opened;

    /// <summary>A battle's result shows over no screen at all.</summary>
    private protected static bool IsOnline =>
        Scene.Roots.Count > 0
        && !EngineLoop.QuitRequested
        && !GuideDataManager.IsUseLocalData
        && NetManager.GetInstance()?.IsConnected == true
        && !WindowManager.IsOpen(WindowType.WINDOW_START)
        && !WindowManager.IsOpen(WindowType.WINDOW_LOGIN)
        && (IsInGame || WindowManager.CurrentWindow != -1);

    static (int Screen, int Window) Whereabouts => (ScreenManager.CurrentScreen, WindowManager.CurrentWindow);

    static string NameOf((int Screen, int Window) place) =>
        (WindowManager.Navigator?.GetWindow(place.Window) ?? ScreenManager.Navigator?.GetWindow(place.Screen))?.GetType().Name ?? "nowhere";

    bool IsInterrupted => incident?.Gap < gaps.Count;

    /// <summary>The next tap comes while things still move.</summary>
    bool IsInHaste => incident is { What: Interruption.Tap } && incident.Gap == gaps.Count && incident.Seed % 2 == 0;

    /// <summary>For steps within something that runs by itself. After an interruption there it is over, and so is the journey.</summary>
    protected void WhileItRuns(Action steps)
    {
        waitsForNobody = true;
        steps();
        waitsForNobody = false;
    }

    /// <summary>The interruption comes here if this is its place.</summary>
    /// <param name="step">What the player does next.</param>
    void LeaveGap(string step)
    {
        if (isInterrupting || machine is not FirstMachine { } || !IsOnline)
            return;
        if (losesNextAnswer)
            LoseAnswer();
        stepBegan = Now;
        // The buttons over a mine go with its page.
        var hasOpened = InFront is { } front and not Window_MineOperate && !openBefore.Contains(front);
        gaps.Add(new(Now, Whereabouts, step, IsHome || hasOpened));
        openBefore = [.. Places.OpenWindows()];
        if (incident?.Gap != gaps.Count - 1)
            return;
        isInterrupting = true;
        steps.Add($"({incident.What} comes in between)");
        Interrupt(incident);
        isInterrupting = false;
        stepBegan = Now;
        if (isOver)
            throw new EarlyEnd();
    }

    void Interrupt(Incident incident)
    {
        var (place, player, wasHome, wasLed, views) = (Whereabouts, PlayerModel.Instance.ID, IsHome, IsLed(), ViewsInFront());
        if (incident.What == Interruption.Quit)
        {
            isOver = true;
            HearNewsAndQuit(incident);
            return;
        }
        isOver = incident.EndsJourney || waitsForNobody && incident.What != Interruption.Tap;
        BringAbout(incident.What, incident.Seed);
        isOver |= incident.What switch
        {
            // A tip over the home base is gone, too, and so is the arrow at a plot to which the player was led.
            Interruption.Login => !wasHome || wasLed || views.Except(ViewsInFront()).Any(),
            // A duel doesn't wait for anybody.
            Interruption.Sleep => place.Screen == ScreenType.BATTLE_SCREEN && BattleManager.Instance.isBattleFinish(),
            // No way led from there to the accounts.
            Interruption.Account => PlayerModel.Instance.ID == player,
            _ => false,
        };
        if (!isOver && incident.What is not (Interruption.Line or Interruption.Tap or Interruption.Shape or Interruption.Slow))
            GoOnFrom(incident.What == Interruption.Account ? Whereabouts : place, incident);
        // The journey may remember words of the old language, and what the first player has.
        isOver |= incident.What is Interruption.Language or Interruption.Account;

        static List<string> ViewsInFront() => [.. new Sight().Views.Select(static view => view.PlainName())];

        static bool IsLed() => Target.Of<HomeGrid>(static plot => plot.arrow.ActiveInScene).Find().Count > 0;
    }

    /// <summary>What concerns the next answer or the next tap comes with that.</summary>
    private protected void BringAbout(Interruption what, int seed)
    {
        switch (what)
        {
            case Interruption.Line when seed % 3 == 0:
                RestartServers();
                break;
            case Interruption.Line:
                losesNextAnswer = true;
                break;
            case Interruption.Login:
                SignInAgain();
                break;
            case Interruption.Sleep:
                Sleep();
                break;
            case Interruption.Midnight:
                PassMidnight();
                break;
            case Interruption.News:
                HearNews(seed);
                break;
            case Interruption.Quit:
                HearNews(seed);
                QuitAndArrive(seed);
                break;
            case Interruption.Tap:
                tapsTwice = seed % 2 == 1;
                break;
            case Interruption.Slow:
                SlowDown(seed);
                break;
            case Interruption.Shape:
                Reshape(otherShapes[seed % otherShapes.Length]);
                break;
            case Interruption.Language:
                ChangeLanguage(seed);
                break;
            case Interruption.Colours:
                ChangeColours();
                break;
            case Interruption.Account:
                ChangeAccount();
                break;
        }
    }

    /// <summary>The servers have booked the request, and the answer gets lost on its way. It comes again when the line is back.</summary>
    void LoseAnswer()
    {
        losesNextAnswer = false;
        // It notes that it sends the result again.
        Tolerate("csBattleResult time out");
        Machine.Unplug();
        FramesListening(ShortLoss);
        Machine.PlugIn();
        AwaitLine();
    }

    /// <summary>They have forgotten what they had sent, and tell the game everything anew.</summary>
    void RestartServers()
    {
        Machine.StopServers();
        FramesListening(ShortLoss);
        Machine.StartServers();
        AwaitLine();
    }

    void AwaitLine()
    {
        if (!FramesUntil(static () => IsOnline, LongestReturn))
            throw new JourneyFault("The line doesn't come back.");
        FramesListening(1);
    }

    private protected void EndOwnSheets()
    {
        foreach (var end in ownSheets.Where(Sees))
            Tap(end);
    }

    /// <summary>The player begins at home, or in the first lesson if that isn't finished.</summary>
    void SignInAgain()
    {
        Machine.Unplug();
        // A pass to the game lasts a day. After that the game says that it was refused, and starts over.
        Tolerate("OnSCLoginResult Fail,resultCode =-1");
        WaitUntil(static () => TipManager.IsDialogBinding, "the lost line is told", LongestReturn);
        EndOwnSheets();
        Machine.Skip(TimeSpan.FromMinutes(10));
        Machine.PlugIn();
        Tap("GameButton_Notarize");
        WaitUntil(static () => IsInGame && (IsOnline || GuideManager.Instance.IsGuide), "the player is back in the game", LongestStart);
        if (GuideManager.Instance.IsGuide)
            return;
        GoHome();
        CompareStock();
    }

    void Reshape((int Width, int Height) window)
    {
        steps.Add($"({window.Width} wide and {window.Height} high)");
        Screen.SetPixelSize(window.Width, window.Height);
        Frames(0.5f);
    }

    void ChangeLanguage(int seed)
    {
        string[] others = [.. languages.Where(static id => LanguageManager.NameOf(id) != ClientData.Instance.Language)];
        var chosen = others[seed % others.Length];
        steps.Add($"(from now on in \"{chosen}\")");
        EngineLoop.Post(() =>
        {
            PlayerModel.Instance.SetLanguageSetting(chosen);
            SettingsWindow.sendDSettingInfo();
        });
        Frames(2);
    }

    void ChangeColours()
    {
        EngineLoop.Post(static () =>
        {
            var isOn = !PlayerModel.Instance.ColorBlindnessSetting;
            PlayerModel.Instance.SetColorBlindness(isOn);
            SettingsReport.Send(new() { colorblind = isOn });
        });
        Frames(2);
    }

    /// <summary>The new player soon stands where the first one stood, unless that belongs to the first one alone.</summary>
    void ChangeAccount()
    {
        // A developer has no others.
        if (GuideManager.Instance.IsGuide || GameConfigManager.Instance.HideSDKLogin)
            return;
        var open = InFront!;
        // Nothing leads out of a fight or a video.
        if (!FindsHome() || Reach("Button_Player") is null)
            return;
        BeginAnotherAccount();
        if (open.Data == null && OpensAlike(open, Interruption.Account))
            Show(open);
    }

    /// <summary>A minimised game plays a frame a second.</summary>
    void Sleep()
    {
        var usual = Machine.FrameSeconds;
        EngineLoop.SetPaused(true);
        Machine.FrameSeconds = 1;
        try
        {
            Frames(Minimised);
        }
        finally
        {
            Machine.FrameSeconds = usual;
        }
        EngineLoop.SetPaused(false);
        Frames(2);
    }

    void PassMidnight()
    {
        var today = Now.UtcDateTime.Date;
        // A journey that midnight interrupts has begun so that it comes by itself.
        if (incident is not { What: Interruption.Midnight, EndsJourney: false })
            LetPass(seconds: (int)(today.AddDays(1) - Now.UtcDateTime - Incident.BeforeMidnight).TotalSeconds);
        FramesUntil(() => Now.UtcDateTime.Date != today, Patience);
        Frames(2);
    }

    void HearNews(int seed)
    {
        News? news = null;
        try
        {
            if (seed % (News.All.Length + 1) == News.All.Length && EndEvent())
                return;
            OnServers("hear news", player =>
            {
                news = News.All.Skip(seed % News.All.Length).Concat(News.All).First(news => news.Happen(player));
                steps.Add($"({news.What})");
            });
        }
        catch (SqliteException)
        {
            steps.Add("(but it can't be saved)");
        }
        Frames(2);
        isOver |= news!.EndsJourney;
    }

    /// <summary>The one that ends next. It may take days, and much is different then.</summary>
    bool EndEvent()
    {
        var left = QuestMapModel.Instance.GetQuestInfos().Select(static quest => quest.SecondsLeft).Where(static left => left > 0);
        if (!left.Any())
            return false;
        LetPass(seconds: (int)left.Min());
        isOver = true;
        return true;
    }

    /// <summary>The player must be where they were, or on the way, once what has popped up is closed.</summary>
    void GoOnFrom((int Screen, int Window) place, Incident incident)
    {
        Rest();
        for (var popUps = 0; popUps < MostPopUps && WindowManager.CurrentWindow != -1 && !IsExpected(); popUps++)
            Back();
        if (!IsExpected())
            throw new JourneyFault($"The player was in {NameOf(place)}, and is now in {NameOf(Whereabouts)}.");
        CompareStock();
        if (incident.OpensAnew)
            OpenAnew(incident.What);

        // A battle that ends brings its result by itself.
        bool IsExpected() =>
            Whereabouts == place
            || incident.IsOnTheWay(Whereabouts)
            || place.Screen == ScreenType.BATTLE_SCREEN && BattleManager.Instance.isBattleFinish()
            // It has just begun, and leads on by itself.
            || GuideManager.Instance.IsGuide;
    }

    /// <summary>Closes what never comes without the interruption, and what is in the way at another moment than usual.</summary>
    void ClosePopUp()
    {
        if (
            isInterrupting
            || awaitsPopUp
            || !IsInterrupted
            || !IsOnline
            || WindowManager.Navigator?.GetWindow(WindowManager.CurrentWindow) is not { } window
        )
            return;
        var isUsual = incident!.Plain.OpenedWindows.ContainsKey(window.GetType().Name);
        if (!isUsual || Now - stepBegan > TimeSpan.FromSeconds(InVain) && !incident.IsDue(window.Id, gaps[^1].Step, gaps.Count - 1))
            Strike(Key.Escape);
    }

    /// <summary>An interrupted game must still show what the servers have booked when all steps are done.</summary>
    void PlayToItsEnd(Action journey)
    {
        try
        {
            journey();
        }
        catch (EarlyEnd) { }
        // Nothing is waited for any more, so nothing is in the way.
        isInterrupting = true;
        if (IsInterrupted && IsOnline && !GuideManager.Instance.IsGuide && !BattleManager.Instance.IsInBattle && FindsHome())
            CompareStock();
    }

    /// <summary>
    /// Rewards count only when they have flown home, so elsewhere only what can be read is compared. A lost line takes a while to come
    /// back.
    /// </summary>
    private protected void CompareStock()
    {
        if (!FramesUntil(() => Differences().Length == 0, seconds: 30))
            throw new JourneyFault(Differences());

        string[] Differences()
        {
            var booked = Booked(Stock.Booked);
            return [.. IsHome ? Stock.Differences(Stock.Shown(), booked) : [], .. Counters.Differences(booked)];
        }
    }

    /// <summary>Leads out of the journey's steps.</summary>
    sealed class EarlyEnd : Exception;
}
