/// <summary>Shows what a gift bag may hold, and sells it.</summary>
public class Window_BuyGiftBagScript : DialogWindow
{
    const int BagShown = 50401;
    const int RewardLayout = 2;
    const int UsualColumns = 4;
    const float Height = 1280;
    const float RowHeight = 280;
    const float RewardScale = 1.2f;

    static readonly Vector2 UsualSpacing = new(74, 60);
    static readonly Vector2 TightSpacing = new(40, 60);

    public readonly record struct Param(DiamondGiftBagInfo DiamondGiftBagInfo);

    readonly List<AwardItemScript1> cells = [];
    /// <summary>
    /// Set by TakeData and read by nearly everything else here, so the data has to be taken before
    /// initUI runs.
    /// </summary>
    DiamondGiftBagInfo bag = null!;
    GameButton help = null!;
    Text time = null!;

    int Price => bag.ConfGiftBag!.number;

    protected override void bindingData()
    {
        time = Bind<Text>("Rect_Content/Time/Item/Text");
        help = BindButton("GameButton_Help", OnHelpClick);
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("ModalBlocker", closeUI);
        BindButton("GameButton_Buy", OnBuyClick);
    }

    protected override void TakeData(object? data)
    {
        // Data of another type, or none, leaves the earlier bag in place and records no view.
        if (data is not Param param)
            return;
        bag = param.DiamondGiftBagInfo;
        DataCollectionManager.Instance.EnterPayDataCollection(BagShown, $"{bag.Id}", "");
    }

    protected override void OnOpen()
    {
        // SetEndTime also closes the window, so a bag whose time runs out while the player is
        // looking can't stay open for sale.
        WhileOpen.Every(Countdown.Step, SetEndTime);
        base.OnOpen();
    }

    protected override void initUI()
    {
        var row = bag.ConfGiftBag!;
        Bind<Text>("Rect_Content/Text").SetI18N(row.name);
        Bind<Text>("Rect_Rewards/Text").SetI18N(row.inDescribe);
        Prices.Show(Bind<Text>("GameButton_Buy/Price/Text"), Price);
        ShopPictures.ShowBag(
            bag,
            Bind<Image>("Rect_Content/Item/Icon"),
            Bind<FigureStand>("Rect_Content/Item/Model"),
            [.. Bind<Transform>("Rect_Content/Item/Stars").Children]
        );
        // Only a bag whose contents are left to chance has probabilities for OnHelpClick to
        // explain.
        help.SceneObject.SetActive(bag.IsByChance);
        SetAwardItems();
        SetEndTime();
    }

    /// <summary>Two rows, as long as they need to be.</summary>
    void SetAwardItems()
    {
        var awards = bag.Awards(RewardScale, RewardLayout);
        var grid = Bind<GridLayout>("Rect_Rewards/Scroll View/Viewport/Content");
        // Half the awards, rounded up, gives the columns that two rows need: 9 awards make (9 + 1)
        // / 2 = 5. With 8 or fewer the usual 4 stay.
        grid.Count = Math.Max(UsualColumns, (awards.Count + 1) / 2);
        // From the fifth column on, the cells move closer together, with a gap of 40 instead of 74
        // across.
        grid.Spacing = grid.Count > UsualColumns ? TightSpacing : UsualSpacing;
        // Puts the content back to its start, so that a scroll position from an earlier bag
        // doesn't carry over.
        grid.Transform.AnchoredPosition = Vector2.Zero;
        // Up to 4 awards fill a single row, so the window loses one row's height: 1280 - 280 =
        // 1000. The width is kept.
        ViewRoot!.Transform.Size = ViewRoot.Transform.Size with { Y = awards.Count > UsualColumns ? Height : Height - RowHeight };
        CanvasHelper.RefreshItemList(
            awards,
            cells,
            Bind<AwardItemScript1>("Rect_Rewards/Scroll View/AwardItem"),
            grid.Transform,
            AwardItemScript1.InitItem
        );
    }

    void SetEndTime()
    {
        if (bag.SecondsLeft > 0)
            time.Content = Countdown.Text(bag.SecondsLeft);
        else
            closeUI();
    }

    /// <summary>
    /// Builds the tip from the cells themselves, one line for each. Inactive cells are left out, so
    /// the list matches the awards on show.
    /// </summary>
    void OnHelpClick() =>
        TipManager.ShowDropProbabilityTip(
            TextOf("summon_probability_tips_title_001"),
            bag.DropDesc1 ?? "",
            string.Concat(cells.Where(static cell => cell.SceneObject.ActiveSelf).Select(static cell => cell.ProbabilityTip + "\n")),
            help.Beside(new(1.2f, 0)),
            1
        );

    void OnBuyClick()
    {
        // The window closes before the payment starts. The purchase reads bag when it runs, so the
        // field has to outlive the closing.
        closeUI();
        Prices.PayGems(Price, () => ShopGiftModel.Instance.CSBuyDiamondGiftbag(bag.Id));
    }
}
