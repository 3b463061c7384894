namespace Hot_Project;

/// <summary>
/// One row of the steps' table while it runs. It goes to its place, does its actions, and then plays the script of its kind, a list
/// of things to wait for. It begins behind the cover, and is over when the script is, or when the game says so and it listens.
/// </summary>
abstract class Step(ConfGuideClient row)
{
    protected const float Patience = 10;
    protected const float Ever = float.PositiveInfinity;

    /// <summary>A frame that took long was spent loading, which is no waiting in vain.</summary>
    const float LongestFrame = 0.1f;

    const float LongestLoad = 60;

    IEnumerator<Until> script = null!;
    Until awaited;
    float waited;

    /// <param name="What">For the log.</param>
    /// <param name="Seconds">Then the step is lost.</param>
    protected readonly record struct Until(Func<bool> IsSo, string What, float Seconds = Patience);

    public ConfGuideClient Row { get; } = row;

    public string Awaited => awaited.What;

    protected static GuideManager Manager => GuideManager.Instance;

    protected static Window_GuideMask Mask => GuideOverlay.Mask;

    /// <summary>For as long as it takes: only the game's <see cref="GuideManager.Next"/> leads on.</summary>
    protected static Until Told => new(static () => false, "the player goes on", Ever);

    protected static Until PlayersTurn => new(static () => LessonBattle.IsPlayersTurn, "it is the player's turn", Ever);

    /// <summary>Many windows call <see cref="GuideManager.Next"/> whenever any guide runs. A step listens only when it means them.</summary>
    protected bool Listens { get; set; }

    /// <summary>Takes off what the step has hooked up.</summary>
    protected Subscriptions WhileRunning { get; } = new();

    /// <summary>The key of what is said with it; empty for nothing.</summary>
    protected string Words => ConfGuideDialog.Get(Row.dialogId)?.msg ?? "";

    /// <summary>Above the middle of the screen; set where the usual place would cover what the words explain.</summary>
    protected float? WordsPlace => ConfGuideDialog.Get(Row.dialogId) is { msgPosY: not 0 and var place } ? place : null;

    /// <summary>The picture of the dialog before it stays until the step takes it away.</summary>
    protected virtual bool KeepsDialog => false;

    /// <summary>A lesson in a battle begins when nothing moves on the board.</summary>
    protected virtual bool WaitsForTurn => true;

    protected static bool IsSettled =>
        BlackTransitionsManager.Instance.State == TransitionsState.None
        && ScreenManager.Navigator!.ActiveWindows.TrueForAll(ScreenManager.IsOpen)
        && WindowManager.Navigator!.ActiveWindows.TrueForAll(WindowManager.IsOpen);

    public static Step Of(ConfGuideClient row) =>
        (StepKind)row.type switch
        {
            StepKind.Dialog => new DialogStep(row),
            StepKind.Text => new TextStep(row),
            StepKind.Pointer => new PointerStep(row),
            StepKind.Await => new AwaitStep(row),
            StepKind.Build => new BuildStep(row),
            StepKind.Move => new MoveStep(row),
            StepKind.Turn => new TurnStep(row),
            StepKind.Fight => new FightStep(row),
            StepKind.Naming => new NamingStep(row),
            _ => new CompletionStep(row),
        };

    public void Begin(bool hasArrived)
    {
        if (!KeepsDialog)
            GuideOverlay.CloseDialog();
        script = Whole(hasArrived).GetEnumerator();
        // A feature that starts its guide is still in the middle of opening, so only a told scene shows in the same frame.
        awaited = new(static () => true, "it begins");
        if (this is DialogStep or NamingStep)
            Play();
    }

    /// <summary>Goes on as far as it can in this frame.</summary>
    public StepState Play()
    {
        while (awaited.IsSo())
        {
            if (!script.MoveNext())
                return StepState.Over;
            awaited = script.Current;
            waited = 0;
        }
        waited += Math.Min(Clock.UnscaledDelta, LongestFrame);
        return waited > awaited.Seconds ? StepState.Lost : StepState.Running;
    }

    /// <summary>Whether the game's word ends it.</summary>
    public virtual bool HearNext() => Listens;

    public void End() => WhileRunning.Dispose();

    protected abstract IEnumerable<Until> Script();

    protected Until Pause(float seconds) => new(() => waited >= seconds, "a pause ends", Ever);

    protected bool HasWaited(float seconds) => waited >= seconds;

    IEnumerable<Until> Whole(bool hasArrived)
    {
        if (!hasArrived && ConfGuideJump.Get(Row.jumpId) is { } jump)
        {
            if (jump.jumpChapter > 0)
                JumpManager.Instance.Jump(eJumpType.MapS1Chapter, jump.jumpChapter, false, true);
            else
                GuideJump.Jump(Row);
            yield return new(static () => IsSettled, "its place shows");
        }
        if (Row.IsBattleGuide == 1)
        {
            yield return new(static () => LessonBattle.IsRunning, "its battle opens", LongestLoad);
            GuideOverlay.CloseDialog();
            if (WaitsForTurn)
                yield return PlayersTurn;
        }
        StepActions.Run(Row.onBecomeFuncId);
        foreach (var wait in Script())
            yield return wait;
    }
}
