/*
 * Checks the texts for durations and dates and the reckoning between time stamps, zones and weeks.
 * Most cases call TimeHelper with fixed numbers; the test of the next midnight sets the server's
 * clock in PlayerInfoModel first, because GetCurDay24 reads it. Texts relative to now are compared
 * with room for the time the test itself takes.
 */
using Orvex.Engine;

public class TimeHelperTests : ShippedContentTest
{
    /// <summary>
    /// Seconds in a day.
    /// </summary>
    const int Day = 86400;

    /// <summary>
    /// Two units are shown at most, so minutes vanish once there are days: 86400 + 3661 s is "1d 1h
    /// ". The trailing space belongs to the text, and a negative time gives none at all.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(0, "0s")]
    [InlineData(5, "5s")]
    [InlineData(60, "1m 0s")]
    [InlineData(3600, "1h 00m ")]
    [InlineData(3661, "1h 01m ")]
    [InlineData(Day, "1d 0h ")]
    [InlineData(Day + 3661, "1d 1h ")]
    public void Countdown(int seconds, string text) => Assert.Equal(text, TimeHelper.ToTimeText4(seconds));

    [Fact]
    public void Other_texts()
    {
        Assert.Equal(["0秒", "1分", "2分5秒"], new[] { 0, 60, 125 }.Select(TimeHelper.ToTimeText));
        Assert.Equal(["45", "02:05", "100:00"], new[] { 45, 125, 6000 }.Select(TimeHelper.ToTimeText2));
        Assert.Equal("01:15.5", TimeHelper.ToTimeText3(75.5f));
        // Days appear just when there are some, and a negative time leaves the seconds empty.
        Assert.Equal(["00:00:59", "01:02:05", "01:01:01:01", "00:00:"], new[] { 59, 3725, Day + 3661, -5 }.Select(TimeHelper.ToTimeText6));
        Assert.Equal(["0m 59s", "1h 1m", "23h 59m"], new[] { 59, 3661, Day - 1 }.Select(TimeHelper.ToTimeText7));
        // These are milliseconds, and the tenths are cut: 65432 is 1 min 5.432 s, shown as
        // 01:05.4.
        Assert.Equal(["01:05.4", "01:02:05.0"], new[] { 65432, 3725000 }.Select(TimeHelper.ToTimeText8));
        // This text never goes below one hour, so even 0 reads "1h ".
        Assert.Equal(["1h ", "2h ", "1d "], new[] { 0, 7200, Day }.Select(TimeHelper.ToTimeText10));
        // Minutes are cut too: 3599 s is one second short of an hour and reads 59 minutes.
        Assert.Equal(["小于1分钟", "59分钟", "1h 00m "], new[] { 59, 3599, 3600 }.Select(TimeHelper.TimeFormatHead));
    }

    /// <summary>
    /// The first pattern takes any 20 to 59 seconds, since time goes on between making the date and
    /// reading it. A moment to come counts as 0 seconds ago, a past one as 0 s left.
    /// </summary>
    [Theory]
    [InlineData(-20, "[2-5]\\d秒前", "0s")]
    [InlineData(-90 * 60, "1小时前", "0s")]
    [InlineData(90 * 60 + 5, "0秒前", "1h")]
    public void Ago_and_left(double seconds, string ago, string left)
    {
        Assert.Matches($"^{ago}$", TimeHelper.GetDateText2(DateTime.Now.AddSeconds(seconds)));
        Assert.Equal(left, TimeHelper.GetDateText5(DateTime.Now.AddSeconds(seconds)));
    }

    [Fact]
    public void The_next_midnight_follows_the_servers_clock()
    {
        // This is a whole number of days since 1970, so the day ends at midnight UTC.
        const long midnight = 1700006400000;
        PlayerInfoModel.Instance.LoadServerTime(midnight - 1000);
        Assert.Equal(midnight, TimeHelper.GetCurDay24());

        // At midnight itself the answer is already the following one, not the present moment.
        EngineLoop.Step(1);
        Assert.Equal(midnight / 1000, PlayerInfoModel.Instance.CurrentTimestamp);
        Assert.Equal(midnight + Day * 1000L, TimeHelper.GetCurDay24());
    }

    [Fact]
    public void Local_times_follow_the_zones_rules_at_their_moment()
    {
        // The dates lie half a year apart, so a zone with summer time uses a different offset for
        // each. Taking today's offset for both would fail for one of them.
        foreach (
            var utc in new[]
            {
                new DateTime(2024, 1, 15, 12, 0, 0, DateTimeKind.Utc),
                new DateTime(2024, 7, 15, 12, 0, 0, DateTimeKind.Utc),
            }
        )
        {
            var time = TimeHelper.DateTimeToJavaLongTime(utc);
            Assert.Equal(utc.ToLocalTime().ToString("MM/dd/yyyy HH:mm:ss"), TimeHelper.GetTipByTimestamp(time));
            Assert.Equal(time, TimeHelper.GetCurrentTimeUnix(TimeHelper.JavaLongTimeToDateTime(time)));
            Assert.Equal(time / 1000, TimeHelper.DateTimeToTimeStamp(utc.ToLocalTime()));
        }
    }

    /// <summary>
    /// Each text stands for the same midnight, with or without a zone mark, and must not shift with
    /// the zone of the machine.
    /// </summary>
    [Theory]
    [InlineData("2024-03-10 00:00:00")]
    [InlineData("2024-03-10T00:00:00Z")]
    [InlineData("03/10/2024")]
    public void A_written_time_is_taken_as_UTC(string text) => Assert.Equal(1710028800, TimeHelper.StringDataTimeToTimestamp(text));

    /// <summary>
    /// The overlap runs from the later start to the earlier end: 10-13 and 12-14 share 12-13.
    /// Periods that just touch or lie apart give 0, never a negative time.
    /// </summary>
    [Theory]
    [InlineData(10, 12, 12, 14, 0)]
    [InlineData(10, 20, 12, 14, 2)]
    [InlineData(10, 13, 12, 14, 1)]
    [InlineData(15, 16, 12, 14, 0)]
    public void Periods_overlap(int start0, int end0, int start1, int end1, int hours)
    {
        var day = new DateTime(2024, 3, 10);
        Assert.Equal(
            TimeSpan.FromHours(hours),
            TimeHelper.GetOverlayTime(day.AddHours(start0), day.AddHours(end0), day.AddHours(start1), day.AddHours(end1))
        );
    }

    [Fact]
    public void Weeks_begin_on_Monday()
    {
        // March 4 is a Monday and March 10 a Sunday, which still belongs to the week before. The
        // hour 23 must fall away.
        for (var day = 4; day <= 10; day++)
            Assert.Equal(new DateTime(2024, 3, 4), TimeHelper.GetMonday(new DateTime(2024, 3, day, 23, 0, 0)));
    }
}
