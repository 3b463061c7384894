/// <summary>
/// Asks before something is lost for good. It closes first, then the answer's action runs. All texts stand as they are given.
/// </summary>
public class Window_RedTwiceNotarizeScript : DialogWindow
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

    Text title = null!;
    Text info = null!;
    Text yesLabel = null!;
    Text noLabel = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        title = Bind<Text>("Text_Title");
        info = Bind<Text>("Image/Text_Info");
        BindButton("GameButton_Yes", onHandleClickYes);
        BindButton("GameButton_No", onHandleClickClose);
        BindButton("GameButton_Close", onHandleClickClose);
        yesLabel = Bind<Text>("GameButton_Yes/Text_Yes");
        noLabel = Bind<Text>("GameButton_No/Text_No");
    }

    protected override void initUI()
    {
        yesLabel.Content = param.YesID ?? "";
        noLabel.Content = param.NoID ?? "";
        title.Content = param.TitleID ?? "";
        info.Content = param.InfoID ?? "";
    }

    void onHandleClickYes() => CloseAndRun(param.YesAc);

    void onHandleClickClose() => CloseAndRun(param.NoAc);
}
