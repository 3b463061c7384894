using System.Globalization;

/// <summary>Short texts for counts.</summary>
public static class NumHelper
{
    const int Millions = 10000000;

    /// <summary>The Roman numeral character of 1 to 10, else the empty text.</summary>
    public static string ToRome(int num) => num is >= 1 and <= 10 ? ((char)('Ⅰ' + num - 1)).ToString() : "";

    /// <summary>Thousands as K from 100,000 on, millions as M from 10,000,000 on, cut and not rounded.</summary>
    public static string ToNumberString(int num) => ToShort(num, 100000);

    /// <inheritdoc cref="ToNumberString(int)"/>
    public static string ToNumberString(long num) => ToShort(num, 100000);

    /// <summary>Like <see cref="ToNumberString(int)"/>, but with K from 10,000 on.</summary>
    public static string ToBoxNumberString(int num) => ToShort(num, 10000);

    /// <summary>For a small cell: round thousands as K from 1,000 on, such as 2.4K, or 2,4K where numbers are written so.</summary>
    public static string ToCellString(int num) =>
        num is >= 1000 and < Millions && num % 100 == 0
            ? string.Create(LanguageManager.Instance.Numbers, $"{num / 1000m:0.#}K")
            : ToNumberString(num);

    static string ToShort(long num, int thousands)
    {
        if (num >= Millions)
            return $"{(int)(num * 0.000001):#}M";
        if (num >= thousands)
            return $"{(int)(num * 0.001):#}K";
        return num.ToString(CultureInfo.InvariantCulture);
    }
}
