/// <summary>
/// A question whose cancel button can be left out. Its actions hide the window themselves; its texts are all given by their keys.
/// </summary>
public class Window_TwiceNotarize2Script : DialogWindow
{
    static readonly Vector3 alone = new(0, -220, 0), besideCancel = new(214, -220, 0);

    public struct Param
    {
        public string? TitleID, InfoID;
        public Action? NotarizeAc, CancelAc;
        public string? NotarizeID, CancelID;
        public bool IsCancelEnable;
    }

    Param param;
    Text title = null!, info = null!, notarizeLabel = null!, cancelLabel = null!;
    GameButton notarize = null!, cancel = null!;

    protected override void bindingData()
    {
        (title, info) = (Bind<Text>("Text_Title"), Bind<Text>("Image/Text_Info"));
        notarize = BindButton("GameButton_Notarize", onHandleClickNotarize);
        cancel = BindButton("GameButton_Cancel", onHandleClickCancel);
        BindButton("GameButton_Close", closeUI);
        notarizeLabel = Bind<Text>("GameButton_Notarize/Text_Notarize");
        cancelLabel = Bind<Text>("GameButton_Cancel/Text_Cancel");
    }

    protected override void TakeData(object? data) => param = data is Param given ? given : default;

    protected override void initUI()
    {
        (notarizeLabel.Content, cancelLabel.Content) = (TextOf(param.NotarizeID), TextOf(param.CancelID));
        (title.Content, info.Content) = (TextOf(param.TitleID), TextOf(param.InfoID));
        if (cancel.SceneObject.ActiveSelf == param.IsCancelEnable)
            return;
        cancel.SceneObject.SetActive(param.IsCancelEnable);
        notarize.Transform.LocalPosition = param.IsCancelEnable ? besideCancel : alone;
    }

    void onHandleClickNotarize() => EventHelper.Instance.Do(param.NotarizeAc);

    void onHandleClickCancel() => RunOrClose(param.CancelAc);
}
