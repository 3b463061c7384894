using System.Globalization;

/// <summary>The colours of labels and ranks, as RRGGBB.</summary>
public static class ColorUtil
{
    public const int QUALITY_COLOR_NUMBER = 6;
    public const uint LABEL_TITLE = 0xFFE377;
    public const uint LABEL_SUBTITLE = 0xF1D771;
    public const uint LABEL_NORMAL = 0xBEB3A1;
    public const uint WHITE = 0xFFFFFF;
    public const uint RED = 0xFF0000;
    public const uint GREEN = 0x00FF00;
    public const uint BLUE = 0x0000FF;
    public const uint GREY = 0;
    public const uint YELLOW = 0xFECB00;
    public const string BLACK = "#000000";

    const uint Unknown = 0x999999;

    static readonly uint[] qualities = [0x53BBE3, 0x73AE46, 0xE5B54C, 0xED0000, 0xD48DFF, 0xB9B9B9, WHITE, WHITE, WHITE, 0xD48DFF];

    static readonly uint[] countries =
    [
        0x2666D1,
        0x0CFF00,
        0xFF7E00,
        0xDD54FF,
        0x2666D1,
        0xFF7E00,
        0x2666D1,
        0x0CFF00,
        0xFF7E00,
        0xFFFF00,
        0xFFFF00,
    ];

    static readonly uint[] multiples = [0xFFFFFF, 0xFFCC00, 0xFF5400, 0xFF5400, 0xFF5EF9, 0xFF5EF9, 0xFF5EF9, 0xFF5EF9, 0xFF5EF9, 0xFF5EF9];

    /// <summary>Qualities run from 2 to 11; any other is white.</summary>
    public static uint getColorByQuality(int quality) => quality is >= 2 and <= 11 ? qualities[quality - 2] : WHITE;

    public static string getColorByQualityHtml(int quality) =>
        "#" + getColorByQuality(quality).ToString("x6", CultureInfo.InvariantCulture);

    public static uint getColorByCountry(uint country) => country is >= 1 and <= 11 ? countries[country - 1] : Unknown;

    public static uint getColorByMultiple(int multiple) => multiple is >= 1 and <= 10 ? multiples[multiple - 1] : Unknown;

    public static string addHtmlColor(string color, string text) => $"<font color='{color}'>{text}</font>";
}
