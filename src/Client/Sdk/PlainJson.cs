using System.Globalization;
using System.Text;

/// <summary>
/// Writes flat JSON objects of texts the way the lobby and the publisher expect them: compact, escaping only what lies outside printable
/// ASCII.
/// </summary>
static class PlainJson
{
    public static string Write(params (string Key, string? Value)[] members)
    {
        var json = new StringBuilder("{");
        foreach (var (key, value) in members)
        {
            if (json.Length > 1)
                json.Append(',');
            Append(json, key);
            json.Append(':');
            Append(json, value ?? "");
        }
        return json.Append('}').ToString();
    }

    static void Append(StringBuilder json, string text)
    {
        json.Append('"');
        foreach (var c in text)
        {
            if (c is '"' or '\\')
                json.Append('\\').Append(c);
            else if (c is >= ' ' and <= '~')
                json.Append(c);
            else
                json.Append(CultureInfo.InvariantCulture, $"\\u{(int)c:x4}");
        }
        json.Append('"');
    }
}
