/// <summary>The packages that the player fills, until their week is over.</summary>
public class Window_CustomGift : DialogWindow
{
    ListView loopList = null!;
    Text txtTime = null!;
    /// <summary>
    /// Holds Model.SN as of the last RefreshGiftList; SetTimer compares the two to notice that the
    /// model has moved on to another round.
    /// </summary>
    int shownRound;

    protected override bool IsFullScreen => true;

    static CustomGiftModel Model => CustomGiftModel.Instance;

    public static void Open() => WindowManager.ShowWindow(WindowType.WINDOW_CUSTOMGIFT);

    protected override void bindingData()
    {
        BindButton("Root/Rect_Header/GameButton_Close", closeUI);
        txtTime = Bind<Text>("Root/Rect_Header/Rect_Time/txtTime");
        loopList = Bind<ListView>("Root/Scroll View");
        // Starts with no rows, because the count is only known once initUI has run
        // RefreshGiftList.
        loopList.Begin(0, OnGetItemByIndex);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.CUSTOMGIFT_UpdatePackageList, RefreshGiftList);
        WhileOpen.CountDown(SetTimer);
    }

    protected override void initUI() => RefreshGiftList();

    static ListItem OnGetItemByIndex(ListView view, int index)
    {
        var row = view.Take("ListItem");
        row.GetComponent<CustomGiftItem>()!.SetData(Model.Gifts[index]);
        return row;
    }

    /// <summary>
    /// Rows are looked up in Model.Gifts by index while the list draws, so the configuration is
    /// refreshed before the count is read from it.
    /// </summary>
    void RefreshGiftList()
    {
        shownRound = Model.SN;
        Model.RefreshGiftConfig();
        loopList.SetCount(Model.Gifts.Count, keepPlace: true);
    }

    void SetTimer()
    {
        txtTime.SetI18N("custom_gift_deadline", Model.RemainTimeString);
        // The next week may arrive before this one is seen to end.
        if (Model.IsInTime && Model.SN == shownRound)
            return;
        // The window for filling a package goes as well, or it would stay open over a round that
        // has ended.
        WindowManager.HideWindow(WindowType.WINDOW_CUSTOMGIFT_SELECT);
        closeUI();
    }
}
