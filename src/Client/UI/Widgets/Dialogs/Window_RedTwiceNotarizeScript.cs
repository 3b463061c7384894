/// <summary>
/// Asks before something is lost for good. It closes first, then the answer's action runs. All texts stand as they are given.
/// </summary>
public class Window_RedTwiceNotarizeScript : QuestionWindow
{
    public struct Param
    {
        public string? TitleID;
        public string? InfoID;
        public Action? YesAc;
        public Action? NoAc;
        public string? YesID;
        public string? NoID;
    }

    GameButton yes = null!;
    GameButton no = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        yes = BindButton("GameButton_Yes", () => CloseAndRun(param.YesAc));
        no = BindButton("GameButton_No", () => CloseAndRun(param.NoAc));
        BindButton("GameButton_Close", () => CloseAndRun(param.NoAc));
    }

    protected override void initUI()
    {
        ShowWords(param.TitleID, param.InfoID);
        ShowButton(yes, param.YesID);
        ShowButton(no, param.NoID);
    }
}
