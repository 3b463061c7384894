/// <summary>Hands over the points of tasks that ran out before they were claimed.</summary>
public class Window_BattlePassTwiceNotarizeScript : DialogWindow
{
    /// <summary>
    /// OnNotarize may be null, which leaves the confirming button with nothing to run besides
    /// closing.
    /// </summary>
    public readonly record struct Param(string TitleText, string DecsText, int Exp, Action? OnNotarize);

    /// <summary>
    /// Reads back what Open gave ShowWindow, so the window has to be shown with a Param as its
    /// data.
    /// </summary>
    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BattlePassTwiceNotarize, param);

    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        // OnNotarize is looked up at the press, not at binding.
        BindButton("GameButton_Notarize", () => CloseAndRun(param.OnNotarize));
    }

    protected override void initUI()
    {
        Bind<Text>("Text_Title").Content = param.TitleText;
        Bind<Text>("Image_Bg2/Text_Info").Content = param.DecsText;
        Bind<Text>("Image_Bg2/Text_Num").Content = $"+{param.Exp}";
    }
}
