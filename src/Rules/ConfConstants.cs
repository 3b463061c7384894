using System.Globalization;

/// <summary>The game's tuning values. Decimal numbers are written with a full stop, whatever the player's language.</summary>
public partial class ConfConstants
{
    /// <summary>The value as a text, or the given one when the key is absent.</summary>
    public static string Text(string key, string absent = "") => Get(key)?.value ?? absent;

    /// <summary>The value as a whole number; the given one when the key is absent or holds something else.</summary>
    public static int Int(string key, int absent = 0) =>
        int.TryParse(Text(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : absent;

    public static long Long(string key, long absent = 0) =>
        long.TryParse(Text(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : absent;

    public static float Float(string key, float absent = 0) =>
        float.TryParse(Text(key), NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var value) ? value : absent;

    /// <summary>The entries of a list that commas separate; an absent key gives none.</summary>
    public static string[] Texts(string key) => Get(key)?.value.Split(',') ?? [];

    /// <summary>The whole numbers of such a list, or the given ones when it has fewer.</summary>
    public static int[] Ints(string key, params int[] absent)
    {
        List<int> numbers = [];
        foreach (var text in Texts(key))
            if (
                int.TryParse(
                    text,
                    NumberStyles.AllowLeadingSign | NumberStyles.AllowLeadingWhite,
                    CultureInfo.InvariantCulture,
                    out var number
                )
            )
                numbers.Add(number);
        return numbers.Count >= absent.Length ? [.. numbers] : absent;
    }
}
