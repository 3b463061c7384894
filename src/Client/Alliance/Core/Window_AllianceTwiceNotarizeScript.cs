/// <summary>Which buttons an alliance's question shows.</summary>
public enum OpenAllianceTwiceNotarizeType
{
    TwoButton = 0,
    TwoButton_Blue = 1,
    OneOK = 2,
}

/// <summary>
/// An alliance's question or notice. The confirm and the blue button close it; cancel and OK do so only without an action.
/// </summary>
public class Window_AllianceTwiceNotarizeScript : DialogWindow
{
    public struct Param
    {
        /// <summary>Title and body as they are shown.</summary>
        public string? TitleID;
        public string? InfoID;
        public Action? NotarizeAc;
        public Action? CancelAc;
        public Action? BlueAc;
        public Action? OK;

        /// <summary>Keys of the buttons' labels.</summary>
        [TextKey]
        public string? NotarizeID;

        [TextKey]
        public string? CancelID;

        [TextKey]
        public string? OKID;

        [TextKey]
        public string? BlueID;
        public OpenAllianceTwiceNotarizeType OpenType;
    }

    Text title = null!;
    Text info = null!;
    Text notarizeLabel = null!;
    Text cancelLabel = null!;
    Text blueLabel = null!;
    Text okLabel = null!;
    GameButton notarize = null!;
    GameButton cancel = null!;
    GameButton blue = null!;
    GameButton ok = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        title = Bind<Text>("Text_Title");
        info = Bind<Text>("Image/Text_Info");
        notarize = BindButton("GameButton_Notarize", () => CloseAndRun(param.NotarizeAc));
        blue = BindButton("GameButton_Blue", () => CloseAndRun(param.BlueAc));
        cancel = BindButton("GameButton_Cancel", () => RunOrClose(param.CancelAc));
        ok = BindButton("GameButton_OK", () => RunOrClose(param.OK));
        BindButton("GameButton_Close", closeUI);
        notarizeLabel = Bind<Text>("GameButton_Notarize/Text_Notarize");
        blueLabel = Bind<Text>("GameButton_Blue/Text_Blue");
        cancelLabel = Bind<Text>("GameButton_Cancel/Text_Cancel");
        okLabel = Bind<Text>("GameButton_OK/Text_OK");
    }

    protected override void initUI()
    {
        var type = param.OpenType;
        notarize.SceneObject.SetActive(type == OpenAllianceTwiceNotarizeType.TwoButton);
        blue.SceneObject.SetActive(type == OpenAllianceTwiceNotarizeType.TwoButton_Blue);
        cancel.SceneObject.SetActive(type != OpenAllianceTwiceNotarizeType.OneOK);
        ok.SceneObject.SetActive(type == OpenAllianceTwiceNotarizeType.OneOK);
        notarizeLabel.SetI18N(param.NotarizeID);
        blueLabel.SetI18N(param.BlueID);
        cancelLabel.SetI18N(param.CancelID);
        okLabel.SetI18N(param.OKID);
        title.Content = param.TitleID ?? "";
        info.Content = param.InfoID ?? "";
    }
}
