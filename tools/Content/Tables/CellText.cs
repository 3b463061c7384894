using System.Globalization;
using System.Text.RegularExpressions;

namespace Kettlehelm.Content.Tables;

/// <summary>
/// Turns the text of a cell into its value. An empty cell is 0 or empty. Lists are separated by commas; "210+12x8"
/// stands for eight numbers from 210 in steps of 12, "100x8" for eight times 100.
/// </summary>
public static partial class CellText
{
    /// <summary>Throws a <see cref="FormatException"/> when the text doesn't fit the column type.</summary>
    public static object Parse(string text, string type) =>
        type switch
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
            "int[]" => Series().Match(text) is { Success: true } series ? Count(series) : List(text, Int),
            "float[]" => List(text, Float),
            "string[]" => List(text, entry => entry),
            _ => throw new ArgumentException("no column type: " + type),
        };

    static int[] Count(Match series)
    {
        var start = Int(series.Groups[1].Value);
        var step = series.Groups[2].Success ? Int(series.Groups[2].Value) : 0;
        return Enumerable.Range(0, Int(series.Groups[3].Value)).Select(index => start + index * step).ToArray();
    }

    [GeneratedRegex(@"^(-?\d+)([+-]\d+)?x(\d+)$")]
    private static partial Regex Series();

    static int Int(string text) => int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    static float Float(string text) =>
        float.Parse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture);

    static T[] List<T>(string text, Func<string, T> parse) =>
        text.Length == 0 ? [] : text.Split(',').Select(entry => parse(entry.Trim())).ToArray();
}
