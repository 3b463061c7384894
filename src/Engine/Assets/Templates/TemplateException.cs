namespace Orvex.Engine;

/// <summary>A mistake in a template or style file, with the place to mend.</summary>
public sealed class TemplateException(string file, int line, string problem) : Exception($"{file}({line}): {problem}")
{
    public string File { get; } = file;

    /// <summary>Counts from 1.</summary>
    public int Line { get; } = line;

    /// <summary>The message without the place.</summary>
    public string Problem { get; } = problem;
}
