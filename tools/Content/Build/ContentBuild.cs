using System.Collections.Concurrent;

namespace Kettlehelm.Content.Build;

/// <summary>One run of the builder: where the sources lie, where the results go, and what the steps share.</summary>
public sealed class ContentBuild
{
    readonly ConcurrentDictionary<Type, object> results = new();

    /// <param name="sources">The folder "content".</param>
    /// <param name="output">Gets the folders "package", "server" and "cache".</param>
    public ContentBuild(string sources, string output)
    {
        Sources = sources;
        Output = output;
        Problems = new Problems(sources);
        Package = new OutputFolder(Path.Combine(output, "package"));
        Server = new OutputFolder(Path.Combine(output, "server"));
        Cache = new ContentCache(Path.Combine(output, "cache"));
        Names = new NameBook(Problems);
    }

    public string Sources { get; }

    public string Output { get; }

    public Problems Problems { get; }

    /// <summary>What ships with the game.</summary>
    public OutputFolder Package { get; }

    /// <summary>What the content server offers.</summary>
    public OutputFolder Server { get; }

    public ContentCache Cache { get; }

    /// <summary>The names that sources offer and ask for: texts, sprites, sounds, templates.</summary>
    public NameBook Names { get; }

    /// <summary>Hands a result to the steps that follow.</summary>
    public void Share<T>(T result)
        where T : notnull => results[typeof(T)] = result;

    /// <summary>The result of an earlier step.</summary>
    public T Shared<T>() => (T)results[typeof(T)];

    /// <summary>The source files of a folder below "content", in a fixed order.</summary>
    public IReadOnlyList<string> Files(string folder, string pattern)
    {
        var path = Path.Combine(Sources, folder);
        if (!Directory.Exists(path))
            return [];
        var files = Directory.GetFiles(path, pattern, SearchOption.AllDirectories);
        Array.Sort(files, StringComparer.Ordinal);
        return files;
    }

    /// <summary>Works on all cores; a <see cref="SourceException"/> becomes a problem and the other items go on.</summary>
    public void ForEach<T>(IEnumerable<T> items, Action<T> work)
    {
        // One at a time: ranges would leave the longest ones, which stand side by side, to one core.
        var single = Partitioner.Create(items, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(single, item => Problems.Guard(() => work(item)));
    }
}
