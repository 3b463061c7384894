namespace Kettlehelm.Content.Build;

/// <summary>A source that can't be used, with the place to mend.</summary>
public sealed class SourceException(string file, int line, string message) : Exception(message)
{
    public string File { get; } = file;

    /// <summary>Counts from 1; 0 stands for the whole file.</summary>
    public int Line { get; } = line;
}
