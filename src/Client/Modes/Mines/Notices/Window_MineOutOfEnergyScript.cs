/*
 * Shows a notice whose texts, icon and buttons all come from the Param given to Open. initUI
 * writes the texts and lets SetButtonState pick the buttons for the Type; a click goes through
 * Choose, which hides the window and runs the opener's action. The window itself decides nothing
 * about energy, so the ways on are entirely the opener's.
 */
using static MineTwiceNotarizeType;

/// <summary>Tells that a team of the mine war, or the tower's lamps, have no energy left. Its opener gives it words and ways on.</summary>
public class Window_MineOutOfEnergyScript : DialogWindow
{
    /// <summary>The texts show as they are. A button closes the window before its action runs.</summary>
    public struct Param
    {
        /// <summary>
        /// Decides which buttons show; the texts and actions of the hidden ones have no effect.
        /// </summary>
        public MineTwiceNotarizeType Type;
        public string? TitleText;
        public string? DescText;
        public string? LeftText;
        public Action? OnLeftClick;
        public string? MiddleText;
        public Action? OnMiddleClick;
        public string? RightText1;
        public Action? OnRightClick1;
        public string? RightText2;
        public Action? OnRightClick2;
        /// <summary>
        /// Only chooses the icon: BTEnergy gets the tower's, any other value that of the mine war.
        /// </summary>
        public EnergyType energyType;
    }

    GameButton GameButton_Left = null!;
    GameButton GameButton_Middle = null!;
    GameButton GameButton_Right1 = null!;
    GameButton GameButton_Right2 = null!;

    Param m_Param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_MineOutOfEnergy, param);

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", HideWindow);
        // The lambdas read m_Param at the click, not when they are bound, so they run the actions
        // of the current Param.
        GameButton_Left = BindButton("GameButton_Left", () => Choose(m_Param.OnLeftClick));
        GameButton_Middle = BindButton("GameButton_Middle", () => Choose(m_Param.OnMiddleClick));
        GameButton_Right1 = BindButton("GameButton_Right1", () => Choose(m_Param.OnRightClick1));
        GameButton_Right2 = BindButton("GameButton_Right2", () => Choose(m_Param.OnRightClick2));
    }

    protected override void initUI()
    {
        Bind<Image>("Rect_Middle/Image_Icon")
            .SetSprite(IconType.Token, m_Param.energyType == EnergyType.BTEnergy ? "icon_token_babel" : "icon_token_mine_war");
        // A text left null shows as empty, so an opener needs to fill only those of the buttons it
        // uses.
        Bind<Text>("Rect_Top/Text_Title").Content = m_Param.TitleText ?? "";
        Bind<Text>("Rect_Middle/Text_Desc").Content = m_Param.DescText ?? "";
        Bind<Text>("GameButton_Left/Text").Content = m_Param.LeftText ?? "";
        Bind<Text>("GameButton_Middle/Text").Content = m_Param.MiddleText ?? "";
        Bind<Text>("GameButton_Right1/Text").Content = m_Param.RightText1 ?? "";
        Bind<Text>("GameButton_Right2/Text").Content = m_Param.RightText2 ?? "";
        SetButtonState(m_Param.Type);
    }

    void SetButtonState(MineTwiceNotarizeType type)
    {
        // None leaves the buttons as they stand.
        if (type == None)
            return;
        // One shows the middle button alone, Two the left with Right1, Three the left with Right2.
        // Right1 and Right2 never show together, so an opener must fill the right-hand text and
        // action that belong to its Type.
        GameButton_Left.SceneObject.SetActive(type != One);
        GameButton_Middle.SceneObject.SetActive(type == One);
        GameButton_Right1.SceneObject.SetActive(type == Two);
        GameButton_Right2.SceneObject.SetActive(type == Three);
    }

    void Choose(Action? action)
    {
        // An action may open another window, or this one again; hiding afterwards could close what
        // it has just opened. Without an action the button merely closes.
        HideWindow();
        action?.Invoke();
    }

    void HideWindow() => WindowMemoryManager.HideWindow(Id);
}
