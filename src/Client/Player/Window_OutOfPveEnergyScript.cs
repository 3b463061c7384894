/// <summary>The ways on when a fight costs more energy than the player has: an item, the shop, or a video.</summary>
public class Window_OutOfPveEnergyScript : AdvertWindow
{
    public struct Param
    {
        /// <summary>The energy that is short.</summary>
        public EnergyType energyType;

        /// <summary>Comes back after the shop, with <see cref="Data"/>.</summary>
        public int goBackWindow;
        /// <summary>
        /// Not looked at here, only passed on to goBackWindow, so it has to be what that window
        /// expects.
        /// </summary>
        public object? Data;
    }

    /// <summary>
    /// How far from the middle the way on stands when the video button is beside it.
    /// </summary>
    const float ButtonX = 203;

    GameButton GameButton_Buy = null!;
    GameButton GameButton_Use = null!;
    GameButton GameButton_Watch = null!;
    Image icon = null!;
    Text numText = null!;
    Text titleText = null!;
    Text infoText = null!;

    protected override AdType Kind => AdType.OutOfEnergy;

    /// <summary>
    /// Read from the window's data at each use, so the window must be opened with a Param.
    /// </summary>
    Param param => DataAs<Param>();

    /// <summary>
    /// The item that refills the missing energy. It decides the icon, whether the player has one,
    /// and what "use" opens. PveEnergy falls to the last case, as would any kind added later
    /// without a line of its own.
    /// </summary>
    int EnergyItem =>
        param.energyType switch
        {
            EnergyType.PvpEnergy => ItemKey.RaidEnergy,
            EnergyType.BTEnergy => ItemKey.TowerEnergy,
            EnergyType.MineEnergy => ItemKey.MineEnergy,
            _ => ItemKey.WorldEnergy,
        };

    /// <summary>
    /// All of it must hold: the fight is a PvE one, both advert flags are on, the closing switch
    /// reads exactly "0", and today's videos aren't used up. A missing switch therefore means no
    /// video. The daily limit falls back to 3 when the constants don't name one.
    /// </summary>
    bool OffersVideo =>
        param.energyType == EnergyType.PveEnergy
        && ApplicationModel.Instance is { isAdAbTestSeeAd: true, OpenZephAd: true } switches
        && switches.GetSwitch(SwitchConstants.AD_REWARD_ENERGY_FUNC_CLOSE) == "0"
        && !AdModel.Instance.IsUsedUp(Kind, ConfConstants.Int("AD_REWARD_ENERGY_DAILYLIMIT", 3));

    protected override void bindingData()
    {
        titleText = Bind<Text>("Text_Title");
        infoText = Bind<Text>("Image/Text_Info");
        icon = Bind<Image>("Well/Icon");
        numText = Bind<Text>("GameButton_OK/num");
        GameButton_Buy = BindButton("GameButton_Buy", OnClickButtonBuy);
        GameButton_Use = BindButton("GameButton_Use", OnClickButtonUse);
        GameButton_Watch = BindWatchButton("GameButton_OK");
        BindButton("GameButton_Close", closeUI);
    }

    protected override void initUI()
    {
        ShowWords();
        // An item that the table doesn't know gives an empty icon name instead of stopping the
        // window.
        icon.SetSprite(IconType.Item, ConfItem.Get(EnergyItem)?.icon ?? "");

        // Asked once, so that the button and the place of its neighbour below can't contradict
        // each other within one drawing.
        var offersVideo = OffersVideo;
        GameButton_Watch.SceneObject.SetActive(offersVideo);
        numText.SetI18N("tower_add_number_txt_001", ConfConstants.Int("AD_REWARD_ENERGY", 6));

        // A miner's lamp is for one team, which this window doesn't know.
        var hasItem = param.energyType != EnergyType.MineEnergy && ItemModel.Instance.HasItemData(EnergyItem);
        // Either "use" or "buy" shows, never both. With the item in the bag the shop isn't
        // offered; for the mine it is always the shop.
        GameButton_Use.SceneObject.SetActive(hasItem);
        GameButton_Buy.SceneObject.SetActive(!hasItem);
        var way = (hasItem ? GameButton_Use : GameButton_Buy).Transform;
        // Moves whichever of the two is visible: to 203 beside the video button, or to 0 when it
        // stands alone. Height and depth stay. Setting it both ways matters, since an earlier
        // drawing may have moved it.
        way.LocalPosition = way.LocalPosition with { X = offersVideo ? ButtonX : 0 };
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // closeUI is handed over as what to do when the video has been dealt with.
        Video.Follow(WhileOpen, closeUI);
    }

    protected override void OnClose()
    {
        base.OnClose();
        LogHub.Info("Window_OutOfPveEnergyScript====OnClose");
    }

    protected override void Look()
    {
        // Goes by what initUI has shown: where no video is offered, the base's step is left out.
        if (GameButton_Watch.SceneObject.ActiveSelf)
            base.Look();
    }

    void ShowWords()
    {
        switch (param.energyType)
        {
            case EnergyType.BTEnergy:
                titleText.SetI18N("out_of_tower_energy_title");
                infoText.SetI18N("out_of_tower_energy_desc");
                break;
            // These two share the same words, though their items differ.
            case EnergyType.PvpEnergy or EnergyType.MineEnergy:
                titleText.SetI18N("energy_out_panel_title_raid_energy");
                infoText.SetI18N("energy_out_panel_desc_world_energy_001");
                break;
            default:
                titleText.SetI18N("energy_out_panel_title_world_energy");
                infoText.SetI18N("energy_out_panel_desc_world_energy_001");
                break;
        }
    }

    /// <summary>
    /// Only reachable when the player has the item, since initUI hides the button otherwise.
    /// </summary>
    void OnClickButtonUse() => Window_AddVitScript.Open(EnergyItem);

    void OnClickButtonBuy()
    {
        // The struct is copied now, because the callback runs later, when this window's data may
        // have gone or changed. It must not read param itself.
        var from = param;
        // After the shop the callback opens the window that the player came from, with its data.
        // For the mine there is none, so leaving the shop leads nowhere in particular and
        // goBackWindow isn't used.
        Window_ShopScript.Open(
            OpenShopType.Resources,
            from.energyType == EnergyType.MineEnergy ? null : () => WindowManager.ShowWindow(from.goBackWindow, from.Data)
        );
    }
}
