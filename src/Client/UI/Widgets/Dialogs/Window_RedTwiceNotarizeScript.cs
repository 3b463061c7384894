/// <summary>Asks before something is lost for good. It closes first, then the answer's action runs. All texts stand as they are given.</summary>
public class Window_RedTwiceNotarizeScript : DialogWindow
{
    public struct Param
    {
        public string? TitleID, InfoID;
        public Action? YesAc, NoAc;
        public string? YesID, NoID;
    }

    Param param;
    Text title = null!, info = null!, yesLabel = null!, noLabel = null!;

    protected override void bindingData()
    {
        (title, info) = (Bind<Text>("Text_Title"), Bind<Text>("Image/Text_Info"));
        BindButton("GameButton_Yes", onHandleClickYes);
        BindButton("GameButton_No", onHandleClickClose);
        BindButton("GameButton_Close", onHandleClickClose);
        (yesLabel, noLabel) = (Bind<Text>("GameButton_Yes/Text_Yes"), Bind<Text>("GameButton_No/Text_No"));
    }

    protected override void TakeData(object? data) => param = data is Param given ? given : default;

    protected override void initUI()
    {
        (yesLabel.Content, noLabel.Content) = (param.YesID ?? "", param.NoID ?? "");
        (title.Content, info.Content) = (param.TitleID ?? "", param.InfoID ?? "");
    }

    void onHandleClickYes() => CloseAndRun(param.YesAc);

    void onHandleClickClose() => CloseAndRun(param.NoAc);
}
