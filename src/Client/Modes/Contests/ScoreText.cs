/// <summary>How scores, ranks and floors are written.</summary>
public static class ScoreText
{
    public static string Of(int score) => score.ToString("N0", LanguageManager.Instance.Numbers);

    public static string OrDash(int value) => value < 1 ? "-" : Of(value);

    /// <summary>A final rank or floor.</summary>
    public static string Place(int value) => value < 1 ? "-" : $"{value}";
}
