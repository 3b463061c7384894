public static class LangUtil
{
    const string Digits = "零一二三四五六七八九";

    /// <summary>The Chinese word for a digit; empty for anything else.</summary>
    public static string GetWordByCount(int count) => count is >= 0 and <= 9 ? Digits[count].ToString() : "";
}
