/// <summary>
/// A question whose cancel button can be left out. Its actions hide the window themselves; its texts are all given by their keys.
/// </summary>
public class Window_TwiceNotarize2Script : QuestionWindow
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

    GameButton notarize = null!;
    GameButton cancel = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        notarize = BindButton("GameButton_Notarize", () => EventHelper.Instance.Do(param.NotarizeAc));
        cancel = BindButton("GameButton_Cancel", () => RunOrClose(param.CancelAc));
        BindButton("GameButton_Close", closeUI);
    }

    protected override void initUI()
    {
        ShowWords(TextOf(param.TitleID), TextOf(param.InfoID));
        ShowButton(notarize, TextOf(param.NotarizeID));
        ShowButton(cancel, TextOf(param.CancelID), param.IsCancelEnable);
        notarize.Transform.LocalPosition = param.IsCancelEnable ? besideCancel : alone;
    }
}
