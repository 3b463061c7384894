namespace Kettlehelm.Servers.Game;

static class WordFilter
{
    /// <summary>Whether everybody may read the text.</summary>
    public static bool Allows(string text) => !text.Any(char.IsControl) && !TextRules.HasForbiddenWord(text);
}
