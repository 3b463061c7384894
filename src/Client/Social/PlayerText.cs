using System.Text.RegularExpressions;

/// <summary>
/// What players write, on its way to the chat server and onto the screen. Nothing of it ever acts as a tag, except for the emoji.
/// </summary>
public static class PlayerText
{
    // A space without width behind the bracket: it looks as it was typed, and no tag begins with it.
    const string Bracket = "<\u200B";
    const string EmojiSize = "130%";

    /// <summary>A name or the like as it may be shown, on one line.</summary>
    public static string Plain(string? written) => (written ?? "").ReplaceLineEndings(" ").Replace("<", Bracket);

    /// <summary>Shows a name on one line. It shrinks, and ends early if it has no room even so.</summary>
    public static void ShowName(this Text label, string? written)
    {
        label.Wrap = false;
        label.ShowTyped(Plain(written));
    }

    /// <summary>Shows a text with players' words in it, as much of it as there is room for.</summary>
    /// <param name="text">As it may be shown.</param>
    public static void ShowTyped(this Text label, string text)
    {
        label.Typed = true;
        label.Content = text;
    }

    /// <summary>A message, notice or letter as it may be shown, for a text that has the chat's sprites.</summary>
    public static string Message(string content) =>
        ConfEmoji.array.Aggregate(
            Plain(WithCodes(Masked(content)).Replace("<br>", " ", StringComparison.OrdinalIgnoreCase)),
            static (text, emoji) => text.Replace(Plain(emoji.spriteCode), $"<size={EmojiSize}>{emoji.spriteCode}</size>")
        );

    /// <summary>What was typed as it is sent: single blanks between the words, and the emoji as their codes.</summary>
    public static string ToSend(string typed) => WithCodes(Masked(Regex.Replace(typed, @"\s+", " ").Trim()));

    /// <summary>Emoji that were typed as "[smile]" become their codes.</summary>
    static string WithCodes(string text) =>
        ConfEmoji.array.Aggregate(text, static (written, emoji) => written.Replace(emoji.imageTxt, emoji.spriteCode));

    static string Masked(string text) =>
        ApplicationModel.Instance.GetNewSpecialSwitch(SwitchConstants.CHAT_FILTER_SPECIAL_CONTROL)
            ? CommonUtil.SentiWordsCheck(text)
            : text;
}
