/// <summary>A question whose buttons each bring their own words. It has closed when an action runs, so that can open it again.</summary>
public class Window_AllianceTwiceNotarize1Script : DialogWindow
{
    /// <summary>All texts as they are shown.</summary>
    public struct Param
    {
        public TwiceNotarizeType Type;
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
    }

    GameButton left = null!;
    GameButton middle = null!;
    GameButton right1 = null!;
    GameButton right2 = null!;

    /// <summary>
    /// Read anew at each use. The buttons are bound once, but their handlers thus take the action
    /// from the data at the time of the click.
    /// </summary>
    Param param => DataAs<Param>();

    /// <summary>
    /// Going back and the close button count as no answer: the window closes and no action runs.
    /// </summary>
    public override void OnBack() => Answer(null);

    protected override void bindingData()
    {
        left = BindButton("GameButton_Left", () => Answer(param.OnLeftClick));
        middle = BindButton("GameButton_Middle", () => Answer(param.OnMiddleClick));
        right1 = BindButton("GameButton_Right1", () => Answer(param.OnRightClick1));
        right2 = BindButton("GameButton_Right2", () => Answer(param.OnRightClick2));
        BindButton("GameButton_Close", OnBack);
    }

    /// <summary>
    /// The two right buttons stand in for each other and never show together, so even Three gives
    /// two buttons beside the close button. None leaves the close button alone.
    /// </summary>
    protected override void initUI()
    {
        Bind<Text>("Text_Title").Content = param.TitleText ?? "";
        Bind<Text>("Text_Desc").Content = param.DescText ?? "";
        Show(left, param.LeftText, param.Type is TwiceNotarizeType.Two or TwiceNotarizeType.Three);
        Show(middle, param.MiddleText, param.Type is TwiceNotarizeType.One);
        Show(right1, param.RightText1, param.Type is TwiceNotarizeType.Two);
        Show(right2, param.RightText2, param.Type is TwiceNotarizeType.Three);
    }

    /// <summary>
    /// The words are set on hidden buttons too, and missing ones become empty, so none remain from
    /// an earlier question.
    /// </summary>
    static void Show(GameButton button, string? words, bool isShown)
    {
        button.SceneObject.SetActive(isShown);
        button.Transform.Bind<Text>("Text").Content = words ?? "";
    }

    /// <summary>
    /// The action was already taken from the data when this is called, so hiding the window can't
    /// change which one runs. Hiding after it would close a question that the action has just
    /// opened under the same id.
    /// </summary>
    void Answer(Action? action)
    {
        WindowMemoryManager.HideWindow(Id);
        action?.Invoke();
    }
}
