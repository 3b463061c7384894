/// <summary>Tells the player that a feature isn't open yet, and can lead to what opens it.</summary>
public class Window_FunctionOpenTip : DialogWindow
{
    public struct Param
    {
        /// <summary>Keys of the texts, or the texts themselves.</summary>
        public string? TitleID;
        public string? InfoID;
        public string? BtnID;

        public IconType IconType;
        public string? Icon;

        /// <summary>Runs after the window has closed.</summary>
        public Action? action;
    }

    Text Text_Title = null!;
    Text Text_Info = null!;
    Text buttonText = null!;
    Image typeIcon = null!;
    Param param;
    Action? action;

    protected override void bindingData()
    {
        Text_Title = Bind<Text>("Text_Title");
        Text_Info = Bind<Text>("Image/Text_Info");
        buttonText = Bind<Text>("GameButton_Confirm/Text");
        typeIcon = Bind<Image>("Icon");
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Confirm", onHandleClickGo);
    }

    protected override void TakeData(object? data)
    {
        param = data as Param? ?? default;
        action = param.action;
    }

    protected override void initUI()
    {
        Text_Title.SetI18N(param.TitleID);
        Text_Info.SetI18N(param.InfoID);
        buttonText.SetI18N(string.IsNullOrEmpty(param.BtnID) ? "UI_Window_HeroLevelUpResult_04" : param.BtnID);
        typeIcon.SetSprite(param.IconType, param.Icon ?? "");
    }

    void onHandleClickGo()
    {
        var go = action;
        action = null;
        CloseAndRun(go);
    }
}
