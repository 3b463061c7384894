namespace Kettlehelm.Content.Build;

/// <summary>Steps that don't need each other, run at once: one has work for all cores while another is down to its longest piece.</summary>
public sealed class SideBySide(params IContentStep[] steps) : IContentStep
{
    public string Name => string.Join(" and ", steps.Select(step => step.Name));

    public void Run(ContentBuild build)
    {
        // A thread of its own for each: in the pool's queue the second step would wait behind all pieces of the first.
        var running = steps.Select(step =>
            Task.Factory.StartNew(() => build.Problems.Guard(() => step.Run(build)), TaskCreationOptions.LongRunning)
        );
        Task.WaitAll([.. running]);
    }
}
