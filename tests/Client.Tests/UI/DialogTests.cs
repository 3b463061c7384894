/*
 * Opens the question windows with their shipped templates, clicks their buttons, and checks which
 * callbacks ran and whether the window is still open. Callbacks made by Note put a word into the
 * log, so the log shows both which action ran and in what order. Ask opens the common question;
 * the other kinds are opened directly with their own ids and parameters. Most tests turn on the
 * order of closing and calling back, which differs from window to window.
 */
using Orvex.Engine;
using Orvex.UI;

/// <summary>The common questions with their own templates: what each button does to its window differs, and callers rely on it.</summary>
public sealed class DialogTests : ShippedContentTest
{
    const int Question = WindowType.Window_TwiceNotarize;

    readonly List<string> log = [];

    Action Note(string word) => () => log.Add(word);

    static Window_TwiceNotarizeScript Ask(Window_TwiceNotarizeScript.Param param) =>
        Open<Window_TwiceNotarizeScript>(Question, "Window_TwiceNotarize/Window_TwiceNotarize", param);

    /// <summary>
    /// TwoButton_Ok_Cancel differs from TwoButtonNormal only in the side of the confirm button,
    /// -220 instead of 220. The last case passes 9 by a cast and expects no button, with the
    /// confirm button's position still at 220.
    /// </summary>
    [Theory]
    [InlineData(OpenTwiceNotarizeType.TwoButtonNormal, "GameButton_Cancel GameButton_Notarize", 220)]
    [InlineData(OpenTwiceNotarizeType.TwoButtonNormal_Blue, "GameButtonBlue_Cancel GameButton_Notarize", 220)]
    [InlineData(OpenTwiceNotarizeType.TwoButton_Ok_Cancel, "GameButton_Cancel GameButton_Notarize", -220)]
    [InlineData(OpenTwiceNotarizeType.OneOK, "GameButton_OK", 220)]
    [InlineData((OpenTwiceNotarizeType)9, "", 220)]
    public void The_question_shows_the_buttons_of_its_kind(OpenTwiceNotarizeType type, string expected, float confirmX)
    {
        var window = Ask(new() { OpenType = type });
        // Compares the visible buttons in child order and leaves the close button out of the
        // comparison.
        var shown = window.ViewRoot!.Transform.Children.Where(static c =>
            c.SceneObject.ActiveSelf && c.GetComponent<GameButton>() != null && c.Name != "GameButton_Close"
        );
        Assert.Equal(expected, string.Join(' ', shown.Select(static c => c.Name)));
        Assert.Equal(confirmX, window.FindChild("GameButton_Notarize")!.Transform.LocalPosition.X);
    }

    [Fact]
    public void A_button_with_an_action_leaves_the_question_open()
    {
        // With callbacks set, neither answer closes the window; the caller has to do that, or the
        // player uses the close button.
        var window = Ask(new() { NotarizeAc = Note("yes"), CancelAc = Note("no") });
        Click(window, "GameButton_Notarize");
        Click(window, "GameButton_Cancel");
        Assert.Equal(["yes", "no"], log);
        Assert.True(WindowManager.IsOpen(Question));
        Click(window, "GameButton_Close");
        Assert.False(WindowManager.IsOpen(Question));
    }

    [Fact]
    public void A_second_question_takes_the_place_of_the_first()
    {
        var window = Ask(new() { TitleID = "Sell it?", NotarizeAc = Note("sold") });
        // Showing a window that is already open must swap its title and its action. If the old
        // action stayed, the click would log "sold".
        WindowManager.ShowWindow(Question, new Window_TwiceNotarizeScript.Param { TitleID = "Leave?", NotarizeAc = Note("left") });
        Assert.Equal("Leave?", TextAt(window, "Text_Title"));
        Click(window, "GameButton_Notarize");
        Assert.Equal(["left"], log);
    }

    [Fact]
    public void The_cancel_button_comes_back_after_a_question_without_it()
    {
        const int id = WindowType.Window_TwiceNotarize2;
        var window = Open<Window_TwiceNotarize2Script>(
            id,
            "Window_TwiceNotarize2/Window_TwiceNotarize2",
            new Window_TwiceNotarize2Script.Param()
        );
        // Without a cancel button the confirm button stands in the middle, at 0. The same window
        // is shown again below, so the cancel button and the position 214 must be restored from
        // that state.
        Assert.Equal(0, window.FindChild("GameButton_Notarize")!.Transform.LocalPosition.X);
        WindowManager.HideWindow(id);
        WindowManager.ShowWindow(id, new Window_TwiceNotarize2Script.Param { IsCancelEnable = true });
        Assert.True(window.FindChild("GameButton_Cancel")!.ActiveSelf);
        Assert.Equal(214, window.FindChild("GameButton_Notarize")!.Transform.LocalPosition.X);
    }

    [Fact]
    public void The_red_question_closes_before_its_action_runs()
    {
        const int id = WindowType.Window_RedTwiceNotarize;
        var window = Open<Window_RedTwiceNotarizeScript>(
            id,
            "Window_TwiceNotarize/Window_RedTwiceNotarize",
            new Window_RedTwiceNotarizeScript.Param { YesAc = () => log.Add($"open: {WindowManager.IsOpen(id)}") }
        );
        Click(window, "GameButton_Yes");
        Assert.Equal(["open: False"], log);
    }

    [Fact]
    public void The_back_key_answers_a_question_and_leaves_the_next_one_open()
    {
        const int id = WindowType.Window_TokTwiceNotarize;
        // The first question's close action opens the same window id again with these parameters.
        // If the back key ran the action first and hid the window after it, the new question would
        // vanish at once.
        var last = new Window_TokTwiceNotarizeScript.Param { CloseAc = Note("last") };
        Open<Window_TokTwiceNotarizeScript>(
            id,
            "Window_TokTwiceNotarize/Window_TokTwiceNotarize",
            new Window_TokTwiceNotarizeScript.Param { CloseAc = () => WindowManager.ShowWindow(id, last) }
        );
        WindowManager.HidePopWindow();
        Assert.True(WindowManager.IsOpen(id));
        WindowManager.HidePopWindow();
        Assert.Equal(["last"], log);
        Assert.False(WindowManager.IsOpen(id));
    }

    [Fact]
    public void A_ban_counts_down_and_then_tells_only_its_reason()
    {
        // lefttime is the moment in UTC milliseconds when the ban ends, not a length of time.
        // 5,399,000 ms are 1 h 29 min 59 s, so the text stays at "1h 29m" for almost a minute,
        // however slowly the test runs.
        var window = Open<Window_TwiceNotarizeBanScript>(
            WindowType.Window_TwiceNotarizeBan,
            "Window_TwiceNotarize/Window_TwiceNotarizeBan",
            new Window_TwiceNotarizeBanScript.Param { reason = "Insults.", lefttime = TimeHelper.GetCurrentUTC() + 5_399_000 }
        );
        Assert.Contains("1h 29m", TextAt(window, "Image/Text_Info"));
        // An end that has already passed drops the countdown and leaves the plain sentence with
        // the reason.
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarizeBan,
            new Window_TwiceNotarizeBanScript.Param { reason = "Insults.", lefttime = TimeHelper.GetCurrentUTC() - 1 }
        );
        Assert.Equal("This account is closed. Insults.", TextAt(window, "Image/Text_Info"));
    }

    /// <summary>
    /// Three billion gems do not fit into an int, so the comparison has to be made in long. Having
    /// exactly the price is enough; one gem less turns it red.
    /// </summary>
    [Theory]
    [InlineData(3_000_000_000, 35, true)]
    [InlineData(35, 35, true)]
    [InlineData(34, 35, false)]
    public void A_price_is_red_only_when_the_gems_dont_reach(long gems, int price, bool canPay)
    {
        PlayerModel.Instance.Gem = gems;
        var window = Open<Window_TwiceTokenConfirmScript>(
            WindowType.Window_TwiceTokenConfirm,
            "Window_TwiceTokenConfirm/Window_TwiceTokenConfirm",
            new Window_TwiceTokenConfirmScript.Param { NeedGemNum = price }
        );
        Assert.Equal(canPay ? Prices.Cream : Prices.Red, window.FindChildComponentByPath<Text>("GameButton_Confirm/Price/Text")!.Color);
        // No callback is set here, and the click leaves the window open whether or not the gems
        // suffice.
        Click(window, "GameButton_Confirm");
        Assert.True(WindowManager.IsOpen(WindowType.Window_TwiceTokenConfirm));
    }

    [Fact]
    public void Too_few_gems_lead_to_a_notice_and_back_to_the_caller()
    {
        const int id = WindowType.Window_TokTwiceNotarize;
        PlayerModel.Instance.Gem = 10;
        // Shown and hidden once beforehand, so that the question window is available when the
        // notice needs it.
        Ask(new());
        WindowManager.HideWindow(Question);
        var window = Open<Window_TokTwiceNotarizeScript>(
            id,
            "Window_TokTwiceNotarize/Window_TokTwiceNotarize",
            new Window_TokTwiceNotarizeScript.Param
            {
                TokenIcon = "icon_resource_gem",
                TokenNum = 11,
                NotarizeAc = Note("paid"),
                CloseAc = Note("closed"),
            }
        );
        // 10 gems against a price of 11: the window closes and the notice takes its place. "paid"
        // must not appear in the log, and the caller hears "closed" once by the time the notice is
        // shut.
        Click(window, "GameButton_Notarize");
        Assert.False(WindowManager.IsOpen(id));
        var notice = (UIWindow)WindowManager.GetWindow(Question)!;
        Assert.Equal("Take me there", TextAt(notice, "GameButton_OK/Text_OK"));
        Click(notice, "GameButton_Close");
        Assert.Equal(["closed"], log);
        Assert.False(WindowManager.IsOpen(Question));
    }
}
