using System.Globalization;
using System.Text;

/// <summary>Writes one flat, compact JSON object in plain ASCII, as the publisher's servers expect it.</summary>
public static class FlatJson
{
    /// <summary>The object of members that are all texts, the empty one in place of a missing one.</summary>
    public static string WriteTexts(params (string Name, string? Value)[] members) =>
        Write([.. members.Select(static member => (member.Name, (object?)(member.Value ?? "")))]);

    /// <summary>
    /// The object with the members in their order, or the empty text without any. Values become texts, a missing one null,
    /// and a <see cref="JsonNumber"/> a number. Of two members of one name the later value counts, in the earlier place.
    /// </summary>
    public static string Write((string Name, object? Value)[] members)
    {
        if (members.Length == 0)
            return "";
        var values = new OrderedDictionary<string, object?>();
        foreach (var (name, value) in members)
            values[name] = value;

        var text = new StringBuilder("{");
        foreach (var (name, value) in values)
        {
            if (text.Length > 1)
                text.Append(',');
            AppendText(text, name);
            text.Append(':');
            if (value is null or JsonNumber)
                text.Append(value?.ToString() ?? "null");
            else
                AppendText(text, Convert.ToString(value, CultureInfo.InvariantCulture)!);
        }
        return text.Append('}').ToString();
    }

    static void AppendText(StringBuilder text, string value)
    {
        text.Append('"');
        foreach (var c in value)
        {
            _ = c switch
            {
                '"' or '\\' => text.Append('\\').Append(c),
                '\b' => text.Append("\\b"),
                '\f' => text.Append("\\f"),
                '\n' => text.Append("\\n"),
                '\r' => text.Append("\\r"),
                '\t' => text.Append("\\t"),
                < ' ' or > '~' => text.Append("\\u").Append(((int)c).ToString("X4", CultureInfo.InvariantCulture)),
                _ => text.Append(c),
            };
        }
        text.Append('"');
    }
}

/// <summary>A value that stands in JSON as a number.</summary>
public readonly record struct JsonNumber(long Value)
{
    public override string ToString() => Value.ToString(CultureInfo.InvariantCulture);
}
