using System.Collections.Concurrent;

namespace Kettlehelm.Content.Build;

/// <summary>What is wrong with the sources. The build goes on and shows all of it at the end.</summary>
public sealed class Problems(string sources)
{
    readonly ConcurrentBag<(string File, int Line, string Message)> found = [];

    public bool Any => !found.IsEmpty;

    /// <param name="file">A full path, or a path below "content".</param>
    /// <param name="line">Counts from 1; 0 stands for the whole file.</param>
    public void Add(string file, int line, string message) => found.Add((Path.Combine(sources, file), line, message));

    public void Add(SourceException problem) => Add(problem.File, problem.Line, problem.Message);

    /// <summary>Runs a piece of work; a source that can't be used becomes a problem. False when that ended the work early.</summary>
    public bool Guard(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (SourceException e)
        {
            Add(e);
            return false;
        }
    }

    /// <summary>The problems by file and line, in the form in which build tools and editors find the place.</summary>
    public IEnumerable<string> Lines() =>
        found
            .Distinct()
            .OrderBy(problem => problem.File, StringComparer.Ordinal)
            .ThenBy(problem => problem.Line)
            .ThenBy(problem => problem.Message, StringComparer.Ordinal)
            .Select(problem => $"{problem.File}({Math.Max(problem.Line, 1)}): error CONTENT: {problem.Message}");
}
