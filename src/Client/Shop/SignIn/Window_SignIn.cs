/// <summary>The seven days of the sign-in, from the one that comes next.</summary>
public class Window_SignIn : BoundWindow
{
    ListView list = null!;

    protected override bool IsFullScreen => true;

    protected override bool MakesWayForPopUps => true;

    static SignInModel Model => SignInModel.Instance;

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        var tips = Bind<Transform>("ScrollView/img_banner/Image/btnTips");
        BindButton("ScrollView/img_banner/Image/btnTips", () =>
            TipManager.ShowCommonTip("", TextOf("signIn7_3"), tips.Beside(Vector2.Zero), 0.5f)
        );
        list = Bind<ListView>("ScrollView");
        list.Begin(0, OnGetItemByIndex);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.UPDATE_DAILY_INFO, initUI);
        // Days count from 1 and rows from 0, so day 3 is shown from row 2. This holds only while
        // the list is in the order of the days.
        if (Model.GetNextDailyInfo() is { } next)
            list.ShowFrom(next.sn - 1);
    }

    protected override void initUI()
    {
        // Missing data is logged but does not stop the window, which then shows a list of zero
        // rows.
        if (Model.SevenDailyInfos == null)
            LogHub.Error("没有接受到服务器的签到数据");
        // Runs again on each UPDATE_DAILY_INFO, and keepPlace stops the list from jumping while
        // the player looks at it.
        list.SetCount(Model.SevenDailyInfos?.Count ?? 0, keepPlace: true);
    }

    static ListItem OnGetItemByIndex(ListView view, int index)
    {
        var row = view.Take("Item");
        // The index stays within the list because initUI takes the row count from the same
        // SevenDailyInfos.
        row.GetComponent<SignInDailyItem>()!.SetData(Model.SevenDailyInfos![index]);
        return row;
    }
}
