using System.Numerics;

namespace Orvex.Engine;

public enum Ease
{
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuint,
    OutQuint,
    InOutQuint,
    InCirc,
    OutCirc,
    InOutCirc,
    InBack,
    OutBack,
    InOutBack,
}

/// <summary>
/// A value on its way from what it is to what it shall be. It starts in the frame after its making and belongs to a target,
/// by which it can be stopped; with a destroyed target it stops by itself.
/// </summary>
public class Tween : IPending
{
    static readonly List<Tween> running = [];

    readonly Action<float>? apply;
    readonly float duration;
    double elapsed;
    int round;
    int rounds = 1;
    bool backAndForth;
    bool unscaled;
    bool started;
    Ease ease = Ease.OutQuad;
    object? target;
    Action? onStart;
    Action? onUpdate;
    Action? onComplete;
    Action? onEnd;

    /// <param name="apply">Gets the eased share of the way: 0 at the start, 1 at the end, beyond both with a back ease.</param>
    public Tween(float duration, Action<float> apply, object? target = null)
        : this(target)
    {
        this.duration = MathF.Max(duration, 0);
        this.apply = apply;
    }

    private protected Tween(object? target)
    {
        this.target = target;
        running.Add(this);
    }

    public bool IsDone { get; private set; }

    /// <summary>Seconds of one round.</summary>
    public virtual float Duration => duration;

    /// <summary>From the value at the first step to the given one.</summary>
    public static Tween To(Func<float> get, Action<float> set, float end, float duration, object? target = null)
    {
        var start = 0f;
        return new Tween(duration, t => set(start + (end - start) * t), target).OnStart(() => start = get());
    }

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration, object? target = null)
    {
        var start = Vector3.Zero;
        return new Tween(duration, t => set(start + (end - start) * t), target).OnStart(() => start = get());
    }

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float duration, object? target = null)
    {
        var start = Color.White;
        return new Tween(duration, t => set(Color.Lerp(start, end, t)), target).OnStart(() => start = get());
    }

    /// <summary>From point to point in straight lines, at one speed however long each of them is.</summary>
    public static Tween Along(IReadOnlyList<Vector3> path, Action<Vector3> set, float duration, object? target = null)
    {
        var reached = new float[path.Count];
        for (var i = 1; i < path.Count; i++)
            reached[i] = reached[i - 1] + Vector3.Distance(path[i - 1], path[i]);
        return new Tween(duration, t => set(PointAt(MathF.Max(t, 0) * reached[^1])), target).SetEase(Ease.Linear);

        Vector3 PointAt(float way)
        {
            var next = Array.FindIndex(reached, length => length > way);
            if (next < 0)
                return path[^1];
            return Vector3.Lerp(path[next - 1], path[next], (way - reached[next - 1]) / (reached[next] - reached[next - 1]));
        }
    }

    /// <summary>Steps that follow one another or run side by side.</summary>
    public static TweenSequence Sequence(object? target = null) => new(target);

    /// <summary>A call after some game seconds that can be stopped like any tween.</summary>
    public static Tween After(float seconds, Action action, object? target = null) =>
        new Tween(seconds, static _ => { }, target).OnComplete(action);

    /// <summary>Stops all tweens of a target, where they are or, with `complete`, at their end.</summary>
    public static void StopOf(object target, bool complete = false)
    {
        for (var i = 0; i < running.Count; i++)
            if (!running[i].IsDone && ReferenceEquals(running[i].target, target))
                running[i].Stop(complete);
    }

    public static bool IsRunningFor(object target)
    {
        foreach (var tween in running)
            if (!tween.IsDone && ReferenceEquals(tween.target, target))
                return true;
        return false;
    }

    public Tween SetEase(Ease value)
    {
        ease = value;
        return this;
    }

    public Tween SetDelay(float seconds)
    {
        elapsed = -seconds;
        return this;
    }

    /// <param name="count">How often it runs; -1 for ever.</param>
    public Tween SetLoops(int count, bool backAndForth = false)
    {
        rounds = count;
        this.backAndForth = backAndForth;
        return this;
    }

    /// <summary>Goes on while the game's time scale is 0.</summary>
    public Tween SetUnscaled(bool value = true)
    {
        unscaled = value;
        return this;
    }

    public Tween SetTarget(object? value)
    {
        target = value;
        return this;
    }

    public Tween OnStart(Action action)
    {
        onStart += action;
        return this;
    }

    public Tween OnUpdate(Action action)
    {
        onUpdate += action;
        return this;
    }

    /// <summary>Called when the end is reached, not when the tween is stopped on its way.</summary>
    public Tween OnComplete(Action action)
    {
        onComplete += action;
        return this;
    }

    /// <summary>Called when the end is reached or the tween is stopped, but not when its target is gone.</summary>
    public Tween OnEnd(Action action)
    {
        onEnd += action;
        return this;
    }

    public void Stop(bool complete = false)
    {
        if (IsDone)
            return;
        IsDone = true;
        if (complete)
        {
            Begin();
            Show(backAndForth && rounds % 2 == 0 ? 0 : Duration);
            onUpdate?.Invoke();
            onComplete?.Invoke();
        }
        onEnd?.Invoke();
    }

    internal static void StepAll()
    {
        var count = running.Count;
        for (var i = 0; i < count && i < running.Count; i++)
        {
            var tween = running[i];
            if (tween.IsDone)
                continue;
            if (tween.target is EngineObject { IsDestroyed: true })
                tween.IsDone = true;
            else
                tween.Advance(tween.unscaled ? Clock.UnscaledDelta : Clock.Delta);
        }
        running.RemoveAll(static t => t.IsDone);
    }

    internal static void Clear() => running.Clear();

    /// <summary>Takes the tween out of the common list: from now on a sequence moves it.</summary>
    internal void Adopt()
    {
        running.Remove(this);
        Delay = (float)-elapsed;
        elapsed = 0;
    }

    /// <summary>Seconds that an adopted tween waits before its start.</summary>
    internal float Delay { get; private set; }

    /// <summary>Seconds of all rounds together.</summary>
    internal float TotalDuration => rounds < 0 ? float.PositiveInfinity : Duration * rounds;

    /// <summary>Goes to a moment after the tween's start.</summary>
    internal void MoveTo(double time)
    {
        elapsed = time;
        if (elapsed < 0 || IsDone)
            return;
        Begin();
        if (elapsed >= TotalDuration)
        {
            Stop(complete: true);
            return;
        }
        var now = (int)(elapsed / Duration);
        if (now != round)
        {
            Show(backAndForth && round % 2 == 1 ? 0 : Duration);
            Rewind();
        }
        round = now;
        var at = (float)(elapsed - round * (double)Duration);
        Show(backAndForth && round % 2 == 1 ? Duration - at : at);
        onUpdate?.Invoke();
    }

    /// <summary>A new round begins.</summary>
    internal virtual void Rewind()
    {
        IsDone = false;
        round = 0;
    }

    /// <summary>Shows the moment of a round.</summary>
    private protected virtual void Show(float time) => apply!(Eases.At(ease, duration <= 0 ? 1 : time / duration));

    void Advance(float seconds)
    {
        try
        {
            MoveTo(elapsed + seconds);
        }
        catch (Exception e)
        {
            LogHub.Exception(e);
            IsDone = true;
        }
    }

    void Begin()
    {
        if (started)
            return;
        started = true;
        onStart?.Invoke();
    }
}

/// <summary>A tween made of others. Its steps are added before its first frame.</summary>
public sealed class TweenSequence : Tween
{
    readonly List<(float Start, Tween Tween)> steps = [];
    float length;

    internal TweenSequence(object? target)
        : base(target) =>
        OnEnd(() =>
        {
            foreach (var (_, tween) in steps)
                tween.Stop();
        });

    public override float Duration => length;

    /// <summary>Adds a step after all others.</summary>
    public TweenSequence Append(Tween tween) => Insert(length, tween);

    /// <summary>Adds a step that starts together with the last one.</summary>
    public TweenSequence Join(Tween tween) => Insert(steps.Count == 0 ? 0 : steps[^1].Start, tween);

    public TweenSequence Insert(float at, Tween tween)
    {
        tween.Adopt();
        at += tween.Delay;
        steps.Add((at, tween));
        length = MathF.Max(length, at + tween.TotalDuration);
        return this;
    }

    public TweenSequence AppendPause(float seconds)
    {
        length += seconds;
        return this;
    }

    internal override void Rewind()
    {
        base.Rewind();
        foreach (var (_, tween) in steps)
            tween.Rewind();
    }

    private protected override void Show(float time)
    {
        foreach (var (start, tween) in steps)
            if (time >= start)
                tween.MoveTo(time - start);
    }
}

static class Eases
{
    public static float At(Ease ease, float t) =>
        ease switch
        {
            Ease.Linear => t,
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
            Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
            Ease.InQuad => In(t, 2),
            Ease.OutQuad => Out(t, 2),
            Ease.InOutQuad => InOut(t, 2),
            Ease.InCubic => In(t, 3),
            Ease.OutCubic => Out(t, 3),
            Ease.InOutCubic => InOut(t, 3),
            Ease.InQuint => In(t, 5),
            Ease.OutQuint => Out(t, 5),
            Ease.InOutQuint => InOut(t, 5),
            Ease.InCirc => Circle(t),
            Ease.OutCirc => 1 - Circle(1 - t),
            Ease.InOutCirc => t < 0.5f ? Circle(2 * t) / 2 : 1 - Circle(2 - 2 * t) / 2,
            Ease.InBack => Back(t),
            Ease.OutBack => 1 - Back(1 - t),
            _ => t < 0.5f ? Back(2 * t) / 2 : 1 - Back(2 - 2 * t) / 2,
        };

    static float In(float t, int power)
    {
        var value = t;
        for (var i = 1; i < power; i++)
            value *= t;
        return value;
    }

    static float Out(float t, int power) => 1 - In(1 - t, power);

    static float InOut(float t, int power) => t < 0.5f ? In(2 * t, power) / 2 : 1 - In(2 - 2 * t, power) / 2;

    static float Circle(float t) => 1 - MathF.Sqrt(MathF.Max(1 - t * t, 0));

    /// <summary>Swings a tenth beyond its end.</summary>
    static float Back(float t) => t * t * (2.70158f * t - 1.70158f);
}
