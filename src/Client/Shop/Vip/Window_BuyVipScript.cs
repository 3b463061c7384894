/// <summary>The VIP cards side by side, and how long the player's own still lasts.</summary>
public class Window_BuyVipScript : DialogWindow
{
    const int Opened = 50500;
    const int LevelForInviting = 10;

    GameButton help = null!;
    Text state = null!;

    static bool IsInvitingClosed => ApplicationModel.Instance.GetSwitch(SwitchConstants.INVITE_FUNCTION_CLOSE) == "1";

    public static void Open() => WindowManager.ShowWindow(WindowType.Window_BuyVip);

    /// <summary>Opens it over the shop's page that leads to it.</summary>
    public static void OpenInShop()
    {
        Window_ShopScript.Open(OpenShopType.Gems);
        Open();
    }

    /// <summary>Thanks for a card. The window itself has made way for the store's by then.</summary>
    /// <param name="wasVip">The card makes a running one longer.</param>
    public static void TellBought(bool wasVip)
    {
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Collect);
        Dialogs.Tell("vip_function_tips_title_001", TextOf(wasVip ? "buy_vip_success_desc_txt_2" : "buy_vip_success_desc_txt"));
    }

    protected override void bindingData()
    {
        state = Bind<Text>("Title/State/Text");
        help = BindButton("Title/GameButton_Help", OnHelpClick);
        BindButton("Title/GameButton_Close", closeUI);
        BindButton("Image", closeUI);
        BindButton("invite_rect/GameButton_Ok", OnGoInvite);
        AssetManager
            .Instance.LoadOneAssetItem<SceneObject>("effect_vip_title_star_1", AssetType.ParticleForUI)
            ?.Copy(Bind<Transform>("Title/Image/EffectParent"));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Every(Countdown.Step, SetVipTime);
        DataCollectionManager.Instance.EnterPayDataCollection(Opened, "", "");
    }

    protected override void initUI()
    {
        ShopRow.Fill<ShopBuyVipItemScript, ConfVIP>(Bind<Transform>("Content"), ConfVIP.array, static (cell, card) => cell.SetData(card));
        // Inviting leads away from the shop, and who came for gems after a lost battle would not find back to it.
        Bind<SceneObject>("invite_rect")
            .SetActive(PlayerModel.Instance.Level >= LevelForInviting && !IsInvitingClosed && !BattleManager.Instance.IsInBattle);
        SetVipTime();
    }

    void SetVipTime() =>
        state.Content = PlayerModel.Instance.IsVip
            ? $"<color=#ADFF31>{TextOf("vip_shop_active_time_txt")}</color>  <color=#F9951B>{Countdown.Text(ShopModel.Instance.GetVipRemainTime())}</color>"
            : $"<color=#F9951B>{TextOf("vip_shop_inactive_time_txt")}</color>";

    void OnHelpClick() =>
        TipManager.ShowCommonTip(
            TextOf("vip_function_tips_title_001"),
            TextOf("vip_function_tips_desc_001", ShopModel.Instance.VipMaxDays),
            help.Beside(new(0, -1.8f))
        );

    void OnGoInvite()
    {
        if (IsInvitingClosed)
            return;
        WindowManager.ShowWindow(WindowType.Window_Email, new Window_EmailScript.Param { type = Window_EmailScript.InvitationsPage });
        closeUI();
    }
}
