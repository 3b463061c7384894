using Orvex.Net;

/// <summary>The board of errands.</summary>
public class Window_HeroDispatch : BoundWindow
{
    ListView _tranTaskList = null!;
    List<DispatchTask> showingTask = [];

    protected override bool IsFullScreen => true;

    static DispatchModel Model => DispatchModel.Instance;

    protected override void bindingData()
    {
        BindButton("Rect_Top/btnClose", closeUI);
        BindButton("Rect_Top/btnTip", OnBtnTipClick);
        BindButton("btnLevelTip", static () => WindowManager.ShowWindow(WindowType.Window_HeroDispatchTaskLevel));
        BindButton("Rect_Bottom/btnRefresh", OnBtnRefreshClick);
        _tranTaskList = Bind<ListView>("List");
        _tranTaskList.Begin(0, OnGetItemByIndex, CommonUtil.GetListViewInitParam());
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.OnRefreshDispatchList, initUI);
        WhileOpen.Add(ApplicationCMD.OnRefreshSingleDispatchTask, _tranTaskList.Refresh);
        WhileOpen.CountDown(UpdateTime);
        Model.RequestDispatchInfo();
    }

    protected override void initUI()
    {
        showingTask = [.. Model.TaskList.Take(Model.GetShowTaskCount())];
        _tranTaskList.SetCount(showingTask.Count);
        _tranTaskList.Refresh();
        Bind<SceneObject>("Text_NoData").SetActive(showingTask.Count == 0);
        TryToGuide();
    }

    /// <summary>For the tutorial's patch.</summary>
    void TryToGuide() { }

    void UpdateTime()
    {
        Bind<Text>("Rect_Bottom/txtTime").Content = TimeHelper.ToTimeText4(Model.LastTime);
        Bind<Text>("btnLevelTip/Text").SetI18N("UI_Windows_Minewar_mine_info_level", Model.Level);
    }

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var row = view.Take("Item");
        row.GetComponent<HeroDispatchTaskItemScript>()!.SetData(showingTask[index], Bind<Transform>("BagPos").Position);
        return row;
    }

    void OnBtnTipClick()
    {
        var at = Bind<Transform>("Rect_Top/btnTip").Position;
        TipManager.ShowBottomAnchorTip("", TextOf("UI_dispatch_tips_006"), new(at.X, at.Y));
    }

    void OnBtnRefreshClick()
    {
        var price = ConfConstants.Int("DISPATCH_REFRESH_COST", 0);
        WindowManager.ShowWindow(
            WindowType.Window_TwiceTokenConfirm1,
            new Window_TwiceTokenConfirm1Script.Param
            {
                TitleText = TextOf("use_item_desc_error_title"),
                DescText = TextOf("UI_dispatch_refresh_002"),
                NeedGemNum = price,
                Action_Confirm = Refresh,
            }
        );

        void Refresh()
        {
            if (showingTask.Exists(static task => task.CanDispatch))
                Prices.PayGems(
                    price,
                    static () => Net.Send(new CSRefreshTask(), true),
                    static () => WindowManager.ShowWindow(WindowType.Window_HeroDispatch)
                );
            else
                Dialogs.Toast("UI_dispatch_tips_005");
        }
    }
}
