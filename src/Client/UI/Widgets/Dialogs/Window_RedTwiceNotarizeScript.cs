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

    // An answer may ask the next question, which must stay.
    public override bool IsAutoClose => false;

    Param param => DataAs<Param>();

    protected override bool MakesWayForPopUps => true;

    public override void OnBack() => CloseAndRun(param.NoAc);

    protected override void bindingData()
    {
        yes = BindButton("GameButton_Yes", () => CloseAndRun(param.YesAc));
        no = BindButton("GameButton_No", OnBack);
        BindButton("GameButton_Close", OnBack);
    }

    protected override void initUI()
    {
        ShowWords(param.TitleID, param.InfoID);
        ShowButton(yes, param.YesID);
        ShowButton(no, param.NoID);
    }
}
