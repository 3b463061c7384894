using System.Globalization;

namespace Kettlehelm.Content.Tables;

/// <summary>Turns the text of a cell into its value. Lists are separated by commas; an empty cell is 0 or empty.</summary>
public static class CellText
{
    /// <summary>Throws a <see cref="FormatException"/> when the text doesn't fit the column type.</summary>
    public static object Parse(string text, string type) => type switch
    {
        "int" => text.Length == 0 ? 0 : Int(text),
        "long" => text.Length == 0 ? 0L : long.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture),
        "float" => text.Length == 0 ? 0f : Float(text),
        "bool" => text switch
        {
            "" or "0" or "false" => false,
            "1" or "true" => true,
            _ => throw new FormatException("neither true nor false"),
        },
        "string" => text,
        "int[]" => List(text, Int),
        "float[]" => List(text, Float),
        "string[]" => List(text, entry => entry),
        _ => throw new ArgumentException("no column type: " + type),
    };

    private static int Int(string text) => int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    private static float Float(string text) =>
        float.Parse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture);

    private static T[] List<T>(string text, Func<string, T> parse) =>
        text.Length == 0 ? [] : text.Split(',').Select(entry => parse(entry.Trim())).ToArray();
}
