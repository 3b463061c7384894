/// <summary>Offers to end the wait for a box mission for gems.</summary>
public class MissionBoxTipsScript : TipView
{
    public Text Text_Name = null!;
    public Text Text_Diamond = null!;
    public GameButton GameButton_Skip = null!;

    Action? CallBack;
    int diamond;

    protected override void OnCreate() => GameButton_Skip.onEnableClick.Add(OnClickSkip);

    public void InitCommonTipUI(string title, Vector2 position, Action? callBack, int diamond)
    {
        PopUp();
        Text_Name.Content = title;
        CallBack = callBack;
        this.diamond = diamond;
        Prices.Show(Text_Diamond, diamond);
        Place(position);
    }

    void OnClickSkip()
    {
        TipManager.HideMissonBosTip();
        if (Prices.CanPay(diamond))
            WindowManager.ShowWindow(
                WindowType.Window_TwiceTokenConfirm,
                new Window_TwiceTokenConfirmScript.Param { Action_Confirm = CallBack, NeedGemNum = diamond }
            );
        else
            Prices.TellTooFewGems();
    }
}
