/// <summary>Which buttons the common question shows.</summary>
public enum OpenTwiceNotarizeType
{
    TwoButtonNormal,
    TwoButtonNormal_Blue,

    /// <summary>The confirm button stands on the left.</summary>
    TwoButton_Ok_Cancel,
    OneOK,
}

/// <summary>
/// The common question. A button with an action runs it and leaves the window open: the action hides it when it is done.
/// Without an action a button closes the window, except for the confirm button, which then does nothing.
/// </summary>
public class Window_TwiceNotarizeScript : QuestionWindow
{
    const float ButtonX = 220;

    public struct Param
    {
        /// <summary>Title and body as they are shown.</summary>
        public string? TitleID;
        public string? InfoID;
        public Action? NotarizeAc;
        public Action? CancelAc;
        public Action? OK;
        public Action? CloseAc;
        public Action? BackAc;

        [TextKey]
        public string? NotarizeID;

        [TextKey]
        public string? CancelID;

        [TextKey]
        public string? OKID;
        public OpenTwiceNotarizeType OpenType;

        /// <summary>Music and sounds can be switched below the question.</summary>
        public bool HasSoundSwitches;
    }

    GameButton notarize = null!;
    GameButton cancel = null!;
    GameButton blueCancel = null!;
    GameButton ok = null!;

    // An answer may ask the next question, which must stay.
    public override bool IsAutoClose => false;

    Param param => DataAs<Param>();

    protected override int? BlockerOrder => 24;

    /// <summary>For the few questions that must stay open after an answer; see <see cref="Dialogs"/> for all others.</summary>
    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_TwiceNotarize, param);

    public override void OnBack() => RunOrClose(param.BackAc);

    protected override void bindingData()
    {
        notarize = BindButton("GameButton_Notarize", () => EventHelper.Instance.Do(param.NotarizeAc));
        cancel = BindButton("GameButton_Cancel", () => RunOrClose(param.CancelAc));
        blueCancel = BindButton("GameButtonBlue_Cancel", () => RunOrClose(param.CancelAc));
        ok = BindButton("GameButton_OK", () => RunOrClose(param.OK));
        BindButton("GameButton_Close", () => RunOrClose(param.CloseAc));
    }

    protected override void initUI()
    {
        var type = param.OpenType;
        ShowWords(param.TitleID, param.InfoID);
        ShowButton(notarize, TextOf(param.NotarizeID), type < OpenTwiceNotarizeType.OneOK);
        ShowButton(
            cancel,
            TextOf(param.CancelID),
            type is OpenTwiceNotarizeType.TwoButtonNormal or OpenTwiceNotarizeType.TwoButton_Ok_Cancel
        );
        ShowButton(blueCancel, TextOf(param.CancelID), type == OpenTwiceNotarizeType.TwoButtonNormal_Blue);
        ShowButton(ok, TextOf(param.OKID), type == OpenTwiceNotarizeType.OneOK);
        Bind<SceneObject>("Rect_Sound").SetActive(param.HasSoundSwitches);
        PlaceButtons(type == OpenTwiceNotarizeType.TwoButton_Ok_Cancel);
    }

    void PlaceButtons(bool isSwapped)
    {
        var left = cancel.Transform.LocalPosition;
        var right = notarize.Transform.LocalPosition;
        (cancel.Transform.LocalPosition, notarize.Transform.LocalPosition) = isSwapped
            ? (right with { X = ButtonX }, left with { X = -ButtonX })
            : (left with { X = -ButtonX }, right with { X = ButtonX });
    }
}
