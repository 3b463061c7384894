namespace Orvex.Engine;

/// <summary>Work that may run beside the main thread, such as reading and decoding files.</summary>
public static class Background
{
    /// <summary>
    /// Does the work at once on the calling thread, so that frames moved by hand always end alike. For tests and the gallery.
    /// </summary>
    public static bool RunInline { get; set; }

    /// <summary>Starts a piece of work. Its result counts as there in a later frame, never in this one.</summary>
    public static BackgroundWork<T> Run<T>(Func<T> work) => new(work, RunInline);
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
