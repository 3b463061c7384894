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
        public string? TitleID, InfoID;
        public Action? NotarizeAc, CancelAc, OK, CloseAc;

        /// <summary>Keys of the buttons' labels.</summary>
        public string? NotarizeID, CancelID, OKID;
        public OpenTwiceNotarizeType OpenType;
    }

    Param param;
    Text title = null!, info = null!, notarizeLabel = null!, cancelLabel = null!, blueCancelLabel = null!, okLabel = null!;
    GameButton notarize = null!, cancel = null!, blueCancel = null!, ok = null!;

    protected override int? BlockerOrder => 24;

    protected override void bindingData()
    {
        (title, info) = (Bind<Text>("Text_Title"), Bind<Text>("Image/Text_Info"));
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

    protected override void TakeData(object? data) => param = data is Param given ? given : default;

    protected override void initUI()
    {
        var type = param.OpenType;
        cancel.SceneObject.SetActive(type is OpenTwiceNotarizeType.TwoButtonNormal or OpenTwiceNotarizeType.TwoButton_Ok_Cancel);
        notarize.SceneObject.SetActive(type < OpenTwiceNotarizeType.OneOK);
        ok.SceneObject.SetActive(type == OpenTwiceNotarizeType.OneOK);
        blueCancel.SceneObject.SetActive(type == OpenTwiceNotarizeType.TwoButtonNormal_Blue);
        PlaceButtons(type == OpenTwiceNotarizeType.TwoButton_Ok_Cancel);
        (notarizeLabel.Content, okLabel.Content) = (TextOf(param.NotarizeID), TextOf(param.OKID));
        cancelLabel.Content = blueCancelLabel.Content = TextOf(param.CancelID);
        (title.Content, info.Content) = (param.TitleID ?? "", param.InfoID ?? "");
    }

    void PlaceButtons(bool isSwapped)
    {
        var (left, right) = (cancel.Transform.LocalPosition, notarize.Transform.LocalPosition);
        (cancel.Transform.LocalPosition, notarize.Transform.LocalPosition) = isSwapped
            ? (right with { X = ButtonX }, left with { X = -ButtonX })
            : (left with { X = -ButtonX }, right with { X = ButtonX });
    }

    void onHandleClickNotarize() => EventHelper.Instance.Do(param.NotarizeAc);

    void onHandleClickCancel() => RunOrClose(param.CancelAc);

    void onhandleClickOK() => RunOrClose(param.OK);

    void onHandleClickClose() => RunOrClose(param.CloseAc);
}
