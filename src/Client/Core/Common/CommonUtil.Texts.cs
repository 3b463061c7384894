using System.Globalization;
using System.Text.RegularExpressions;

// What players type, and what the chat server tells of an alliance.
public static partial class CommonUtil
{
    const string LineBreak = "<br>";

    /// <summary>The text with every forbidden word masked.</summary>
    public static string SentiWordsCheck(string? content)
    {
        if (string.IsNullOrEmpty(content))
            return "";
        foreach (var row in ConfFilterWord.array.Where(row => row.word.Length > 0))
            content = content.Replace(row.word, new string('*', row.word.Length), StringComparison.Ordinal);
        return content;
    }

    /// <summary>
    /// An alliance's message as it is shown and saved: line breaks as tags, emoji codes as sprites, forbidden words masked.
    /// </summary>
    public static string RegexContent(string value)
    {
        value = Regex.Replace(value, "(\r\n)+", LineBreak);
        value = Regex.Replace(value, "\n+", LineBreak);
        value = Regex.Replace(value, "\r+", LineBreak);
        value = Regex.Replace(value, "\\s+", " ");
        foreach (var row in ConfEmoji.array.Where(row => row.imageTxt.Length > 0))
            value = value.Replace(row.imageTxt, row.spriteCode, StringComparison.Ordinal);
        return SentiWordsCheck(value == LineBreak ? "" : value.Trim());
    }

    /// <summary>A text that another player chose, without its size and style tags; line breaks become blanks if asked for.</summary>
    public static string? FilterFontSizeTag(string? content, bool filterBr)
    {
        if (string.IsNullOrEmpty(content))
            return content;
        if (filterBr)
            content = content.Replace(LineBreak, " ");
        var lines = content.Split('\n').Select(CutSizeTag);
        return CutStyleTag(string.Join('\n', lines)).Trim();
    }

    /// <summary>The text cut to a length, or just before the character that lies across it, with an ending if it was cut.</summary>
    public static string? StringTruncat(string? oldStr, int maxLength, string? endWith)
    {
        if (string.IsNullOrEmpty(oldStr))
            return oldStr;
        if (maxLength < 1)
            throw new Exception("string length must > [0] ");
        if (maxLength >= oldStr.Length)
            return oldStr;
        var end = StringInfo.ParseCombiningCharacters(oldStr).Last(start => start <= maxLength);
        return oldStr[..end] + endWith;
    }

    // A tag reaches from its beginning to the last closing bracket that something follows: whatever stands between goes too.

    static string CutSizeTag(string line)
    {
        var start = line.IndexOf("<size=", StringComparison.Ordinal);
        var end = line.Length < 2 ? -1 : line.LastIndexOf('>', line.Length - 2);
        return start >= 0 && end > start && line[start..end].Any(char.IsDigit) ? line.Remove(start, end - start + 1) : line;
    }

    static string CutStyleTag(string text)
    {
        const string tag = "<style=";
        var start = text.IndexOf(tag, StringComparison.Ordinal);
        var end = text.Length - 2;
        while (end >= 0 && (text[end] != '>' || text[end + 1] == '\n'))
            end--;
        return start >= 0 && end >= start + tag.Length ? text.Remove(start, end - start + 1) : text;
    }
}
