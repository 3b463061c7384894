namespace Orvex.Engine;

/// <summary>Work that may run beside the main thread, such as reading and decoding files.</summary>
public static class Background
{
    static int followed;

    /// <summary>Whether work that was handed to <see cref="Follow"/> still runs.</summary>
    public static bool IsBusy => Volatile.Read(ref followed) > 0;

    /// <summary>
    /// Does the work at once on the calling thread, so that frames moved by hand always end alike. For tests and the gallery.
    /// </summary>
    public static bool RunInline { get; set; }

    /// <summary>Stretches every <see cref="Limit"/>. For tests, whose ending must not depend on how busy the machine is.</summary>
    public static float Leniency { get; set; } = 1;

    /// <summary>The real time that a talk with a server may take.</summary>
    public static TimeSpan Limit(float seconds) => TimeSpan.FromSeconds(seconds * Leniency);

    /// <summary>Starts a piece of work. Its result counts as there in a later frame, never in this one.</summary>
    public static BackgroundWork<T> Run<T>(Func<T> work) => new(work, RunInline);

    /// <summary>Takes note of a talk with a server that nobody awaits, so that a clock moved by hand can wait for its end.</summary>
    public static void Follow(Task work)
    {
        Interlocked.Increment(ref followed);
        work.ContinueWith(static _ => Interlocked.Decrement(ref followed), TaskContinuationOptions.ExecuteSynchronously);
    }
}

/// <summary>A running or finished piece of work; ask it from the main thread, or yield it in a routine.</summary>
public sealed class BackgroundWork<T> : IPending
{
    readonly Task<T> task;
    readonly int begun = Clock.FrameCount;

    internal BackgroundWork(Func<T> work, bool inline)
    {
        task = inline ? new Task<T>(work) : Task.Run(work);
        if (inline)
            task.RunSynchronously();
    }

    public bool IsDone => task.IsCompleted && Clock.FrameCount > begun;

    /// <summary>What went wrong; null if nothing did.</summary>
    public Exception? Error => task.Exception?.InnerException;

    /// <summary>Stands still until the work has ended, well or not.</summary>
    public void Wait() => ((IAsyncResult)task).AsyncWaitHandle.WaitOne();

    /// <summary>The result, waited for if need be. An error of the work is thrown here.</summary>
    public T Result => task.GetAwaiter().GetResult();
}
