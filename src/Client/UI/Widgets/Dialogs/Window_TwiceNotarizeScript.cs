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
public class Window_TwiceNotarizeScript : DialogWindow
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
    }

    Text title = null!;
    Text info = null!;
    Text notarizeLabel = null!;
    Text cancelLabel = null!;
    Text blueCancelLabel = null!;
    Text okLabel = null!;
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
        title = Bind<Text>("Text_Title");
        info = Bind<Text>("Image/Text_Info");
        notarize = BindButton("GameButton_Notarize", onHandleClickNotarize);
        cancel = BindButton("GameButton_Cancel", onHandleClickCancel);
        blueCancel = BindButton("GameButtonBlue_Cancel", onHandleClickCancel);
        ok = BindButton("GameButton_OK", onhandleClickOK);
        BindButton("GameButton_Close", onHandleClickClose);
        notarizeLabel = Bind<Text>("GameButton_Notarize/Text_Notarize");
        cancelLabel = Bind<Text>("GameButton_Cancel/Text_Cancel");
        blueCancelLabel = Bind<Text>("GameButtonBlue_Cancel/Text_Cancel");
        okLabel = Bind<Text>("GameButton_OK/Text_OK");
    }

    protected override void initUI()
    {
        var type = param.OpenType;
        cancel.SceneObject.SetActive(type is OpenTwiceNotarizeType.TwoButtonNormal or OpenTwiceNotarizeType.TwoButton_Ok_Cancel);
        notarize.SceneObject.SetActive(type < OpenTwiceNotarizeType.OneOK);
        ok.SceneObject.SetActive(type == OpenTwiceNotarizeType.OneOK);
        blueCancel.SceneObject.SetActive(type == OpenTwiceNotarizeType.TwoButtonNormal_Blue);
        PlaceButtons(type == OpenTwiceNotarizeType.TwoButton_Ok_Cancel);
        notarizeLabel.SetI18N(param.NotarizeID);
        okLabel.SetI18N(param.OKID);
        cancelLabel.Content = blueCancelLabel.Content = TextOf(param.CancelID);
        title.Content = param.TitleID ?? "";
        info.Content = param.InfoID ?? "";
    }

    void PlaceButtons(bool isSwapped)
    {
        var left = cancel.Transform.LocalPosition;
        var right = notarize.Transform.LocalPosition;
        (cancel.Transform.LocalPosition, notarize.Transform.LocalPosition) = isSwapped
            ? (right with { X = ButtonX }, left with { X = -ButtonX })
            : (left with { X = -ButtonX }, right with { X = ButtonX });
    }

    void onHandleClickNotarize() => EventHelper.Instance.Do(param.NotarizeAc);

    void onHandleClickCancel() => RunOrClose(param.CancelAc);

    void onhandleClickOK() => RunOrClose(param.OK);

    void onHandleClickClose() => RunOrClose(param.CloseAc);
}
