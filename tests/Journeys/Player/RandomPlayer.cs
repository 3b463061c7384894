namespace Kettlehelm.Journeys;

/// <summary>
/// Does what a seed and its curiosity tell it. It plays on after a fault and tells all of them at the end.
/// </summary>
public sealed partial class RandomPlayer : Journey
{
    const int StepsBetweenHomes = 60;

    /// <summary>Enough to lose a battle or find the way out of it.</summary>
    const int LongestWayHome = 300;

    const float HastyFrame = 0.1f;
    const float LongestFight = 300;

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

    /// <summary>What begins a battle, or leads to one.</summary>
    static readonly Target[] challenges = ["GameButton_Fight", "GameButton_Attack", "gameButton_Attack", "gameButton_AttackLog", "PlayNow"];

    readonly Random dice = new(Options.Seed);
    readonly Curiosity curiosity = new(new(Options.Seed));

    /// <summary>The random player never tires of them, as of other buttons.</summary>
    static Transform? Challenge =>
        challenges.SelectMany(static target => target.Find()).FirstOrDefault(static found => Hand.Reach(found) is not null);

    static bool IsInBattle => BattleManager.Instance.IsInBattle && WindowManager.CurrentWindow == -1;

    public void Plays()
    {
        // The lobby's pass lasts a day. A game that has run longer says who refused it, and starts over to fetch a new one.
        Tolerate("OnSCLoginResult Fail,resultCode =-1");
        Tolerate("OnSCZChatLoginResult resultCode===0");
        PicturesGuide = false;
        Begin();
        for (var step = 1; step <= Options.Steps; step++)
        {
            Try(DoSomething);
            if (GuideManager.Instance.IsGuide)
                Try(DoAsShown);
            else if (step % StepsBetweenHomes == 0)
            {
                FindHome();
                if (hasContests && dice.Next(3) == 0)
                    Try(GoToContest);
            }
        }
        FindHome();
        Assert.True(PlayerModel.Instance.finishOfflineGuide);
        Console.WriteLine($"Seed {Options.Seed} has opened {OpenedCount} different windows and screens.");
    }

    void DoSomething()
    {
        switch (dice.Next(200))
        {
            case < 120 when KeyInput.TextField is not null:
                Step("type", () => KeyInput.Type(sayings[dice.Next(sayings.Length)]));
                PressKey(dice.Next(2) == 0 ? Key.Enter : Key.Escape);
                break;
            case < 100 when IsInBattle && PlayerModel.Instance.finishOfflineGuide:
                FightOn();
                break;
            case < 60 when Challenge is { } challenge:
                Tap(challenge);
                break;
            case < 150:
                TapSomething();
                break;
            case < 155:
                OnSomeButton(button => Hold(button, 1.5f));
                break;
            case < 160:
                // An impatient finger: the second tap comes before the first is answered.
                TapAnything(times: 2);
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
            case < 198 when IsOnline && !GuideManager.Instance.IsGuide:
                Interruption[] all = [.. Enum.GetValues<Interruption>().Where(static what => int.IsPow2((int)what))];
                BringAbout(all[dice.Next(all.Length)], dice.Next(100));
                break;
            case < 199:
                LoseLineForAWhile();
                break;
            default:
                Restart();
                break;
        }
    }

    /// <summary>By automatic play and with fewer frames, as far as the battle goes.</summary>
    void FightOn() => Step("fight on", () =>
        {
            var usual = Machine.FrameSeconds;
            Machine.FrameSeconds = HastyFrame;
            PlayBySelf();
            FramesUntil(static () => !IsInBattle, LongestFight);
            Machine.FrameSeconds = usual;
        });

    void TapSomething() => OnSomeButton(Tap);

    void OnSomeButton(Action<Target> press)
    {
        if (curiosity.Choose(Buttons()) is not { } chosen)
        {
            TapAt(SomePoint());
            return;
        }
        var kind = Curiosity.KindOf(chosen);
        press(chosen);
        curiosity.Learn(kind, Buttons());

        static List<Transform> Buttons() => [.. new Sight().Buttons.Select(static each => each.Button)];
    }

    void TapAnything(int times)
    {
        var points = new Sight().Buttons.Select(static each => each.Point).DefaultIfEmpty(SomePoint()).ToList();
        TapAt(points[dice.Next(points.Count)], times);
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
                Try(step % 3 == 2 ? () => TapAnything(times: 1) : Back);
        }
        if (!IsHome)
            throw new JourneyFault("There is no way home any more.");
        Try(EndOwnSheets);
        Try(CompareStock);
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
