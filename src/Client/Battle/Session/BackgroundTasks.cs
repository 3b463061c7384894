/// <summary>Runs actions one after the other, off the main thread. One that throws doesn't keep the next from running.</summary>
public sealed class BackgroundTasks
{
    Task last = Task.CompletedTask;

    public void Add(Action action) => last = last.ContinueWith(_ => action(), TaskScheduler.Default);

    /// <summary>Blocks until all that was added has run.</summary>
    public void Wait() => Task.WaitAny(last);
}
