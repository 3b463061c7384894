/// <summary>A portrait, a frame or a pin on sale.</summary>
public class BuyHeadItemScript : Component
{
    // The template sets these.
    public Text Text_Title = null!;
    public Text Text_Name = null!;
    public Text Text_Type = null!;
    public Text Text_Price = null!;
    public Text Text_Owned = null!;
    public Image Image_HeadBg1 = null!;
    public Image Image_HeadBg2 = null!;
    public Image Image_HeadIcon = null!;
    public Image Image_Pin = null!;
    public GameButton GameButton_Look = null!;
    public GameButton GameButton_Buy = null!;
    public Transform Rect_BuyRoot = null!;

    /// <summary>
    /// Kept for the two click handlers, so SetData must run before either button is used.
    /// </summary>
    DAvatarGiftInfo m_DAvatarGiftInfo = null!;

    public void SetData(DAvatarGiftInfo offer)
    {
        m_DAvatarGiftInfo = offer;
        // The featured offer's title has no number. The others count from their location less one,
        // so location 2 is titled with 1.
        if (offer.stall == GiftModel.FeaturedStall)
            Text_Title.SetI18N("avater_shop_title_001");
        else
            Text_Title.SetI18N("avater_shop_title_002", offer.location - 1);
        ShowPart(ConfHeadPhoto.Get(offer.goodsSn));

        // Two numbers are in play: goodsSn names the portrait, frame or pin and decides ownership,
        // while the offer's own sn is what Buy sends to the server.
        var isOwned = PlayerAvatarModel.Instance.IsAcatarOwned(offer.goodsSn);
        GameButton_Buy.SetButtonEnable(!isOwned);
        Rect_BuyRoot.SceneObject.SetActive(!isOwned);
        Text_Owned.SceneObject.SetActive(isOwned);
        Prices.Show(Text_Price, offer.price);
    }

    protected override void OnCreate()
    {
        GameButton_Look.onEnableClick.Add(OnLookClick);
        GameButton_Buy.onEnableClick.Add(OnBuyClick);
    }

    void ShowPart(ConfHeadPhoto? row)
    {
        // A missing row makes kind null, which matches none of the tests below, so all four
        // pictures are hidden before the method returns.
        var kind = (AvatarKind?)row?.type;
        // This picture serves both backgrounds and portraits, while a pin is shown without it.
        Image_HeadBg1.SceneObject.SetActive(kind is AvatarKind.Background or AvatarKind.Portrait);
        Image_HeadBg2.SceneObject.SetActive(kind == AvatarKind.Background);
        Image_HeadIcon.SceneObject.SetActive(kind == AvatarKind.Portrait);
        Image_Pin.SceneObject.SetActive(kind == AvatarKind.Pin);
        if (row == null)
            return;
        Text_Name.SetI18N(row.name);
        switch (kind)
        {
            case AvatarKind.Background:
                Image_HeadBg2.SetSprite(IconType.HeadBgIcon, row.image);
                Text_Type.SetI18N("avater_type_background_001");
                break;
            case AvatarKind.Portrait:
                Image_HeadIcon.SetSprite(IconType.HeroPhoto, row.image);
                Text_Type.SetI18N("avater_type_avatar_001");
                break;
            case AvatarKind.Pin:
                Image_Pin.SetSprite(IconType.HeadPinIcon, "UI_expression_0");
                // Must follow the general sprite above, which would otherwise replace the row's
                // own picture.
                Image_Pin.SetSprite(IconType.HeadPinIcon, row.image);
                Text_Type.SetI18N("avater_type_pin_001");
                break;
        }
    }

    void OnLookClick() => TipManager.HeadItemTips(m_DAvatarGiftInfo.goodsSn, GameButton_Look.Beside(Vector2.Zero));

    /// <summary>The question takes the place of the avatar shop, so each of its answers leads back there.</summary>
    void OnBuyClick()
    {
        // The callback holds the offer as it was at the tap. Reading the field later could buy
        // another one, if SetData had given this cell a new offer while the question was open.
        var offer = m_DAvatarGiftInfo;
        // Only the first callback buys. The other two just return to the avatar shop, and Buy
        // returns there itself.
        Prices.AskGems(offer.price, () => Buy(offer), ComeBack, ComeBack);
    }

    static void Buy(DAvatarGiftInfo offer)
    {
        // The windows are switched before the request is sent, so the player is back in the avatar
        // shop without waiting for the server.
        ComeBack();
        Orvex.Net.Net.Send(new CSBuyAvatarGift { sn = offer.sn }, true);
    }

    /// <summary>
    /// Hides the question first and then shows the avatar shop, whose place it had taken. It is
    /// static, as is Buy, so neither depends on this cell still showing the same offer.
    /// </summary>
    static void ComeBack()
    {
        WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
        WindowManager.ShowWindow(WindowType.Window_BuyHead);
    }
}
