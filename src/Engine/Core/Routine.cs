using System.Collections;

namespace Orvex.Engine;

/// <summary>What a routine may yield to wait for. The objects keep no state and can be shared.</summary>
public abstract class Wait
{
    /// <summary>The end of this frame, after drawing.</summary>
    public static readonly Wait EndOfFrame = new Marker();

    /// <summary>The next fixed step.</summary>
    public static readonly Wait FixedStep = new Marker();

    /// <summary>Game seconds, which stand still with the time scale.</summary>
    public static Wait Seconds(float seconds) => new Timed(seconds, false);

    public static Wait RealSeconds(float seconds) => new Timed(seconds, true);

    public static Wait Until(Func<bool> done) => new Condition(done);

    sealed class Marker : Wait;

    internal sealed class Timed(float seconds, bool unscaled) : Wait
    {
        public double Due => Now + seconds;
        public double Now => unscaled ? Clock.UnscaledTime : Clock.Time;
    }

    internal sealed class Condition(Func<bool> done) : Wait
    {
        public bool IsDone => done();
    }
}

/// <summary>Anything that ends some time: a load, a request.</summary>
public interface IPending
{
    bool IsDone { get; }
}

/// <summary>A running routine; yield it in another one to wait for its end.</summary>
public sealed class Routine : IPending
{
    readonly Stack<IEnumerator> steps = new();
    double due;
    int since;

    internal Routine(Component host, IEnumerator first)
    {
        Host = host;
        steps.Push(first);
    }

    public bool IsDone { get; private set; }

    internal Component Host { get; }

    internal object? WaitingFor { get; private set; }

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        while (steps.TryPop(out var enumerator))
            (enumerator as IDisposable)?.Dispose();
    }

    /// <summary>True when a routine that doesn't wait for a certain phase can go on; never in the frame in which the wait began.</summary>
    internal bool IsReady =>
        Clock.FrameCount > since
        && WaitingFor switch
        {
            null => true,
            Wait.Timed timed => timed.Now >= due,
            Wait.Condition condition => condition.IsDone,
            IPending pending => pending.IsDone,
            _ => true,
        };

    /// <summary>Goes on if it is due. A mistake in a step or in the condition it waits for ends it.</summary>
    internal void Step(Func<Routine, bool>? isDue = null)
    {
        try
        {
            if (isDue is not null && !isDue(this))
                return;
            while (!IsDone && steps.TryPeek(out var enumerator))
            {
                if (!enumerator.MoveNext())
                {
                    // A routine may stop itself in its last step.
                    if (steps.TryPop(out var ended))
                        (ended as IDisposable)?.Dispose();
                    continue;
                }
                if (enumerator.Current is IEnumerator inner and not IPending)
                {
                    steps.Push(inner);
                    continue;
                }
                WaitingFor = enumerator.Current;
                since = Clock.FrameCount;
                if (WaitingFor is Wait.Timed timed)
                    due = timed.Due;
                return;
            }
            IsDone = true;
        }
        catch (Exception e)
        {
            LogHub.Exception(e);
            Stop();
        }
    }
}

static class Routines
{
    sealed record DelayedCall(string Name, Routine Routine);

    static readonly List<Routine> running = [];
    static readonly List<Routine> scratch = [];
    static readonly Dictionary<Component, List<DelayedCall>> delayedCalls = new(ReferenceEqualityComparer.Instance);

    public static Routine Start(Component host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        if (host.IsDestroyed || !host.SceneObject.ActiveInScene)
        {
            LogHub.Error($"A routine can't start: '{host.Name}' is not active.");
            routine.Stop();
            return routine;
        }
        routine.Step();
        if (!routine.IsDone)
            running.Add(routine);
        return routine;
    }

    public static void StepFrame() => Step(static r => r.WaitingFor != Wait.EndOfFrame && r.WaitingFor != Wait.FixedStep && r.IsReady);

    public static void StepEndOfFrame() => Step(static r => r.WaitingFor == Wait.EndOfFrame);

    public static void StepFixed() => Step(static r => r.WaitingFor == Wait.FixedStep);

    public static void StopOf(Component host)
    {
        for (var i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Host, host))
                running[i].Stop();
        delayedCalls.Remove(host);
    }

    public static void StopOf(SceneObject obj)
    {
        foreach (var component in obj.Components)
            StopOf(component);
    }

    public static void CallLater(Component host, Action operation, float seconds, float repeat)
    {
        if (!delayedCalls.TryGetValue(host, out var calls))
            delayedCalls[host] = calls = [];
        calls.RemoveAll(static c => c.Routine.IsDone);
        calls.Add(new(operation.Method.Name, Start(host, Call())));

        IEnumerator Call()
        {
            yield return Wait.Seconds(seconds);
            Guard.Run(operation);
            while (repeat > 0)
            {
                yield return Wait.Seconds(repeat);
                Guard.Run(operation);
            }
        }
    }

    public static void CancelCalls(Component host, string? operation)
    {
        if (!delayedCalls.TryGetValue(host, out var calls))
            return;
        foreach (var call in calls)
            if (operation is null || call.Name == operation)
                call.Routine.Stop();
        calls.RemoveAll(static c => c.Routine.IsDone);
    }

    public static void Clear()
    {
        running.Clear();
        delayedCalls.Clear();
    }

    /// <summary>Steps those that are ready now; one that starts meanwhile has to wait for the next time.</summary>
    static void Step(Func<Routine, bool> isDue)
    {
        running.RemoveAll(static r => r.IsDone);
        var due = new Snapshot(scratch);
        foreach (var routine in running)
            due.Add(routine);
        for (var i = due.First; i < due.End; i++)
        {
            var routine = scratch[i];
            if (!routine.IsDone)
                routine.Step(isDue);
        }
        due.Release();
    }

    /// <summary>A piece of a shared list, so that nested steps need no lists of their own.</summary>
    struct Snapshot(List<Routine> list)
    {
        public readonly int First = list.Count;
        public int End = list.Count;

        public void Add(Routine routine)
        {
            list.Add(routine);
            End++;
        }

        public readonly void Release() => list.RemoveRange(First, End - First);
    }
}
