using System.Globalization;

namespace Orvex.UI;

public static class TimeUtil
{
    static readonly Dictionary<string, (string HundredMillion, string TenThousand)> largeUnits = new()
    {
        ["zh_CN"] = ("亿", "万"),
        ["zh_TW"] = ("億", "萬"),
        ["ja_JP"] = ("億", "万"),
        ["ko_KR"] = ("억", "만"),
    };

    public static string locale { get; set; } = "zh_CN";

    /// <summary>A number shortened the way the locale counts.</summary>
    public static string formatRound(int v)
    {
        if (locale == "en_US")
            return v switch
            {
                >= 1_000_000_000 => $"{v / 1_000_000_000}b",
                >= 1_000_000 => $"{v / 1_000_000}m",
                >= 1_000 => $"{v / 1_000}k",
                _ => Text(v),
            };
        if (!largeUnits.TryGetValue(locale, out var units) || v < 100_000)
            return Text(v);
        return v >= 100_000_000 ? v / 100_000_000 + units.HundredMillion : v / 10_000 + units.TenThousand;
    }

    /// <summary>Milliseconds as hours (only from one on), minutes and, where wanted, seconds and milliseconds.</summary>
    public static string formatTime(int time, bool reserveSecond, bool reserveMS)
    {
        var seconds = time / 1000;
        var text = (seconds / 3600 > 0 ? Two(seconds / 3600) + ":" : "") + Two(seconds % 3600 / 60);
        if (!reserveSecond)
            return text;
        text += ":" + Two(seconds % 60);
        return reserveMS ? text + ":" + Two(time % 1000) : text;
    }

    /// <summary>Seconds as minutes and seconds, from an hour on with the hours before them.</summary>
    public static string getTimeString(int value)
    {
        var text = Two(value / 60 % 60) + ":" + Two(value % 60);
        return value >= 3600 ? Two(value / 3600) + ":" + text : text;
    }

    /// <summary>Calls back after game seconds, or at once for 0 and less.</summary>
    public static Routine? SetTimeOut(float time, Action action)
    {
        if (time > 0)
            return EngineUtil.SetTimeOut(time, action);
        EventHelper.Instance.Do(action);
        return null;
    }

    static string Text(int v) => v.ToString(CultureInfo.InvariantCulture);

    static string Two(int v) => v.ToString("00", CultureInfo.InvariantCulture);
}
