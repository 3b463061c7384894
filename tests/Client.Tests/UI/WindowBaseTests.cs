/*
 * Covers what windows share: event subscriptions that end together, timed beats, questions with
 * answers, the type check on window data, and the start-up check and loading of tables. Callbacks
 * write to the log, and the tests compare it with the expected order, so a call too many shows up
 * as well as a missing one.
 */
using Orvex;
using Orvex.Engine;
using Orvex.UI;

/// <summary>What every window gets from its base.</summary>
public sealed class WindowBaseTests : GameTest
{
    const int Question = WindowType.Window_TwiceNotarize;

    readonly List<string> log = [];

    [Fact]
    public void Followers_hear_an_event_of_either_kind_until_one_of_them_ends_the_others()
    {
        var first = new Subscriptions();
        var second = new Subscriptions();
        NotificationManager.Instance.Add("followed", () => log.Add("bound"));
        first.Add("followed", value => log.Add($"first {value}"));
        // This runs in the middle of the notification, before the turn of "second", which must
        // then no longer be called. The second notification comes after first.Dispose, so it
        // reaches the bound handler alone.
        first.Add("followed", second.Dispose);
        second.Add("followed", () => log.Add("second"));

        NotificationManager.Instance.NotifyImmediate("followed", 1);
        first.Dispose();
        NotificationManager.Instance.NotifyImmediate("followed", 2);

        Assert.Equal(["bound", "first 1", "bound"], log);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(64)]
    public void A_beat_does_not_depend_on_the_frame_rate(int framesPerSecond)
    {
        var beats = 0;
        var events = new Subscriptions();
        events.Every(0.5f, () => beats++);

        // 2.25 s take 18 frames at 8 per second and 144 at 64. Either way the beats fall at 0.5,
        // 1, 1.5 and 2 s, which makes four, and none may follow in the 2 s after Dispose.
        for (var frame = 0; frame < 2.25 * framesPerSecond; frame++)
            EngineLoop.Step(1f / framesPerSecond);
        events.Dispose();
        Run(2);

        Assert.Equal(4, beats);
    }

    [Theory]
    [InlineData("GameButton_Notarize", "yes")]
    [InlineData("GameButton_Cancel", "no")]
    [InlineData("GameButton_Close", "dismissed")]
    [InlineData(null, "dismissed")]
    public void Every_answer_closes_its_question_and_may_ask_the_next(string? button, string answer)
    {
        Dialogs.Ask(null, "first", "", () => Tell("yes"), "", () => Tell("no"), () => Tell("dismissed"));
        var window = Opened(Question);

        // No button stands for the back key, which counts as a dismissal just like the close
        // button.
        if (button == null)
            WindowManager.HidePopWindow();
        else
            Click(window, button);

        // The callback's text is shown by the next question, so reading it tells which of the
        // three ran.
        Assert.Equal(answer, TextAt(Opened(Question), "Image/Text_Info"));
        Click(window, "GameButton_OK");
        Assert.False(WindowManager.IsOpen(Question));

        static void Tell(string text)
        {
            // The next question uses the same window id. If the window closed after the callback,
            // it would take the new question with it.
            Assert.False(WindowManager.IsOpen(Question));
            Dialogs.Tell(null, text);
        }
    }

    [Fact]
    public void Data_of_another_window_is_an_error()
    {
        Show(Question, new Window_TwiceNotarize2Script.Param());

        Assert.Contains("takes Window_TwiceNotarizeScript+Param", TakeErrors()[0]);
    }

    [Fact]
    public void A_table_without_rows_stops_the_start_and_tells_the_player()
    {
        RequiredTables.Ensure(() => log.Add("whole"));
        ConfSpecialBlock.Clear();
        RequiredTables.Ensure(() => log.Add("broken"));

        // "broken" is missing because Ensure holds its callback back as soon as one table is
        // empty.
        Assert.Equal(["whole"], log);
        Assert.Equal(["These tables have no rows: SpecialBlock"], TakeErrors());
        Assert.Contains("data is missing", TextAt(Opened(Question), "Image/Text_Info"));
    }

    [Fact]
    public void Who_opens_the_login_again_while_the_game_loads_waits_for_its_end()
    {
        // With the tables emptied, the first Load has real work to do and can't finish at once.
        ConfFact.totalList.ForEach(TableClasses.Clear);
        BeforInGameLoadManager.Instance.Load(null, () => log.Add("closed"));
        BeforInGameLoadManager.Instance.Load(null, () => log.Add($"{RequiredTables.Empty().Count} tables are missing"));
        Run(5);
        BeforInGameLoadManager.Instance.Load(null, () => log.Add("at once"));
        hotMgr.ReleaseAll();

        // "closed" never shows up: the second caller took the place of the first while loading.
        // The third came after the end and was answered without a wait.
        Assert.Equal(["0 tables are missing", "at once"], log);
    }
}
