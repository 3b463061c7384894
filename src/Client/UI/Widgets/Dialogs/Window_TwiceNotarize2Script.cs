/// <summary>
/// A question whose cancel button can be left out. Its actions hide the window themselves; its texts are all given by their keys.
/// </summary>
public class Window_TwiceNotarize2Script : DialogWindow
{
    static readonly Vector3 alone = new(0, -220, 0);
    static readonly Vector3 besideCancel = new(214, -220, 0);

    public struct Param
    {
        public string? TitleID;
        public string? InfoID;
        public Action? NotarizeAc;
        public Action? CancelAc;

        [TextKey]
        public string? NotarizeID;

        [TextKey]
        public string? CancelID;
        public bool IsCancelEnable;
    }

    Text title = null!;
    Text info = null!;
    Text notarizeLabel = null!;
    Text cancelLabel = null!;
    GameButton notarize = null!;
    GameButton cancel = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        title = Bind<Text>("Text_Title");
        info = Bind<Text>("Image/Text_Info");
        notarize = BindButton("GameButton_Notarize", onHandleClickNotarize);
        cancel = BindButton("GameButton_Cancel", onHandleClickCancel);
        BindButton("GameButton_Close", closeUI);
        notarizeLabel = Bind<Text>("GameButton_Notarize/Text_Notarize");
        cancelLabel = Bind<Text>("GameButton_Cancel/Text_Cancel");
    }

    protected override void initUI()
    {
        notarizeLabel.SetI18N(param.NotarizeID);
        cancelLabel.SetI18N(param.CancelID);
        title.SetI18N(param.TitleID);
        info.SetI18N(param.InfoID);
        if (cancel.SceneObject.ActiveSelf == param.IsCancelEnable)
            return;
        cancel.SceneObject.SetActive(param.IsCancelEnable);
        notarize.Transform.LocalPosition = param.IsCancelEnable ? besideCancel : alone;
    }

    void onHandleClickNotarize() => EventHelper.Instance.Do(param.NotarizeAc);

    void onHandleClickCancel() => RunOrClose(param.CancelAc);
}
