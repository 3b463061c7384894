/// <summary>The thanks for a first payment: it leads to the shop before, and hands the gift over afterwards.</summary>
public class Window_FirstPayGift : GiftWindow
{
    const float HeroScale = 1.3f;
    const float ButtonBesideTime = 180;

    SceneObject timeObj = null!;
    Toggle checkToggle = null!;

    /// <summary>
    /// Asked afresh at each use, so the texts, the button and the setting's key switch to the
    /// earned gift at the next update after the payment.
    /// </summary>
    static bool HasPaid => GiftModel.Instance.alreadyFirstPay;

    /// <summary>The setting that lets the window pop up. Who has had enough of the offer still hears of the gift.</summary>
    static string ShowKey => HasPaid ? GlobalConstants.SHOW_FIRST_PAY_GET_REWARD : GlobalConstants.SHOW_FIRST_PAY;

    protected override MessageQueueType? GetMessageQueueType() => MessageQueueType.FirstPayGift;

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Image3/Time/Item/Text");
        timeObj = Bind<SceneObject>("Image3/Time");
        checkToggle = Bind<Toggle>("Image3/Spam");
        // A tick means no more pop-ups and stores 0; clearing it stores 1. The key is chosen at
        // the moment of the change, so a tick made before the payment doesn't silence the reminder
        // to fetch the gift.
        checkToggle.OnValueChanged.Add(static isOn => SettingsStore.SetInt(ShowKey, isOn ? 0 : 1));
        BindButton("Image3/GameButton_Close", HideWindow);
        BindButton("Image3/GameButton_Confirm", OnOneButtonClick);
    }

    /// <summary>
    /// The offer is found by its kind, so the window needs no data to open.
    /// </summary>
    protected override GiftOffer? UpdateData() => GiftOffer.Of(GiftModel.Instance.GetGift(GiftType.FirstPay));

    protected override void UpdateView(GiftOffer offer)
    {
        var row = offer.confSell;
        // Without a known hero the whole of ShowHero is skipped, and title, picture and model stay
        // as the template has them.
        if (ConfHero.Get(row.bgHumanId) is { } hero)
            ShowHero(hero, row);
        Bind<Text>("Image3/desc").SetI18N(row.name);
        ShopFeatureGiftBonusItemScript.Fill(Bind<Transform>("Image3/Drop_List"), row);
        Bind<Text>("Image3/GameButton_Confirm/Text").SetI18N(HasPaid ? "reward_box_btn_001" : "insufficient_gems_panel_btn_001");
        // A setting that was never stored counts as 1, so the box starts without a tick.
        checkToggle.SetQuietly(SettingsStore.GetInt(ShowKey, 1) != 1);
    }

    /// <summary>A gift that has been earned doesn't run out.</summary>
    protected override void SetEndTime()
    {
        timeObj.SetActive(!HasPaid);
        var button = Bind<Transform>("Image3/GameButton_Confirm");
        // With the clock hidden the button moves to the middle; otherwise it stands 180 to the
        // right to leave room for it.
        button.AnchoredPosition = button.AnchoredPosition with { X = HasPaid ? 0 : ButtonBesideTime };
        // The countdown is skipped only for a paid gift that is there to be fetched. With no
        // giftInfo the base still runs, even after the payment.
        if (!HasPaid || giftInfo == null)
            base.SetEndTime();
    }

    void ShowHero(ConfHero hero, ConfSell row)
    {
        Bind<Text>("Image3/title").SetI18N(hero.name);
        // A hero whose relation has no row keeps the template's title colour.
        if (ConfRelation.Get(hero.relation) is { } element)
            Bind<Image>("Image3/title_bg/bg").Tint(element.cardTextDeep);
        Bind<AwardItemScript1>("Image3/Hero").SetData(new(BonusType.Hero, hero.sn, 1, 0, HeroScale, DropAwards.Layout));
        Bind<Transform>("Image3/Model").SetModel(row);
    }

    void OnOneButtonClick()
    {
        // Before the payment the button leads to the shop and doesn't close this window itself.
        // Afterwards it claims the gift, and with no giftInfo it does nothing.
        if (!HasPaid)
            Window_ShopScript.Open(OpenShopType.FirstPay);
        else if (giftInfo != null)
        {
            Orvex.Net.Net.Send(new CSObtainFirstPayGift { sn = giftInfo.confSell.sn }, false);
            // Closes as soon as the request is sent, without waiting here for an answer.
            closeUI();
        }
    }
}
