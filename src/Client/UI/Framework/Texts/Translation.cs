namespace Orvex.UI;

/// <summary>Every file of the game has <see cref="TextOf"/> at hand.</summary>
public static class Translation
{
    /// <summary>The text of a key in the player's language, with its placeholders filled in; empty without a key.</summary>
    public static string TextOf([TextKey] string? key, params object?[] args) => LanguageManager.Instance.GetLanguageText(key, args) ?? "";
}
