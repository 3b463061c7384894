using System.Runtime.CompilerServices;
using Kettlehelm.Content.Build;

namespace Kettlehelm.Tests;

/// <summary>Content sources of a test's own, with their results next to them.</summary>
sealed class ContentFolder : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("content").FullName;

    public string Sources => Path.Combine(root, "content");

    /// <summary>Starts with the game's own tables and texts.</summary>
    public static ContentFolder OfTheGame([CallerFilePath] string here = "")
    {
        var game = Path.GetFullPath(Path.Combine(here, "..", "..", "..", "..", "content"));
        var folder = new ContentFolder();
        foreach (var name in new[] { "links.tsv", "version.json", "GameConfig.json" })
            folder.Write(name, File.ReadAllText(Path.Combine(game, name)));
        foreach (var file in Directory.GetFiles(game, "*.tsv", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(game, file);
            if (name.StartsWith("tables") || name.StartsWith("plans") || name.StartsWith("texts"))
                folder.Write(name, File.ReadAllText(file));
        }
        return folder;
    }

    public void Write(string name, string text)
    {
        var path = Path.Combine(Sources, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>Replaces a text that the file must hold, and returns its line.</summary>
    public int Change(string name, string old, string now)
    {
        var text = File.ReadAllText(Path.Combine(Sources, name));
        var at = text.IndexOf(old, StringComparison.Ordinal);
        Assert.True(at >= 0, $"{name} has no \"{old}\"");
        Write(name, text[..at] + now + text[(at + old.Length)..]);
        return text[..at].Count(letter => letter == '\n') + 1;
    }

    /// <summary>One run of the steps; each has an output folder of its own.</summary>
    public ContentBuild Run(params IContentStep[] steps)
    {
        var build = new ContentBuild(Sources, Path.Combine(root, Guid.NewGuid().ToString("N")));
        Builder.Run(build, steps);
        return build;
    }

    /// <summary>The problems without the folder that they lie in.</summary>
    public string[] Problems(ContentBuild build) =>
        [.. build.Problems.Lines().Select(line => line.Replace(Sources + Path.DirectorySeparatorChar, "").Replace(": error CONTENT", ""))];

    public void Dispose() => Directory.Delete(root, recursive: true);
}
