using System.Globalization;

/// <summary>Short texts for spans of time, and the ways between server times and calendar dates.</summary>
public static class TimeHelper
{
    const int Minute = 60;
    const int Hour = 60 * Minute;
    const int Day = 24 * Hour;

    /// <summary>125 gives 2分5秒.</summary>
    public static string ToTimeText(int sec)
    {
        var text = sec >= Minute ? $"{sec / Minute}分" : "";
        return sec % Minute > 0 || text == "" ? text + $"{sec % Minute}秒" : text;
    }

    /// <summary>125 gives 02:05, 45 gives 45.</summary>
    public static string ToTimeText2(int sec) => sec >= Minute ? ToTimeText5(sec) : $"{sec:00}";

    /// <summary>75.5 gives 01:15.5.</summary>
    public static string ToTimeText3(float sec)
    {
        var minutes = (int)sec >= Minute ? $"{(int)sec / Minute:00}:" : "";
        return minutes + (sec % Minute).ToString("00.0", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// The usual countdown text: its two largest units, as in 1d 1h, 1h 01m, 1m 1s and 5s. It ends with a blank unless it ends with
    /// seconds.
    /// </summary>
    public static string ToTimeText4(int allSecs) => ToTimeText9(allSecs);

    /// <summary>125 gives 02:05, 45 gives 00:45.</summary>
    public static string ToTimeText5(int sec) => $"{sec / Minute:00}:{sec % Minute:00}";

    /// <summary>3,725 gives 01:02:05; days stand before the hours when there are any.</summary>
    public static string ToTimeText6(int allSecs)
    {
        var text = allSecs >= Day ? $"{allSecs / Day:D2}:" : "";
        text += allSecs % Day < Hour ? "00:" : $"{allSecs % Day / Hour:D2}:";
        text += allSecs % Hour < Minute ? "00:" : $"{allSecs % Hour / Minute:D2}:";
        return allSecs % Minute < 0 ? text : text + $"{allSecs % Minute:D2}";
    }

    /// <summary>Always two units: 3,661 gives 1h 1m, 59 gives 0m 59s.</summary>
    public static string ToTimeText7(int allSecs)
    {
        if (allSecs >= Day)
            return $"{Days(allSecs / Day)} {allSecs % Day / Hour}h";
        if (allSecs >= Hour)
            return $"{allSecs / Hour}h {allSecs % Hour / Minute}m";
        return $"{allSecs / Minute}m {allSecs % Minute}s";
    }

    /// <summary>Takes milliseconds: 65,432 gives 01:05.4; hours and days stand before that when there are any.</summary>
    public static string ToTimeText8(int allSecs)
    {
        var text = allSecs >= Day * 1000 ? $"{allSecs / (Day * 1000):D2}:" : "";
        if (allSecs % (Day * 1000) >= Hour * 1000)
            text += $"{allSecs % (Day * 1000) / (Hour * 1000):D2}:";
        text += allSecs % (Hour * 1000) < Minute * 1000 ? "00:" : $"{allSecs % (Hour * 1000) / (Minute * 1000):D2}:";
        if (allSecs % (Minute * 1000) > -1000)
            text += $"{allSecs % (Minute * 1000) / 1000:D2}";
        return allSecs % 1000 < 0 ? text : text + $".{allSecs % 1000 / 100}";
    }

    /// <summary><see cref="ToTimeText4"/> for any count.</summary>
    public static string ToTimeText9(long allSecs)
    {
        if (allSecs >= Day)
            return $"{Days(allSecs / Day)} {allSecs % Day / Hour}h ";
        if (allSecs >= Hour)
            return $"{allSecs / Hour}h {allSecs % Hour / Minute:D2}m ";
        if (allSecs >= Minute)
            return $"{allSecs / Minute}m {allSecs % Minute}s";
        return allSecs < 0 ? "" : $"{allSecs}s";
    }

    /// <summary>One unit and a blank: days, else hours, at least one.</summary>
    public static string ToTimeText10(int allSecs) => allSecs >= Day ? $"{Days(allSecs / Day)} " : $"{Math.Max(1, allSecs / Hour)}h ";

    public static string TimeFormatHead(int seconds) =>
        seconds switch
        {
            < Minute => "小于1分钟",
            < Hour => $"{seconds / Minute}分钟",
            _ => ToTimeText4(seconds),
        };

    /// <summary>How long ago a local date was, in two units.</summary>
    public static string GetDateText(DateTime dateTime)
    {
        var span = Since(dateTime);
        return Choose(
            span,
            $"{Seconds(span)}秒前",
            $"{span.Minutes}分{span.Seconds}秒前",
            $"{span.Hours}小时{span.Minutes}分前",
            $"{span.Days}天{span.Hours}小时前"
        );
    }

    /// <summary>How long ago a local date was, in one unit.</summary>
    public static string GetDateText2(DateTime dateTime)
    {
        var span = Since(dateTime);
        return Choose(span, $"{Seconds(span)}秒前", $"{span.Minutes}分钟前", $"{span.Hours}小时前", $"{span.Days}天前");
    }

    /// <summary>How long ago a local date was, in one unit and in the player's language.</summary>
    public static string GetDateText3(DateTime dateTime)
    {
        var span = Since(dateTime);
        if (span.TotalSeconds < 60)
            return TextOf("player_info_panel_desc_007");
        if (span.TotalMinutes < 60)
            return TextOf("player_info_panel_desc_002", span.Minutes);
        return span.TotalHours < 24 ? TextOf("player_info_panel_desc_003", span.Hours) : TextOf("player_info_panel_desc_004", span.Days);
    }

    /// <summary>How long ago a server time in milliseconds was, in one unit and in the player's language.</summary>
    public static string Ago(long time) => GetDateText3(JavaLongTimeToDateTime(time));

    /// <summary>How much time is left until a local date, in one unit.</summary>
    public static string GetDateText5(DateTime dateTime)
    {
        var span = -Since(dateTime);
        return Choose(span, $"{Seconds(span)}s", $"{span.Minutes}m", $"{span.Hours}h", Days(span.Days));
    }

    /// <summary>Two server times in milliseconds as 03月07日14:05-03月09日23:59.</summary>
    public static string ShowM_D_H_M(long begin, long end)
    {
        return $"{Text(begin)}-{Text(end)}";

        static string Text(long time) => JavaLongTimeToDateTime(time).ToString("MM月dd日HH:mm", CultureInfo.InvariantCulture);
    }

    /// <summary>The time left until a server time in milliseconds, down to seconds.</summary>
    public static string DateDiff(long end)
    {
        var span = Until(end);
        return $"剩余时间{span.Days}天 {span.Hours}小时 {span.Minutes}分钟{span.Seconds}秒";
    }

    /// <summary>The time left until a server time in milliseconds, down to hours.</summary>
    public static string DateDiffDayHour(long end)
    {
        var span = Until(end);
        return $"{span.Days}天 {span.Hours}小时";
    }

    /// <summary>The seconds until a server time in milliseconds; negative once it has passed.</summary>
    public static double AllSecs(long end) => Until(end).TotalSeconds;

    /// <inheritdoc cref="AllSecs"/>
    public static double GetCurrentToTarget(long end) => AllSecs(end);

    /// <summary>A server time in milliseconds as local date and time.</summary>
    public static string GetTipByTimestamp(long timeimeStamp) =>
        JavaLongTimeToDateTime(timeimeStamp).ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>A server time in milliseconds as local date.</summary>
    public static DateTime JavaLongTimeToDateTime(long timeLong) => FromMilliseconds(timeLong).ToLocalTime();

    /// <summary>A date as server time in milliseconds. One that is not marked as UTC is local.</summary>
    public static long DateTimeToJavaLongTime(DateTime dateTime) =>
        (dateTime.ToUniversalTime().Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    /// <summary>The time in milliseconds, in whole seconds.</summary>
    public static long GetCurrentTimeUnix() => GetCurrentUTC();

    /// <summary>A local date in milliseconds, in whole seconds.</summary>
    public static long GetCurrentTimeUnix(DateTime dt) => GetCurrentTimeUnixUTC(LocalToUtc(dt));

    /// <summary>The time in milliseconds, in whole seconds.</summary>
    public static long GetCurrentUTC() => GetCurrentTimeUnixUTC(Now);

    /// <summary>A date of UTC in milliseconds, in whole seconds, whatever its mark.</summary>
    public static long GetCurrentTimeUnixUTC(DateTime dt) => (long)Math.Round((dt - DateTime.UnixEpoch).TotalSeconds) * 1000;

    /// <summary>The next midnight of UTC by the server's clock, in milliseconds.</summary>
    public static long GetCurDay24() => GetCurrentTimeUnixUTC(TimeStampToDateTime(ServerClock.Instance.Seconds).AddDays(1).Date);

    /// <summary>A server time in seconds as date of UTC.</summary>
    public static DateTime TimeStampToDateTime(long timeStamp) => DateTime.UnixEpoch.AddSeconds(timeStamp);

    /// <summary>A date as server time in seconds. One that is not marked as UTC is local.</summary>
    public static long DateTimeToTimeStamp(DateTime dt) =>
        (dt.ToUniversalTime().Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>A written date and time, taken as UTC, in seconds.</summary>
    public static long StringDataTimeToTimestamp(string data) =>
        (DateTimeOffset.Parse(data, CultureInfo.InvariantCulture).Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>The first moment of the week, which starts on Monday.</summary>
    public static DateTime GetMonday(DateTime time) => time.Date.AddDays(-(((int)time.DayOfWeek + 6) % 7));

    /// <summary>How long two periods overlap.</summary>
    public static TimeSpan GetOverlayTime(DateTime startTime0, DateTime endTime0, DateTime startTime1, DateTime endTime1)
    {
        if (startTime0 <= startTime1 && endTime0 <= startTime1 || startTime0 >= endTime1 && endTime0 >= endTime1)
            return TimeSpan.Zero;
        DateTime[] times = [startTime0, endTime0, startTime1, endTime1];
        Array.Sort(times);
        return times[2] - times[1];
    }

    /// <summary>Only the day has another letter in other languages.</summary>
    static string Days(long days) => TextOf("time_days", days);

    /// <summary>By the server's clock as soon as it is known: the device's may be wrong, and no test can move it.</summary>
    static DateTime Now => ServerClock.Instance is { IsKnown: true } clock ? FromMilliseconds(clock.Milliseconds) : DeviceClock.UtcNow;

    static DateTime FromMilliseconds(long time) => DateTime.UnixEpoch.AddTicks(time * TimeSpan.TicksPerMillisecond);

    // Spans go through UTC: the clocks may change between the two moments.
    static TimeSpan Until(long end) => FromMilliseconds(end) - Now;

    static TimeSpan Since(DateTime local) => Now - LocalToUtc(local);

    static DateTime LocalToUtc(DateTime dt) =>
        (dt.Kind == DateTimeKind.Utc ? DateTime.SpecifyKind(dt, DateTimeKind.Local) : dt).ToUniversalTime();

    static long Seconds(TimeSpan span) => Math.Max(0, (long)Math.Round(span.TotalSeconds));

    static string Choose(TimeSpan span, string seconds, string minutes, string hours, string days)
    {
        if (span.TotalSeconds < 60)
            return seconds;
        if (span.TotalMinutes < 60)
            return minutes;
        return span.TotalHours < 24 ? hours : days;
    }
}
