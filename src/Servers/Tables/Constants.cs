/*
 * Reads whole numbers out of the text values of ConfConstants, alike under any culture, and falls
 * back on the caller's default.
 */
using System.Globalization;

namespace Kettlehelm.Servers.Tables;

/// <summary>The values of the constants table, or the given default where it lacks the key.</summary>
static class Constants
{
    public static int Number(string key, int missing) =>
        int.TryParse(ConfConstants.Get(key)?.value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : missing;

    public static int[] Numbers(string key, params int[] missing)
    {
        var texts = ConfConstants.Get(key)?.value.Split(',') ?? [];
        var numbers = new List<int>();
        foreach (var text in texts)
        {
            if (
                int.TryParse(
                    text,
                    NumberStyles.AllowLeadingSign | NumberStyles.AllowLeadingWhite,
                    CultureInfo.InvariantCulture,
                    out var number
                )
            )
                numbers.Add(number);
        }
        // Texts that aren't numbers are dropped, and too few numbers bring back all the defaults.
        // With two defaults, "5,x,7" gives 5 and 7, but "5,x" gives both defaults.
        return numbers.Count >= missing.Length ? [.. numbers] : missing;
    }
}
