namespace Kettlehelm.Content.Build;

/// <summary>Steps that don't need each other, run at once: one has work for all cores while another is down to its longest piece.</summary>
public sealed class SideBySide(params IContentStep[] steps) : IContentStep
{
    public string Name => string.Join(" and ", steps.Select(step => step.Name));

    public void Run(ContentBuild build) => build.ForEach(steps, step => step.Run(build));
}
