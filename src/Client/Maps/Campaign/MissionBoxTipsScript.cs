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
        // Kept for the tap, so that the gems asked for are the same number as the price on show.
        this.diamond = diamond;
        Prices.Show(Text_Diamond, diamond);
        Place(position);
    }

    void OnClickSkip()
    {
        // The tip goes away on every tap. Without a callback nothing else happens; otherwise
        // AskGems takes over with the price and the callback.
        TipManager.HideMissonBosTip();
        if (CallBack is { } skip)
            Prices.AskGems(diamond, skip);
    }
}
