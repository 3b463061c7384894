/// <summary>Advertises a new gift bag on the main screen, until the player has been to the shop.</summary>
public class GiftBagButton : Follower
{
    // The template sets these.
    public Transform Rect_Content = null!;
    public GameButton GameButton_Item = null!;
    public Text Text_Name = null!;
    public Text Text_Time = null!;
    public Image Image_ItemIcon = null!;
    public Transform[] Rect_Stars = [];
    public FigureStand Rect_ItemModel = null!;

    /// <summary>
    /// Disposed only in OnDestroy, so these events are heard for the component's whole life, unlike
    /// the tick, which belongs to the subscriptions given to Follow.
    /// </summary>
    readonly Subscriptions events = new();
    DiamondGiftBagInfo? m_DiamondGiftBagInfo;

    public void SetData()
    {
        // A pushed bag without its ConfGiftDrop counts as no bag, which hides the content and ends
        // the method below.
        m_DiamondGiftBagInfo = ShopGiftModel.Instance.PushDiamondGiftBagInfo is { ConfGiftDrop: not null } pushed ? pushed : null;
        Rect_Content.SceneObject.SetActive(m_DiamondGiftBagInfo != null);
        if (m_DiamondGiftBagInfo is not { } bag)
            return;
        ShopPictures.ShowBag(bag, Image_ItemIcon, Rect_ItemModel, Rect_Stars);
        ShowName();
        SetEndTime();
    }

    protected override void OnCreate()
    {
        GameButton_Item.onEnableClick.Add(OnItemClick);
        events.Add(ApplicationCMD.SHOP_GIFTBAG_SHOW_BUTTON, _ => SetData());
        events.Add(ApplicationCMD.SHOP_GIFTBAG_CLOSE, _ => Rect_Content.SceneObject.SetActive(false));
        events.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, ShowName);
    }

    protected override void Follow(Subscriptions whileShown)
    {
        // Reads the pushed bag afresh when following starts, before the tick needs it for the time
        // left.
        SetData();
        whileShown.Every(Countdown.Step, SetEndTime);
    }

    protected override void OnDestroy() => events.Dispose();

    void ShowName()
    {
        // A language change can arrive while there is no bag, or the bag may have no row, and then
        // the name is left alone.
        if (m_DiamondGiftBagInfo?.ConfGiftBag is { } row)
            Text_Name.SetI18N(row.name);
    }

    void SetEndTime()
    {
        // The pattern fails both for a missing bag and for one with no seconds left, so the tick
        // hides the advertisement once the time is up.
        if (m_DiamondGiftBagInfo is { SecondsLeft: > 0 } bag)
            Text_Time.Content = Countdown.Text(bag.SecondsLeft);
        else
            Rect_Content.SceneObject.SetActive(false);
    }

    static void OnItemClick()
    {
        // Cleared before the shop opens, so the next SetData finds no bag and keeps the
        // advertisement hidden.
        ShopGiftModel.Instance.PushDiamondGiftBagInfo = null;
        Window_ShopScript.Open(OpenShopType.Featured);
    }
}
