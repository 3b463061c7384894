namespace Kettlehelm.Art;

/// <summary>A drawing or a list that can't be used, with the place to mend.</summary>
public sealed class ArtException(string file, int line, string message) : Exception(message)
{
    public string File { get; } = file;

    /// <summary>Counts from 1.</summary>
    public int Line { get; } = line;
}
