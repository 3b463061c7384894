/*
 * Drives two confirmation windows through the helpers in `CommonUtil` and reads their texts and
 * buttons. Each test opens its window directly to get hold of the object, closes it, and lets a
 * helper show it again. The same object is reused, so `Run` must come before the new text is read.
 */
using Orvex.UI;

public sealed class CommonDialogTests : ShippedContentTest
{
    [Theory]
    [InlineData(201, "Somebody is fighting there already. Look for another mine.")]
    [InlineData(300, "That didn't work. Please try again.")]
    public void The_mine_war_tells_why_it_refuses(int code, string message)
    {
        var question = Open<Window_TwiceNotarizeScript>(WindowType.Window_TwiceNotarize, "Window_TwiceNotarize/Window_TwiceNotarize", null);
        WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
        // Code 203 must show nothing. The window was hidden just before, so that being open could
        // only come from this call.
        CommonUtil.ShowMineErrorTip(203);
        Assert.False(WindowManager.IsOpen(WindowType.Window_TwiceNotarize));

        CommonUtil.ShowMineErrorTip(code);
        Run();
        Assert.Equal(message, TextAt(question, "Image/Text_Info"));
        Click(question, "GameButton_OK");
        Assert.False(WindowManager.IsOpen(WindowType.Window_TwiceNotarize));
    }

    [Fact]
    public void An_alliances_notice_has_one_button()
    {
        const int id = WindowType.Window_AllianceTwiceNotarize;
        var confirmed = 0;
        var question = Open<Window_AllianceTwiceNotarizeScript>(
            id,
            "Window_Alliance/Window_AllianceTwiceNotarize",
            new Window_AllianceTwiceNotarizeScript.Param { NotarizeAc = () => confirmed++ }
        );
        Click(question, "GameButton_Notarize");
        // One click must run the callback once and also close the window.
        Assert.Equal((1, false), (confirmed, WindowManager.IsOpen(id)));

        CommonUtil.ShowAllianceTwiceNotarizeOneOK("Welcome", "You are one of us.", "UI_Window_HeroLevelUpResult_04", null);
        Run();
        Assert.Equal("Welcome", TextAt(question, "Text_Title"));
        // The window was last shown with its own parameters, so the helper has to hide the cancel
        // button on an object already in use.
        Assert.False(question.FindChild("GameButton_Cancel")!.ActiveSelf);
        Click(question, "GameButton_OK");
        Assert.False(WindowManager.IsOpen(id));
    }
}
