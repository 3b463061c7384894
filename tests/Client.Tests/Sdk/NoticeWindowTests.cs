/*
 * Opens the notice window with an end time and follows what happens when the time runs out, a new
 * notice comes or the player leaves. The outcome is counted: lines in the log raise `checks` and
 * `answers`, and the NO_GAME_NOTICE notification raises `passes`. The window's clock runs on
 * engine time through RunClocks, while the end of a notice is a real UTC time, so a test that
 * needs a notice to expire has to let both pass.
 */
using Orvex.Engine;
using Orvex.UI;

/// <summary>The window that holds the start up while the game is closed.</summary>
public sealed class NoticeWindowTests : ShippedContentTest
{
    const int Id = WindowType.Window_Notice;

    int answers;
    int checks;
    int passes;

    public NoticeWindowTests()
    {
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        // Nothing answers there.
        GlobalConstants.GameUpdateUrl = GlobalConstants.AssetTestUrl = "http://127.0.0.1:1/";
        LogHub.OnLineFromAnyThread += CountCheck;
        NotificationManager.Instance.Add(ApplicationCMD.NO_GAME_NOTICE, CountPass);
    }

    public override void Dispose()
    {
        WindowManager.HideWindow(Id);
        base.Dispose();
    }

    [Fact]
    public void It_counts_down_and_then_asks_for_the_versions_again()
    {
        // An hour, and what a busy machine may need to open the window.
        var window = Show(3_659_000);
        // The time left is 1:00:59, so the first five characters read 01:00 for up to 59 seconds
        // after the start.
        Assert.Equal(
            ("Back soon", "01:00", "We build.", "OK"),
            (
                TextAt(window, "Text_Title"),
                TextAt(window, "time")[..5],
                TextAt(window, "scrollView_notice/Viewport/content"),
                TextAt(window, "GameButton_Notarize/Text_Notarize")
            )
        );
        var last = Notice(1_000, "Done.");
        // The new notice cuts the hour down to a second in the open window. It must neither close
        // the window nor start a check by itself.
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.GAME_NOTICE_TIME_CHANGE, last);
        Assert.Equal((true, 0), (WindowManager.IsOpen(Id), checks));
        RunClocks(1.1f);
        Assert.False(WindowManager.IsOpen(Id));
        // While the notice is current it would only open again.
        while (TimeHelper.GetCurrentUTC() <= last.endTime)
            Thread.Sleep(20);
        // With the end truly past, one more step starts the check. Nothing passes yet, because the
        // start may go on only after an answer.
        RunClocks(0.1f);
        Assert.Equal((1, 0), (checks, passes));
    }

    [Fact]
    public void It_counts_on_when_the_game_stays_closed_for_longer()
    {
        Show(3_000);
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.GAME_NOTICE_TIME_CHANGE, Notice(60_000, "It takes longer."));
        // Five engine seconds outlast the first notice's three, so the clock would have stopped by
        // now if the new end had been ignored.
        RunClocks(5);
        Assert.True(TimerManager.Get(ClockType.GameNoticeTimer)!.IsRunning);
    }

    [Fact]
    public void Only_eight_taps_in_a_row_on_the_clock_let_the_start_go_on()
    {
        var window = Show(60_000);
        // The click on the background breaks the row, so seven and seven taps don't add up; the
        // next one is the eighth in a row.
        Tap(window, 7);
        Click(window, "Bg");
        Tap(window, 7);
        Assert.True(WindowManager.IsOpen(Id));
        Tap(window, 1);
        Run();
        // The taps let the start go on at once and ask for no versions, unlike the other ways out.
        Assert.Equal((false, 0, 1), (WindowManager.IsOpen(Id), checks, passes));
        // A closing that arrives after the window is gone must not start a check either.
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.GAME_NOTICE_CLOSE);
        Assert.Equal(0, checks);
    }

    [Fact]
    public void It_stays_while_nobody_can_tell_whether_the_game_is_open_again()
    {
        GlobalConstants.NoticeUrl = GlobalConstants.NoticeUrlOnline = "http://127.0.0.1:1/notice_{lang}.json";
        Show(60_000);
        SDKManager.Instance!.StartShowGameNotice();
        // The request has to fail first, which the log shows by its callback. Before that, an open
        // window and unchanged counts would prove nothing.
        Patience.Until(() => answers > 0, () => Run(0.02f));
        Run();
        Assert.Equal((true, 0, 0), (WindowManager.IsOpen(Id), checks, passes));
    }

    [Fact]
    public void An_end_that_is_far_away_is_no_end_at_once()
    {
        var window = Open<WindowNoticeScript>(Id, "Window_Notice/Window_Notice", new WindowNoticeScript.Param(null, long.MaxValue, "", ""));
        // The time left is capped at the largest int of seconds: 2,147,483,647 / 86,400 gives
        // 24,855 whole days. Without the cap it could overflow and count as already over.
        Assert.StartsWith("24855:", TextAt(window, "time"));
    }

    [Fact]
    public void The_back_key_asks_for_the_versions_too()
    {
        Show(60_000);
        // Going back closes the window and starts one check, as the end of the countdown does.
        WindowManager.Navigator!.BackWindow(Id);
        Assert.Equal((false, 1), (WindowManager.IsOpen(Id), checks));
    }

    [Fact]
    public void A_link_opens_once_however_often_the_window_was_opened()
    {
        var opener = Device.Opener;
        var opened = new List<string>();
        // The opener is shared by the whole client, so it is put back in the finally block even
        // when a check fails.
        Device.Opener = uri =>
        {
            opened.Add(uri.AbsoluteUri);
            return true;
        };
        try
        {
            Show(60_000, "https://kettlehelm.example/news");
            WindowManager.HideWindow(Id);
            // The second opening brings another link. One click must open only that one; a click
            // handler added at each opening would open two.
            WindowManager.ShowWindow(Id, Notice(60_000, "We build.", "https://kettlehelm.example/more"));
            Click((UIWindow)WindowManager.GetWindow(Id)!, "GameButton_Notarize");
            Assert.Equal(["https://kettlehelm.example/more"], opened);
        }
        finally
        {
            Device.Opener = opener;
        }
    }

    static WindowNoticeScript Show(int left, string url = "") =>
        Open<WindowNoticeScript>(Id, "Window_Notice/Window_Notice", Notice(left, "We build.", url));

    /// <summary>
    /// `left` is in milliseconds and is added to the present UTC time.
    /// </summary>
    static WindowNoticeScript.Param Notice(int left, string text, string url = "") =>
        new(null, TimeHelper.GetCurrentUTC() + left, text, url);

    static void Tap(UIWindow window, int times)
    {
        for (var i = 0; i < times; i++)
            Click(window, "clock");
    }

    static void RunClocks(float seconds)
    {
        // Advances the engine in steps of a tenth of a second and updates the timers after each,
        // without waiting in real time.
        for (var time = 0f; time < seconds; time += 0.1f)
        {
            EngineLoop.Step(0.1f);
            TimerManager.Update();
        }
    }

    void CountCheck(LogLine line)
    {
        // The counts depend on these words in the log, so rewording the logged lines would break
        // the tests.
        if (line.Text.Contains("checkForceUpdate", StringComparison.Ordinal))
            checks++;
        if (line.Text.Contains("NoticeCallBack", StringComparison.Ordinal))
            answers++;
    }

    void CountPass() => passes++;
}
