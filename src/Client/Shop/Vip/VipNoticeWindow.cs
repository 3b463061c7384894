/// <summary>A pop-up about the end of the player's VIP card, which leads to a new one.</summary>
public abstract class VipNoticeWindow : DialogWindow
{
    protected override void bindingData()
    {
        BindButton("GameButton_Ok", Window_BuyVipScript.OpenInShop);
        BindButton("GameButton_Close", closeUI);
    }

    protected override void OnClose()
    {
        base.OnClose();
        MessageQueueManager.Instance.CheckMessageQueue(Id);
    }
}

/// <summary>The card has run out.</summary>
public class Window_VipPast : VipNoticeWindow;

/// <summary>The card runs out soon.</summary>
public class Window_VipRenew : VipNoticeWindow;
