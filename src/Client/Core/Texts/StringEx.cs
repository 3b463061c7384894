/// <summary>Changes texts letter by letter, without any language's rules, and formats without failing.</summary>
public static class StringEx
{
    /// <summary>The text with A to Z in lower case. Other letters stay.</summary>
    public static string ToLower2(this string str) => Map(str, c => char.IsAsciiLetterUpper(c) ? (char)(c + 32) : c);

    /// <summary>The text with a to z in upper case. Other letters stay.</summary>
    public static string ToUpper2(this string str) => Map(str, c => char.IsAsciiLetterLower(c) ? (char)(c - 32) : c);

    public static string Replace2(this string str, char oldChar, char newChar) => str.Replace(oldChar, newChar);

    /// <summary>The formatted text, or the format itself when the arguments don't fit it.</summary>
    public static string FormatException(this string str, params object?[] args)
    {
        try
        {
            return string.Format(System.Globalization.CultureInfo.InvariantCulture, str, args);
        }
        catch (Exception)
        {
            return str;
        }
    }

    static string Map(string str, Func<char, char> map)
    {
        var chars = str.ToCharArray();
        for (var i = 0; i < chars.Length; i++)
            chars[i] = map(chars[i]);
        return new string(chars);
    }
}
