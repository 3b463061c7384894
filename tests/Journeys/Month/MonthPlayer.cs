namespace Kettlehelm.Journeys;

/// <summary>
/// A sensible person's first month: three visits a day, no money, no videos, and battles by automatic play. Each kind of errand has a
/// file of its own. The player reads the client's models to decide what to do, and does it by taps.
/// </summary>
public sealed partial class MonthPlayer : Journey
{
    public const int Days = 30;

    const float HastyFrame = 0.1f;

    static readonly DateTimeOffset firstDay = new(2027, 3, 3, 0, 0, 0, TimeSpan.Zero);
    static readonly int[] visitHours = [8, 13, 20];
    static readonly TimeSpan visitLength = TimeSpan.FromMinutes(30);

    Diary diary = new();
    DateTimeOffset visitEnd;

    static PlayerModel Me => PlayerModel.Instance;

    static HomeModel Home => HomeModel.Instance;

    DiaryDay Today => diary.Days[^1];

    Action[] Errands =>
        [
            Harvest,
            EmptyWatchtower,
            SignIn,
            ReadMail,
            Summon,
            TurnTarot,
            CollectWork,
            TrainHeroes,
            TrainTroops,
            TrainArtifacts,
            LookAtTalents,
            LearnTalents,
            SendOnErrands,
            FreeLand,
            FightEvents,
            RunRace,
            FollowRoad,
            ClimbTower,
            WorkMines,
            Raid,
            TakeRevenge,
            MeetAlliance,
            HuntTitan,
            GoToWar,
            ClaimMissions,
            ClaimChapterTasks,
            ClaimPass,
            OpenChapterBoxes,
            Build,
            OrderWork,
            Harvest,
        ];

    public void Plays()
    {
        if (!Options.IsWatched)
            Machine.FrameSeconds = HastyFrame;
        Beginning = firstDay.AddDays(Options.From - 1);
        PicturesGuide = false;
        InstallPlainly();
        if (Options.From > 1)
            WhileServersRest(() => diary = Evenings.Restore(Options.From - 1, Machine.Folder));
        for (var day = Options.From; day <= Options.To; day++)
        {
            Live(day);
            WhileServersRest(() => Evenings.Keep(day, Machine.Folder, diary));
            Console.WriteLine(Today.Row());
        }
        if (Options.To < Days)
            return;
        diary.Publish();
        NoteFlaws(diary.Shortfalls());
    }

    void Live(int day)
    {
        diary.Days.Add(new() { Number = day });
        defeats.Clear();
        foreach (var hour in visitHours)
        {
            WaitTill(firstDay.AddDays(day - 1).AddHours(hour));
            visitEnd = Now + visitLength;
            // By day the game stays open, as on a machine that sleeps.
            if (hour == visitHours[0])
                Arrive();
            Try(FindHome);
            Array.ForEach(Errands, Try);
        }
        TakeStock();
        Leave();
    }

    void WaitTill(DateTimeOffset time) => LetPass(seconds: (int)Math.Max(0, Math.Ceiling((time - Now).TotalSeconds)));

    /// <summary>An errand begins and ends at home. After a fault the game starts anew, so that one run shows all of them.</summary>
    void Try(Action errand)
    {
        try
        {
            DoBetweenGuides(() =>
            {
                var (before, ore) = (StepCount, Me.Ore);
                errand();
                if (StepCount == before)
                    return;
                Today.OreSpent += Math.Max(0, ore - Me.Ore);
                GoHome();
                CompareBooks();
            });
        }
        catch (JourneyFault fault)
        {
            Console.WriteLine($"Day {Today.Number}, {errand.Method.Name}: {Tell(fault)}");
            NoteFlaws(fault.Faults);
            Leave();
            Arrive();
            DoBetweenGuides(FindHome);
        }
    }

    void WhileServersRest(Action handleFiles)
    {
        Machine.StopServers();
        handleFiles();
        Machine.StartServers();
    }

    void Did(Feature feature)
    {
        if (diary.DayOf(feature) is null)
            Today.Firsts.Add(feature);
    }

    /// <summary>Says yes to each of the game's questions.</summary>
    void Agree()
    {
        while (Sees("GameButton_Yes"))
            Tap("GameButton_Yes");
    }

    /// <summary>Closes rewards and ceremonies until the window shows from which they came.</summary>
    void BackTo(int window)
    {
        for (var tries = 0; FramesUntil(() => WindowManager.CurrentWindow != window, 0.3f); tries++)
        {
            if (tries == 10 || IsHome)
                throw new JourneyFault($"Going back doesn't lead to window {window}.");
            Back();
        }
    }
}
