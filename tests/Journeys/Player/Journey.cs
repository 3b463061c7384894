namespace Kettlehelm.Journeys;

/// <summary>
/// The test player: base of every class of journeys. Its steps stand in the folder Steps, a file for each kind and feature. After each
/// step it waits until the screen has come to rest, and looks at it.
/// </summary>
public abstract partial class Journey
{
    /// <summary>Game seconds that a player waits for something to show.</summary>
    protected const float Patience = 10;

    /// <summary>Longer than the pause within a double tap.</summary>
    const float StillSeconds = 0.2f;
    const float LongestMotion = 2;
    const int StepsTold = 12;
    const int StepsToldOfFlaw = 4;

    readonly List<string> steps = [];
    readonly List<string> tolerated = [];
    readonly List<string> flaws = [];
    readonly Eye eye = new();
    Stillness stillness = new();
    Album? album;
    Machine? machine;

    /// <summary>When the journey begins, on both clocks. Set it before the start to meet a certain day of the timetable.</summary>
    protected DateTimeOffset Beginning { get; set; } = new(2027, 3, 3, 9, 0, 0, TimeSpan.Zero);

    private protected Machine Machine => machine ?? throw new JourneyFault("A journey begins with Start().");

    private protected int StepCount => steps.Count;

    /// <summary>The different windows and screens that the player has seen.</summary>
    private protected int OpenedCount => Album.Opened.Count;

    Album Album => album ?? throw new JourneyFault("A journey is marked [Journey], not [Fact].");

    /// <summary>Answers what went wrong, or null.</summary>
    /// <param name="comesBetween">What interrupts it; null to play it as it is.</param>
    internal string? Play(string name, Action journey, Incident? comesBetween = null)
    {
        (album, incident) = (new Album(name), comesBetween);
        try
        {
            PlayToItsEnd(journey);
            SeeFriendOff();
            machine?.ReplayBattles();
            FailOnErrors();
            return flaws.Count == 0 ? null : string.Join('\n', flaws);
        }
        catch (Visit.Arrival)
        {
            return null;
        }
        catch (Exception e)
        {
            return string.Join('\n', flaws.Append(Tell(e)));
        }
        finally
        {
            album.Close(steps);
            machine?.Dispose();
        }
    }

    /// <summary>Lets faults pass that have these words in them, because the journey brings them about on purpose.</summary>
    protected void Tolerate(string words) => tolerated.Add(words);

    /// <summary>Notes a step for the report, does it, and looks at what comes of it.</summary>
    protected void Step(string what, Action act)
    {
        // What is said while something comes in between counts as said in this step.
        string[] read = [.. stillness.Toasts];
        LeaveGap(what);
        steps.Add(what);
        var (place, sent) = (Whereabouts, machine?.SentCount ?? 0);
        act();
        if (machine?.AnswerSeconds > 0 && Machine.SentCount > sent)
            AwaitSlowAnswer(place);
        stillness.Toasts.ExceptWith(read);
        if (IsInHaste)
            Frames(HastySeconds);
        else
            Rest();
    }

    /// <summary>Runs frames for so many game seconds, without looking.</summary>
    protected void Frames(float seconds)
    {
        for (var left = seconds; left > 0; left -= Machine.FrameSeconds)
            Frame();
    }

    /// <summary>The same, but notes the toasts that come and go.</summary>
    void FramesListening(float seconds)
    {
        for (var left = seconds; left > 0; left -= Machine.FrameSeconds)
        {
            Frame();
            stillness.IsStill();
        }
    }

    /// <summary>Runs frames until it is so, without looking. False when the game seconds are over before that.</summary>
    protected bool FramesUntil(Func<bool> isSo, float seconds)
    {
        for (var left = seconds; !isSo(); left -= Machine.FrameSeconds)
        {
            if (left <= 0)
                return false;
            WhileWaiting();
            Frame();
        }
        return true;
    }

    /// <summary>For a player who looks out for something else, whatever they wait for.</summary>
    private protected virtual void WhileWaiting() => ClosePopUp();

    /// <summary>Keeps flaws for the end, each once and with a picture. The journey goes on, so that one run shows all of them.</summary>
    private protected void NoteFlaws(IEnumerable<string> seen)
    {
        var news = seen.Where(IsNews).Distinct().ToList();
        if (news.Count == 0)
            return;
        tolerated.AddRange(news);
        flaws.Add($"{string.Join('\n', news)}\n  after {string.Join("; ", steps.TakeLast(StepsToldOfFlaw))}\n  {Album.Keep("flaw")}");
    }

    /// <summary>Takes back the flaws so far; the journey expected them.</summary>
    private protected string TakeFlaws()
    {
        var taken = string.Join('\n', flaws);
        flaws.Clear();
        return taken;
    }

    void Frame()
    {
        Machine.Frame();
        if (losesNextAnswer && !isFingerDown && IsOnline && Machine.IsAnswerDue)
            LoseAnswer();
        Album.NoteOpened();
        FailOnErrors();
    }

    void Rest()
    {
        var still = 0f;
        var isAtRest = FramesUntil(IsStill, LongestMotion);
        while (!isAtRest && Machine.IsReceiving)
            isAtRest = FramesUntil(IsStill, LongestMotion);
        if (!isAtRest)
            stillness.GiveUp();
        if (Options.IsWatched)
            Frames(0.6f);
        if (EngineLoop.QuitRequested)
            return;
        var sight = new Sight();
        NoteFlaws([.. eye.Faults(sight, stillness.IsRestless), .. Depth.Faults(sight)]);
        Album.KeepIfNew(sight);
        Visit.EndAtWindow(Machine, Album);

        bool IsStill()
        {
            still = stillness.IsStill() && !IsBusy ? still + Machine.FrameSeconds : 0;
            return still >= StillSeconds;
        }
    }

    bool IsBusy => Machine.IsWaiting || Machine.IsReceiving || IsOpening(WindowManager.Navigator) || IsOpening(ScreenManager.Navigator);

    static bool IsOpening(WindowNavigator? navigator) => navigator?.ActiveWindows.TrueForAll(navigator.IsOpen) == false;

    void FailOnErrors()
    {
        var errors = new List<string>();
        while (machine is not null && machine.Faults.TryDequeue(out var error))
            errors.Add(error);
        if (errors.Where(IsNews).Distinct().ToArray() is [_, ..] news)
            throw new JourneyFault(news);
    }

    bool IsNews(string fault) => !tolerated.Exists(fault.Contains);

    private protected string Tell(Exception failure)
    {
        var place = failure.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains(GetType().Name + '.'))?.Trim();
        var what = failure is JourneyFault or Xunit.Sdk.XunitException ? $"{failure.Message}\n  {place}" : failure.ToString();
        if (machine is null || Scene.Roots.Count == 0)
            return what;
        return $"""
            {what}
            Picture: {Album.Keep("failed")}
            Last steps: {string.Join("; ", steps.TakeLast(StepsTold))}
            In front:
            {new Sight()}
            """;
    }
}
