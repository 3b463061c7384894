namespace Kettlehelm.Sound;

/// <summary>A sound's description that can't be used, with the place to mend.</summary>
public sealed class SoundException(string file, int line, string message) : Exception(message)
{
    public string File { get; } = file;

    /// <summary>Counts from 1.</summary>
    public int Line { get; } = line;
}
