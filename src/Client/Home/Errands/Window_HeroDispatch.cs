/// <summary>The board of errands.</summary>
public class Window_HeroDispatch : BoundWindow
{
    ListView _tranTaskList = null!;

    protected override bool IsFullScreen => true;

    static DispatchModel Model => DispatchModel.Instance;

    /// <summary>
    /// Built anew at each use, so two reads may differ if the model changes in between. Take copes
    /// with a count larger than the list.
    /// </summary>
    static List<DispatchTask> showingTask => [.. Model.TaskList.Take(Model.GetShowTaskCount())];

    protected override void bindingData()
    {
        BindButton("Rect_Top/btnClose", closeUI);
        BindButton("Rect_Top/btnTip", OnBtnTipClick);
        BindButton("btnLevelTip", static () => WindowManager.ShowWindow(WindowType.Window_HeroDispatchTaskLevel));
        BindButton("Rect_Bottom/btnRefresh", OnBtnRefreshClick);
        _tranTaskList = Bind<ListView>("List");
        // Starts without rows; FillTaskList sets the real count.
        _tranTaskList.Begin(0, OnGetItemByIndex, CommonUtil.GetListViewInitParam());
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.OnRefreshDispatchList, FillTaskList);
        WhileOpen.Add(ApplicationCMD.OnRefreshSingleDispatchTask, OnRefreshSingleDispatchTask);
        WhileOpen.CountDown(UpdateTime);
        // Sent after the subscriptions are made, so that an event which follows from the answer
        // finds its listeners.
        Model.RequestDispatchInfo();
    }

    protected override void initUI() => FillTaskList();

    void FillTaskList()
    {
        _tranTaskList.SetCount(showingTask.Count);
        _tranTaskList.Refresh();
        Bind<SceneObject>("Text_NoData").SetActive(showingTask.Count == 0);
        TryToGuide();
    }

    /// <summary>
    /// The count stays as it is; the rows just take their data again from OnGetItemByIndex.
    /// </summary>
    void OnRefreshSingleDispatchTask() => _tranTaskList.Refresh();

    /// <summary>For the tutorial's patch.</summary>
    void TryToGuide() { }

    void UpdateTime()
    {
        Bind<Text>("Rect_Bottom/txtTime").Content = Model.ResetTimeString;
        // No event for the level is followed here, so the tick of the countdown keeps it current.
        Bind<Text>("btnLevelTip/Text").SetI18N(DispatchTaskKey.task_list_btn_level, Model.Level);
    }

    ListItem? OnGetItemByIndex(ListView view, int index)
    {
        // The model is a frame ahead of its event.
        if (showingTask.ElementAtOrDefault(index) is not { } task)
            return null;
        var row = view.Take("Item");
        // The template "Item" must carry the script. The target is found per row, because it
        // depends on the kind of reward.
        row.GetComponent<HeroDispatchTaskItemScript>()!.SetData(task, FlyTargetOf(task.Reward).Position);
        return row;
    }

    /// <summary>The counters of the main display lie under this window, so it has its own.</summary>
    Transform FlyTargetOf(DispatchTask.TaskReward reward) =>
        reward switch
        {
            (BonusType.Resource, GameResourceID.GEM, _) => Bind<Transform>("Gems/Icon"),
            (BonusType.Resource, GameResourceID.FOOD, _) => Bind<Transform>("Food/Icon"),
            (BonusType.Resource, GameResourceID.IRON, _) => Bind<Transform>("Iron/Icon"),
            _ => Bind<Transform>("BagPos"),
        };

    void OnBtnTipClick() => TipManager.ShowTipBeside("", "UI_dispatch_tips_006", Bind<Transform>("Rect_Top/btnTip"));

    void OnBtnRefreshClick()
    {
        // FindReplaceable has already told the player why, so nothing more is shown.
        if (FindReplaceable() == null)
            return;
        // Read once and shared with Refresh, so the player pays just what the dialog showed.
        var price = ConfConstants.Int("DISPATCH_REFRESH_COST");
        WindowManager.ShowWindow(
            WindowType.Window_TwiceTokenConfirm1,
            new Window_TwiceTokenConfirm1Script.Param
            {
                TitleText = TextOf(DispatchTaskKey.task_list_refresh_title),
                DescText = TextOf(DispatchTaskKey.task_list_refresh_description),
                NeedGemNum = price,
                Action_Confirm = Refresh,
            }
        );

        // Runs when the player confirms, which may be long after the click.
        void Refresh()
        {
            // Looks again, because the offer found before the dialog may have been sent off or
            // replaced meanwhile. If none is left, the toast appears once more and no gems are
            // asked for.
            if (FindReplaceable() is { } offer)
                Prices.PayGems(
                    price,
                    () => Model.RequestRefresh(offer),
                    static () => WindowManager.ShowWindow(WindowType.Window_HeroDispatch)
                );
        }
    }

    /// <returns>An errand that new ones would replace. Without one the player reads why nothing can be renewed.</returns>
    static DispatchTask? FindReplaceable()
    {
        // Looks only at the errands on show and takes the first that waits for heroes. Those under
        // way or finished don't count, so a board full of them yields null and the toast.
        var offer = showingTask.Find(static task => task.CanDispatch);
        if (offer == null)
            Dialogs.Toast("UI_dispatch_tips_005");
        return offer;
    }
}
