/*
 * Checks the queue that brings work to the main thread and the runner for background jobs. Queued
 * work waits until the engine steps, with or without a delay in seconds; background jobs run on
 * threads of their own and are watched by waiting for counters. Initialize must come before any
 * queueing, so the constructor calls it.
 */
using Orvex.Engine;

public class ThreadRunTests : ClientTest
{
    readonly List<object?> calls = [];

    public ThreadRunTests() => ThreadRun.Initialize();

    [Fact]
    public void Work_runs_in_the_order_in_which_it_was_queued()
    {
        // The longer delay is queued first, so the order seen later can come just from the delays.
        ThreadRun.QueueOnMainThread(calls.Add, "2s", 2);
        ThreadRun.QueueOnMainThread(calls.Add, "1s", 1);
        ThreadRun.QueueOnMainThread(
            _ =>
            {
                calls.Add("first");
                // Work queued from inside a batch waits for the next step, but an item with a
                // negative delay is already due and still runs in this one.
                ThreadRun.QueueOnMainThread(calls.Add, "next frame");
                ThreadRun.QueueOnMainThread(calls.Add, "overdue", -1);
            },
            null
        );
        var thread = new Thread(() => ThreadRun.QueueOnMainThread(calls.Add, "other thread"));
        thread.Start();
        thread.Join();
        Assert.Empty(calls);

        EngineLoop.Step(0.3f);
        Assert.Equal(["first", "other thread", "overdue"], calls);
        EngineLoop.Step(0.3f);
        Assert.Equal("next frame", calls[^1]);
        // The clock stands at 0.6 s here. It reaches 1.5 s after this run and 2.1 s after the
        // next, passing one delay each time.
        EngineLoop.Run(0.9f, 0.3f);
        Assert.Equal("1s", calls[^1]);
        EngineLoop.Run(0.6f, 0.3f);
        Assert.Equal("2s", calls[^1]);
    }

    [Fact]
    public void A_throwing_item_takes_the_rest_of_its_batch_with_it()
    {
        ThreadRun.QueueOnMainThread(_ => throw new InvalidOperationException("broken"), null);
        ThreadRun.QueueOnMainThread(calls.Add, "lost");
        // This item is due in the first step already, but the exception ends that step before its
        // turn. It runs in the second, while "lost" never does.
        ThreadRun.QueueOnMainThread(calls.Add, "delayed", 0.01f);

        EngineLoop.Step(0.1f);
        Assert.Empty(calls);
        Assert.Contains("broken", Assert.Single(TakeErrors()));
        EngineLoop.Step(0.1f);
        Assert.Equal(["delayed"], calls);
    }

    [Fact]
    public void At_most_three_jobs_run_at_once()
    {
        // Holds the three jobs inside their work until all of them have been counted.
        using var go = new SemaphoreSlim(0);
        var running = 0;
        for (var i = 0; i < 3; i++)
        {
            ThreadRun.RunAsync(() =>
            {
                Interlocked.Increment(ref running);
                go.Wait();
                throw new InvalidOperationException("job");
            });
        }
        // RunAsync blocks its caller while three jobs run, so the fourth call needs a thread of
        // its own or the test would never reach the release.
        var fourth = Task.Run(() => ThreadRun.RunAsync(() => Interlocked.Add(ref running, 10)));
        Patience.Until(() => Volatile.Read(ref running) == 3);
        Assert.False(fourth.IsCompleted);

        go.Release(3);
        Patience.Until(() => fourth.IsCompleted && Volatile.Read(ref running) == 13);
        List<string> errors = [];
        // The jobs fail at different moments, so the errors are gathered over several tries.
        Patience.Until(() => errors.Count == 3, () => errors.AddRange(TakeErrors()));
        Assert.All(errors, error => Assert.StartsWith("异步执行出错：System.InvalidOperationException: job", error));
    }

    [Fact]
    public void Once_disabled_it_takes_no_more_work()
    {
        // After the end of its object, queueing throws instead of keeping work that nothing would
        // run.
        EngineObject.DestroyNow(ThreadRun.Current!.SceneObject);
        Assert.Throws<InvalidOperationException>(() => ThreadRun.QueueOnMainThread(calls.Add, 1));
    }
}
