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
public class Window_AllianceTwiceNotarizeScript : QuestionWindow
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

    GameButton notarize = null!;
    GameButton cancel = null!;
    GameButton blue = null!;
    GameButton ok = null!;

    Param param => DataAs<Param>();

    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        notarize = BindButton("GameButton_Notarize", () => CloseAndRun(param.NotarizeAc));
        blue = BindButton("GameButton_Blue", () => CloseAndRun(param.BlueAc));
        cancel = BindButton("GameButton_Cancel", () => RunOrClose(param.CancelAc));
        ok = BindButton("GameButton_OK", () => RunOrClose(param.OK));
        BindButton("GameButton_Close", closeUI);
    }

    protected override void initUI()
    {
        var type = param.OpenType;
        ShowWords(param.TitleID, param.InfoID);
        ShowButton(notarize, TextOf(param.NotarizeID), type == OpenAllianceTwiceNotarizeType.TwoButton);
        ShowButton(blue, TextOf(param.BlueID), type == OpenAllianceTwiceNotarizeType.TwoButton_Blue);
        ShowButton(cancel, TextOf(param.CancelID), type != OpenAllianceTwiceNotarizeType.OneOK);
        ShowButton(ok, TextOf(param.OKID), type == OpenAllianceTwiceNotarizeType.OneOK);
    }
}
