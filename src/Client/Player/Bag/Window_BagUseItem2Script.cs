/// <summary>Asks whether an item is to be used although the store can't take all of it. It closes before a button's action runs.</summary>
public class Window_BagUseItem2Script : DialogWindow
{
    /// <summary>The texts as they are shown.</summary>
    public struct Param
    {
        public Action? CloseAc;
        public string? Title;
        public string? Info;
        public string? Cancel;
        public Action? CancelAc;
        public string? Notarize;
        public Action? NotarizeAc;
    }

    // An answer may ask the next question, which must stay.
    public override bool IsAutoClose => false;

    protected override int? BlockerOrder => 24;

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BagUseItem2, param);

    public override void OnBack() => CloseAndRun(param.CloseAc);

    protected override void bindingData()
    {
        BindButton("GameButton_Close", OnBack);
        BindButton("GameButton_Cancel", () => CloseAndRun(param.CancelAc));
        BindButton("GameButton_Notarize", () => CloseAndRun(param.NotarizeAc));
    }

    protected override void initUI()
    {
        Bind<Text>("Text_Title").Content = param.Title ?? "";
        Bind<Text>("Image/Text_Info").Content = param.Info ?? "";
        Bind<Text>("GameButton_Cancel/Text_Cancel").Content = param.Cancel ?? "";
        Bind<Text>("GameButton_Notarize/Text_Notarize").Content = param.Notarize ?? "";
    }
}
