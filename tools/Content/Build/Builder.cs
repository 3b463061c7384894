using System.Diagnostics;

namespace Kettlehelm.Content.Build;

/// <summary>Runs the steps and tidies up after them.</summary>
public static class Builder
{
    /// <summary>Whether the content is whole; if not, the problems have been written to the console.</summary>
    public static bool Run(ContentBuild build, IReadOnlyList<IContentStep> steps)
    {
        foreach (var step in steps)
        {
            var start = Stopwatch.GetTimestamp();
            var isWhole = build.Problems.Guard(() => step.Run(build));
            Console.WriteLine($"  {step.Name}: {Stopwatch.GetElapsedTime(start).TotalSeconds:0.00} s");
            // The next ones would miss what it was to hand on.
            if (!isWhole)
                break;
        }
        build.Names.Check();
        Directory.CreateDirectory(build.Output);
        File.WriteAllBytes(Path.Combine(build.Output, "wanted.tsv"), build.Names.Wanted(build.Sources));
        if (build.Problems.Any)
        {
            foreach (var line in build.Problems.Lines())
                Console.WriteLine(line);
            return false;
        }
        build.Package.RemoveOthers();
        build.Server.RemoveOthers();
        build.Cache.Prune();
        return true;
    }
}
