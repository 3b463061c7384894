/// <summary>Makes what players have written fit to stand in a text with tags.</summary>
public static class PlayerText
{
    // A space without width behind the bracket: it looks as it was typed, and no tag begins with it.
    const string Bracket = "<\u200B";

    /// <summary>A name or the like, on one line and without anything that acts as a tag.</summary>
    public static string Plain(string? written) => (written ?? "").ReplaceLineEndings(" ").Replace("<", Bracket);
}
