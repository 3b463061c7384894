using System.Globalization;

/// <summary>Shows the gems of one confirmed purchase. Those of the next one follow.</summary>
public class Window_GetDiamondScript : DialogWindow
{
    const float SecondsToNext = 2;

    const int Icons = 15;

    int gems;
    Text title = null!;
    Text amount = null!;
    Image icon = null!;

    protected override void bindingData()
    {
        title = Bind<Text>("Rect_Top/Text_Title");
        amount = Bind<Text>("Image_Bg/Text_Nums");
        icon = Bind<Image>("Image_Bg/Image_Icon");
        BindButton("Rect_Top/GameButton_Close", Leave);
        BindButton("GameButton_Claim", Collect).SetMusicIndex(1);
    }

    protected override void initUI()
    {
        title.SetI18N("putchase_completed_txt");
        icon.SetSprite(IconType.Token, "icon_resource_gem");
        gems = ShopModel.Instance.gemQueue.TryDequeue(out var next) ? next : 0;
        amount.Content = "x" + gems.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The gems fly to their counter, if it shows.</summary>
    void Collect()
    {
        if (ResourceHarvestManager.Instance.GetTarget(eHarvestTarget.MainGem) != null)
            ResourceHarvestManager.Instance.Play(eHarvestTarget.MainGem, gems, icon.Transform, default, Icons, null);
        Leave();
    }

    void Leave()
    {
        closeUI();
        if (ShopModel.Instance.gemQueue.Count == 0)
            MessageQueueManager.Instance.RemoveMessage(MessageQueueType.BuyGemSuccess);
        else
            EngineUtil.SetTimeOut(SecondsToNext, static () => WindowManager.ShowWindow(WindowType.Window_GetDiamond));
    }
}
