namespace Hot_Project;

/// <summary>
/// Leads from step to step. A step ends once: whatever the game says between its end and the next frame, in which the following one
/// begins, is dropped.
/// </summary>
static class Guide
{
    /// <summary>The step that comes in the next frame; 0 ends the guide.</summary>
    static int? due;

    /// <summary>The first step of the guide, by which it is remembered.</summary>
    static int first;

    /// <summary>Null between two steps too.</summary>
    public static Step? Current { get; private set; }

    static GuideManager Manager => GuideManager.Instance;

    public static void Start(int id, Action? whenOver = null)
    {
        first = id;
        Manager.accwizeCallback = whenOver;
        GuideSupport.Instance?.Clear();
        Begin(id);
    }

    public static void Update()
    {
        if (due is { } id)
        {
            Begin(id);
            return;
        }
        if (Current is not { } step)
            return;
        var state = step.Play();
        if (step != Current)
            return;
        if (state == StepState.Over)
            Finish(step);
        else if (state == StepState.Lost)
            GiveUp(step);
    }

    public static void Next()
    {
        if (LessonBattle.IsOver)
            LessonBattle.GoOn();
        else if (Current is { } step && step.HearNext())
            Finish(step);
    }

    /// <summary>The game names a step when its battle has loaded, or has ended.</summary>
    public static void ContinueAt(int id)
    {
        if (id == Manager.Id)
            return;
        if (LessonBattle.IsOver)
            LessonBattle.GoOn();
        else if (Manager.IsGuide)
            GoTo(id);
    }

    /// <summary>Of the first lesson only what is said, never what is learnt. Later the player may find things out alone.</summary>
    public static void Skip()
    {
        if (Current != null && !Manager.IsForceGuide)
            GoTo(0);
        else if (Current is DialogStep talk)
            GoTo(NextBesideTalk(talk.Row));
    }

    /// <summary>Ends the step that runs. Nothing can be touched until the other one says so.</summary>
    public static void GoTo(int id)
    {
        EndStep();
        due = id;
        GuideOverlay.Cover();
    }

    /// <summary>Begins a step at once.</summary>
    /// <param name="hasArrived">Somebody else takes the player to its place.</param>
    public static void Begin(int id, bool hasArrived = false)
    {
        EndStep();
        if (ConfGuideClient.Get(id) is not { } row || !GuideConditions.AllowStep(id))
        {
            End();
            return;
        }
        Manager.Id = id;
        Manager.nowData = row;
        GuideOverlay.Cover();
        if (Manager.IsForceGuide)
            FirstLesson.Reach(row);
        Current = Step.Of(row);
        Current.Begin(hasArrived);
    }

    /// <summary>The guide is over, and the game is the player's again.</summary>
    public static void End()
    {
        if (!Manager.IsGuide)
            return;
        var wasForced = Manager.IsForceGuide;
        var whenOver = Manager.accwizeCallback;
        Drop();
        if (wasForced)
            FirstLesson.Celebrate();
        else
            GuideProgress.NoteDone(first);
        EventHelper.Instance.Do(whenOver);
        FeatureGuides.AfterGuide();
    }

    /// <summary>Forgets the guide as if it had not begun.</summary>
    public static void Drop()
    {
        EndStep();
        LessonBattle.Forget();
        Manager.Id = 0;
        Manager.nowData = null;
        Manager.accwizeCallback = null;
        GuideOverlay.Clear();
    }

    /// <summary>A window may have left something to be done when its target has been shown.</summary>
    static void Finish(Step step)
    {
        GoTo(step.Row.nextId);
        EventHelper.Instance.Do(Manager.callBackDic.GetValueOrDefault(step.Row.sn));
    }

    static int NextBesideTalk(ConfGuideClient? step)
    {
        while (step?.type == (int)StepKind.Dialog)
            step = ConfGuideClient.Get(step.nextId);
        return step?.sn ?? 0;
    }

    static void EndStep()
    {
        Current?.End();
        Current = null;
        due = null;
    }

    static void GiveUp(Step step)
    {
        LogHub.Error($"Step {step.Row.sn} of the tutorial has waited in vain until {step.Awaited}.");
        if (Manager.IsForceGuide)
        {
            FirstLesson.BackToCheckpoint();
            return;
        }
        GuideProgress.NoteStuck(first);
        End();
    }
}
