/// <summary>A pop-up about the end of the player's VIP card, which leads to a new one.</summary>
public abstract class VipNoticeWindow : DialogWindow
{
    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        BindButton("GameButton_Ok", Window_BuyVipScript.OpenInShop);
        BindButton("GameButton_Close", closeUI);
    }

    protected override void initUI() => Bind<FigureStand>("Sky/Rect_Model").Show("plane_ui_1");
}

/// <summary>The card has run out.</summary>
public class Window_VipPast : VipNoticeWindow;

/// <summary>The card is about to run out, or has.</summary>
public class Window_VipRenew : VipNoticeWindow;
