namespace Orvex.Engine;

/// <summary>Something that a timeline does for a while. A copy of the template has its own.</summary>
public abstract class TimelineAction : Component
{
    /// <summary>Seconds after the timeline's start.</summary>
    public float Start;
    public float Duration;

    internal bool Entered;
    internal bool Left;

    /// <summary>The moment was reached.</summary>
    protected internal virtual void OnEnter() { }

    /// <summary>Every frame in between, with the share of the way.</summary>
    protected internal virtual void OnProgress(float share) { }

    /// <summary>The end was reached, or the timeline is torn down on its way.</summary>
    protected internal virtual void OnLeave(bool atEnd) { }
}

/// <summary>Plays a clip of a <see cref="ClipPlayer"/> at its moment.</summary>
public sealed class PlayClipAction : TimelineAction
{
    public ClipPlayer? Player;
    public string Clip = "";

    protected internal override void OnEnter()
    {
        if (Player != null)
            Player.Play(Clip);
    }
}

/// <summary>Runs the <see cref="TimelineAction"/>s of its object and those below it.</summary>
public class TimelinePlayer : Component
{
    List<TimelineAction> actions = [];
    float time;

    public bool PlayOnEnable = true;

    public event Action? Completed;

    public bool IsPlaying { get; private set; }

    /// <summary>It stands still where it is.</summary>
    public bool IsPaused { get; set; }

    public float Time => time;

    public void Play()
    {
        actions = SceneObject.GetComponentsBelow<TimelineAction>(includeInactive: true);
        foreach (var action in actions)
        {
            action.Entered = false;
            action.Left = false;
        }
        time = 0;
        IsPlaying = true;
    }

    public void Stop()
    {
        if (!IsPlaying)
            return;
        IsPlaying = false;
        foreach (var action in actions)
            if (action is { Entered: true, Left: false } && !action.IsDestroyed)
                Leave(action, atEnd: false);
    }

    protected internal override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected internal override void OnDisable() => Stop();

    protected internal override void OnUpdate()
    {
        if (!IsPlaying || IsPaused)
            return;
        time += Clock.Delta;
        foreach (var action in actions)
            Step(action);
        if (!IsPlaying || !actions.TrueForAll(static a => a.Left))
            return;
        IsPlaying = false;
        Completed?.Invoke();
    }

    void Step(TimelineAction action)
    {
        if (action.Left || time < action.Start)
            return;
        if (!action.Entered)
        {
            action.Entered = true;
            action.OnEnter();
        }
        action.OnProgress(action.Duration <= 0 ? 1 : MathF.Min((time - action.Start) / action.Duration, 1));
        if (time >= action.Start + action.Duration)
            Leave(action, atEnd: true);
    }

    static void Leave(TimelineAction action, bool atEnd)
    {
        action.Left = true;
        action.OnLeave(atEnd);
    }
}
