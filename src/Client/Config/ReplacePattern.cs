using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>One placeholder of a text, taken apart: {$field:format} or {$list[index].member:format}.</summary>
public partial class ReplacePattern
{
    /// <summary>The placeholder as written, braces included.</summary>
    public string text = "";
    public string fieldName = "";
    public string? format;

    /// <summary>The placeholder reads a member of one element of a list.</summary>
    public bool list;
    public int index;
    public string memberFieldName = "";

    public static ReplacePattern Parse(Match placeholder)
    {
        var parts = placeholder.Groups[1].Value.Split(':', 2);
        var pattern = new ReplacePattern
        {
            text = placeholder.Value,
            fieldName = parts[0],
            format = parts.Length > 1 ? parts[1] : null,
        };
        if (
            ListReference().Match(parts[0]) is { Success: true } reference
            && int.TryParse(reference.Groups[2].Value, CultureInfo.InvariantCulture, out pattern.index)
        )
        {
            pattern.list = true;
            pattern.fieldName = reference.Groups[1].Value;
            pattern.memberFieldName = reference.Groups[3].Value;
        }
        return pattern;
    }

    [GeneratedRegex(@"(.+)\[(\d+)\]\.(\w+)")]
    private static partial Regex ListReference();
}
