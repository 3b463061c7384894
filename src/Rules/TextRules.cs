/// <summary>What players may type.</summary>
public static class TextRules
{
    /// <summary>As text fields count: two for a character beyond ASCII, and for the question mark, which stands for all of those.</summary>
    public static int LengthOf(string text) => text.Sum(static c => c is '?' or > '\x7f' ? 2 : 1);

    /// <summary>Without regard to case.</summary>
    public static bool HasForbiddenWord(string text) =>
        ConfFilterWord.array.Exists(row => row.word.Length > 0 && text.Contains(row.word, StringComparison.OrdinalIgnoreCase));
}
