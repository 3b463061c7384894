namespace Kettlehelm.Journeys;

/// <summary>
/// Does what a seed tells it, and prefers what has just appeared and the buttons that it has tapped least. It plays on after a fault
/// and tells all of them at the end. The seeds begin in turn as a veteran with an alliance, as a beginner, with the first lesson, which
/// it must be able to finish whatever it does, and half way; each on some day of the events' timetable.
/// </summary>
public sealed class RandomPlayer : Journey
{
    const int StepsBetweenHomes = 60;
    const int DaysOfTimetable = 28;

    /// <summary>Enough to lose a battle or find the way out of it.</summary>
    const int LongestWayHome = 300;

    static readonly string[] sayings =
    [
        "",
        "0",
        "7",
        "-1",
        "99999999999",
        "Anna",
        "<b>x</b>",
        "a'b\"c;--",
        "Größe é 你好",
        "on and on and on and on",
    ];

    readonly Random dice = new(Options.Seed);
    readonly Dictionary<string, int> taps = [];
    HashSet<int> seen = [];

    public void Plays()
    {
        // The lobby's pass lasts a day. A game that has run longer says that it was refused, and starts over to fetch a new one.
        Tolerate("OnSCLoginResult Fail,resultCode =-1");
        PicturesGuide = false;
        Begin();
        for (var step = 1; step <= Options.Steps; step++)
        {
            Try(DoSomething);
            if (GuideManager.Instance.IsGuide)
                Try(DoAsShown);
            else if (step % StepsBetweenHomes == 0)
                FindHome();
        }
        FindHome();
        Assert.True(PlayerModel.Instance.finishOfflineGuide);
        Console.WriteLine($"Seed {Options.Seed} has opened {OpenedCount} different windows and screens.");
    }

    void Begin()
    {
        BeginOnEventDay(dice.Next(DaysOfTimetable));
        switch (Options.Seed % 4)
        {
            case 1:
                Start(Gm.Veteran);
                JoinAlliance("Wayside Inn");
                break;
            case 2:
                Start();
                break;
            case 3:
                Install();
                Arrive();
                break;
            default:
                Start(
                    Gm.Level(14),
                    Gm.Gems(1500),
                    Gm.Pass(10405),
                    Gm.Building((int)eBuildingType.Stronghold, 7),
                    Gm.Building((int)eBuildingType.Watchtower, 1),
                    Gm.Hero(3101, 30, 2),
                    Gm.Hero(3301, 30, 2),
                    Gm.Hero(4201, 20)
                );
                break;
        }
    }

    void DoSomething()
    {
        switch (dice.Next(200))
        {
            case < 120 when KeyInput.TextField is not null:
                Step("type", () => KeyInput.Type(sayings[dice.Next(sayings.Length)]));
                PressKey(dice.Next(2) == 0 ? Key.Enter : Key.Escape);
                break;
            case < 150:
                TapSomething();
                break;
            case < 155:
                OnSomeButton(button => Hold(button, 1.5f));
                break;
            case < 160:
                TapTwice();
                break;
            case < 176:
                Drag(SomePoint(), SomePoint());
                break;
            case < 190:
                Back();
                break;
            case < 194:
                Wait(dice.Next(1, 12));
                break;
            case < 197:
                LetPass(minutes: (int)Math.Pow(10, dice.NextDouble() * 4));
                break;
            case < 198:
                LoseLineForAWhile();
                break;
            default:
                Restart();
                break;
        }
    }

    void TapSomething() => OnSomeButton(Tap);

    void OnSomeButton(Action<Target> press)
    {
        var buttons = new Sight().Buttons.Select(static each => each.Button).ToList();
        var news = buttons.FindAll(button => !seen.Contains(button.InstanceId));
        seen = [.. buttons.Select(static button => button.InstanceId)];
        if (news.Count > 0 && dice.Next(2) == 0)
            buttons = news;
        if (buttons.MinBy(button => (taps.GetValueOrDefault(KindOf(button)) + 1) * dice.NextDouble()) is not { } chosen)
        {
            TapAt(SomePoint());
            return;
        }
        taps[KindOf(chosen)] = taps.GetValueOrDefault(KindOf(chosen)) + 1;
        press(chosen);
    }

    /// <summary>Forty plots or cards with numbers in their names count as one button, but each kind of building for itself.</summary>
    static string KindOf(Transform button) =>
        string.Concat(button.PathName().Where(static c => !char.IsAsciiDigit(c)))
        + button.Above<HomeBuilding>().FirstOrDefault()?.buildingData?.buildingType;

    /// <summary>An impatient finger: the second tap comes before the first is answered.</summary>
    void TapTwice()
    {
        var points = new Sight().Buttons.Select(static each => each.Point).DefaultIfEmpty(SomePoint()).ToList();
        TapAt(points[dice.Next(points.Count)], times: 2);
    }

    void LoseLineForAWhile()
    {
        Try(LoseLine);
        Try(TapSomething);
        Try(() => Wait(dice.Next(1, 40)));
        RegainLine();
    }

    /// <summary>By the back key where that leads somewhere, else by trying what there is.</summary>
    void FindHome()
    {
        for (var step = 0; step < LongestWayHome && (!IsHome || GuideManager.Instance.IsGuide); step++)
        {
            if (GuideManager.Instance.IsGuide)
                FollowGuideUntil(static () => !GuideManager.Instance.IsGuide);
            else
                Try(step % 3 == 2 ? TapSomething : Back);
        }
        if (!IsHome)
            throw new JourneyFault("There is no way home any more.");
        Try(CompareStock);
    }

    /// <summary>Rewards count only when they have flown home, and a lost line takes a while to come back.</summary>
    void CompareStock()
    {
        List<string> Differences() => Stock.Differences(Stock.Shown(), Booked(Stock.Booked));
        if (!FramesUntil(() => !IsHome || Differences().Count == 0, seconds: 30))
            throw new JourneyFault([.. Differences()]);
    }

    void Try(Action step)
    {
        try
        {
            if (EngineLoop.QuitRequested)
            {
                Leave();
                Arrive();
            }
            step();
        }
        catch (JourneyFault fault)
        {
            NoteFlaws(fault.Faults);
        }
    }

    Vector2 SomePoint() => Screen.Size * new Vector2(dice.NextSingle(), dice.NextSingle());
}
