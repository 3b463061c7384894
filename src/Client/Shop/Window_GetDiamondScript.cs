/*
 * Works through the purchases in ShopModel's gemQueue one at a time. Open shows the window only
 * while something is queued, initUI moves the next amount into gemNum, and the claim button starts
 * a flight of icons whose end closes the window. OnClose then either schedules Open again or
 * removes the BuyGemSuccess message and lets the message queue go on. UnclaimedGems sums the queue
 * and gemNum, so an amount counts as unclaimed until OnClose sets it to zero.
 */
using System.Globalization;

/// <summary>Shows the gems of one confirmed purchase and lets them fly to their counter. Those of the next one follow.</summary>
public class Window_GetDiamondScript : DialogWindow
{
    const float SecondsToNext = 2;
    const int Icons = 15;
    const string Gem = "icon_resource_gem";

    int gemNum;
    bool isClaimed;
    Text title = null!;
    Text amount = null!;
    Image icon = null!;

    /// <summary>The player owns them already, but the shop counts them only as they land.</summary>
    public static int UnclaimedGems =>
        ShopModel.Instance.gemQueue.Sum()
        + ((WindowManager.GetWindow(WindowType.Window_GetDiamond) as Window_GetDiamondScript)?.gemNum ?? 0);

    static Window_ShopScript? Shop =>
        WindowManager.GetWindow(WindowType.Window_Shop) is Window_ShopScript { IsOpen: true } shop ? shop : null;

    /// <summary>Shows the next receipt, if there is one and none is on show.</summary>
    public static void Open()
    {
        if (ShopModel.Instance.gemQueue.Count == 0)
            MessageQueueManager.Instance.RemoveMessage(MessageQueueType.BuyGemSuccess);
        else if (!WindowManager.IsOpen(WindowType.Window_GetDiamond))
            WindowManager.ShowWindow(WindowType.Window_GetDiamond);
    }

    protected override void bindingData()
    {
        title = Bind<Text>("Rect_Top/Text_Title");
        amount = Bind<Text>("Image_Bg/Text_Nums");
        icon = Bind<Image>("Image_Bg/Image_Icon");
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("GameButton_Claim", OnClickClamEvent).SetMusicIndex(1);
    }

    protected override void initUI()
    {
        title.SetI18N("putchase_completed_txt");
        icon.SetSprite(IconType.Token, Gem);
        // The amount only changes places, from the queue to gemNum, so UnclaimedGems stays the
        // same. With an empty queue gemNum becomes 0.
        ShopModel.Instance.gemQueue.TryDequeue(out gemNum);
        amount.Content = "x" + gemNum.ToString(CultureInfo.InvariantCulture);
        isClaimed = false;
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Zeroed before the shop refreshes, so that UnclaimedGems has dropped this purchase by
        // then: with 500 here and 300 queued it falls from 800 to 300.
        gemNum = 0;
        ResourceHarvestManager.Instance.Clear();
        Shop?.RefreshUi();
        ShowNextGemWindow();
    }

    void OnClickClamEvent()
    {
        // A second tap during the flight would start another one, with its own callbacks.
        if (isClaimed)
            return;
        isClaimed = true;
        var shop = Shop;
        // Without an open shop the icons fly to MainGemPos, and the callback that updates the
        // shop's counter does nothing.
        var counter = shop?.GetDiamondPos() ?? GlobalConstants.MainGemPos;
        ResourceHarvestManager.Instance.Play(
            icon.Transform.Position,
            counter,
            IconType.Token,
            Gem,
            Icons,
            () => shop?.UpdateTokenText(Icons, gemNum),
            closeUI
        );
    }

    void ShowNextGemWindow()
    {
        if (ShopModel.Instance.gemQueue.Count > 0)
        {
            // The BuyGemSuccess message stays in place while purchases wait. Open checks queue and
            // window again, as both may have changed during the two seconds.
            EngineUtil.SetTimeOut(SecondsToNext, Open);
            return;
        }
        MessageQueueManager.Instance.RemoveMessage(MessageQueueType.BuyGemSuccess);
        MessageQueueManager.Instance.CheckMessageQueue(Id);
    }
}
