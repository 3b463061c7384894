/// <summary>A gift bag in the shop's list. A tap anywhere opens the window that buys it.</summary>
public class ShopGiftItemScript : Follower
{
    const int RewardLayout = 1;

    // The template sets these.
    public Image m_image = null!;
    public Image Image_BG = null!;
    public Image Image_Title = null!;
    public Image Image_AwardTitle1 = null!;
    public Image Image_Award_Left = null!;
    public Image Image_Award_Right = null!;
    public Image Image_Frame = null!;
    public Image Image_ItemEffect1 = null!;
    public Image Image_ItemEffect2 = null!;
    public Image Image_ItemIcon = null!;
    public Text Text_Title = null!;
    public Text Text_AwardTitle = null!;
    public Text Text_Time = null!;
    public Text Text_BuyNum = null!;
    public Text Text_Gems = null!;
    public Text Text_SoldOut = null!;
    public Transform Rect_Time = null!;
    public Transform Rect_ItemEffect = null!;
    public Transform Rect_Awards = null!;
    public Transform[] Rect_Stars = [];
    public FigureStand Rect_ItemModel = null!;
    public AwardItemScript1 Rect_AwardItem = null!;
    public GameButton GameButton_ItemIcon = null!;
    public GameButton GameButton_Help = null!;
    public GameButton GameButton_Award = null!;
    public GameButton GameButton_Buy = null!;

    readonly List<AwardItemScript1> _itemList = [];
    /// <summary>
    /// Null until the first SetData. CountDown and ShowBuyGiftBagWindow check for that and do
    /// nothing.
    /// </summary>
    DiamondGiftBagInfo? m_DiamondGiftBagInfo;
    /// <summary>
    /// Set by SetData and cleared by SetEndTime just before it is run, so null also means that the
    /// end has been reported.
    /// </summary>
    Action? m_EndCallback;

    /// <param name="bag">One that has its rows.</param>
    /// <param name="ended">Runs once when its time is over.</param>
    public void SetData(DiamondGiftBagInfo bag, Action ended)
    {
        // Both fields have to be set before SetEndTime below, which reads the callback and runs it
        // at once if the bag's time is already over.
        m_DiamondGiftBagInfo = bag;
        m_EndCallback = ended;
        var row = bag.ConfGiftBag!;
        Paint(row);
        Text_Title.SetI18N(row.name);
        Text_AwardTitle.SetI18N(row.outDescribe, row.outDescribeValue);
        // Shows the stock that is left: with 5 allowed and 2 bought, the text gets 3.
        Text_BuyNum.SetI18N("sell_panel_in_stock_txt_001", bag.BuyMaxNum - bag.BuyNum);
        Text_Gems.Content = $"{row.number}";
        ShopPictures.ShowBag(bag, Image_ItemIcon, Rect_ItemModel, Rect_Stars);
        // The scale follows the number of drop IDs in the bag's drop row, not the number of cells:
        // 4 IDs give 0.7, 6 give 0.55 and 9 or more give 0.45.
        CanvasHelper.RefreshItemList(
            bag.Awards(ScaleFor(bag.ConfGiftDrop!.dropID.Length), RewardLayout),
            _itemList,
            Rect_AwardItem,
            Rect_Awards,
            AwardItemScript1.InitItem
        );
        SetItemState(bag.IsSoldOut);
        SetEndTime(bag);
    }

    protected override void OnCreate()
    {
        // The four buttons share one handler, so help and buy lead to the same window as a tap on
        // the icon or the awards.
        foreach (var button in new[] { GameButton_ItemIcon, GameButton_Help, GameButton_Award, GameButton_Buy })
            button.onEnableClick.Add(ShowBuyGiftBagWindow);
    }

    /// <summary>
    /// Keeps the time text running between calls of SetData, and is also what notices that the time
    /// has run out while the item is on show.
    /// </summary>
    protected override void Follow(Subscriptions whileShown) => whileShown.Every(Countdown.Step, CountDown);

    void CountDown()
    {
        if (m_DiamondGiftBagInfo is { } bag)
            SetEndTime(bag);
    }

    /// <summary>The more rewards there are, the smaller each is shown.</summary>
    static float ScaleFor(int rewards) =>
        rewards switch
        {
            <= 3 => 0.8f,
            <= 5 => 0.7f,
            6 => 0.55f,
            <= 8 => 0.5f,
            _ => 0.45f,
        };

    /// <summary>
    /// The colours and the frame come from the bag's table row, so each bag has its own look
    /// without a template of its own.
    /// </summary>
    void Paint(ConfGiftBag row)
    {
        m_image.Tint(row.lineColor);
        Image_BG.Tint(row.frameBgColor);
        Image_Title.Tint(row.titleColor);
        Image_AwardTitle1.Tint(row.descriptionColor);
        Image_Award_Left.Tint(row.bgLeftColor);
        Image_Award_Right.Tint(row.bgRightColor);
        Image_ItemEffect1.Tint(row.specialColor1);
        Image_ItemEffect2.Tint(row.specialColor2);
        Image_Frame.SetSprite(IconType.Summon, row.frame);
    }

    /// <summary>
    /// Sets each part for both states, so an item that showed a sold-out bag recovers when SetData
    /// brings one that is in stock. The icon and award buttons stay visible when sold out;
    /// ShowBuyGiftBagWindow ignores their taps.
    /// </summary>
    void SetItemState(bool isSoldOut)
    {
        foreach (var part in new Component[] { Rect_ItemEffect, Text_BuyNum, GameButton_Help, GameButton_Buy })
            part.SceneObject.SetActive(!isSoldOut);
        Text_SoldOut.SceneObject.SetActive(isSoldOut);
        ShaderManager.SetEffect(SceneObject, isSoldOut ? ShaderType.ImageGray : ShaderType.None);
    }

    /// <summary>
    /// Called by SetData and by each tick. While seconds are left it only updates the text; at 0 or
    /// below it hides the time and runs the callback, if that hasn't been run yet.
    /// </summary>
    void SetEndTime(DiamondGiftBagInfo bag)
    {
        Rect_Time.SceneObject.SetActive(bag.SecondsLeft > 0);
        Text_Time.Content = Countdown.Text(bag.SecondsLeft);
        if (bag.SecondsLeft > 0 || m_EndCallback is not { } ended)
            return;
        // Cleared before the call, so that later ticks don't run it again, and so that a new
        // callback set through SetData during the call isn't wiped out afterwards.
        m_EndCallback = null;
        ended();
    }

    void ShowBuyGiftBagWindow()
    {
        if (m_DiamondGiftBagInfo is { IsSoldOut: false } bag)
            WindowManager.ShowWindow(WindowType.Window_BuyGiftBag, new Window_BuyGiftBagScript.Param(bag));
    }
}
