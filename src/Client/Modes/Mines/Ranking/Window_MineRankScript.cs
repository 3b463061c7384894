/// <summary>Who has got the most ore this week: at once as it is known, then as the server has it now.</summary>
public class Window_MineRankScript : BoundWindow
{
    ListView mMedalListView = null!;
    Text mCdText = null!;
    List<DRankingInfo> curRankList = [];

    protected override bool IsFullScreen => true;

    static RankModel Ranks => RankModel.Instance;

    public override void OnBack() => GoBack();

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", GoBack);
        mCdText = Bind<Text>("cd_bg/cdtext");
        mMedalListView = Bind<ListView>("Panel/ScrollView_Rank");
        // Begins with no rows; they come once OnGetGlobalList sets a count.
        mMedalListView.Begin(0, OnGetItemByIndex, CommonUtil.GetListViewInitParam());
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.RANK_MINE_LIST, OnGetGlobalList);
        WhileOpen.CountDown(UpdateCdInfo);
        WhileOpen.AskWhile(Bind<SceneObject>("Panel/Rect_Loading"), RankNetManager.Instance.RequestMineRankData);
        // Asked at each opening, even when a list is already held, so that the rows shown at once
        // are replaced by newer ones.
        RankNetManager.Instance.RequestMineRankData();
    }

    protected override void initUI()
    {
        OnGetGlobalList();
        // Has to follow OnGetGlobalList, which hides the loading sign whatever it finds. This line
        // brings the sign back when no ranking is known yet.
        Bind<SceneObject>("Panel/Rect_Loading").SetActive(curRankList.Count == 0);
        ShowPlayerRankInfo(Ranks.ownMineRank);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    void OnGetGlobalList()
    {
        // Swapped before the count is set, because OnGetItemByIndex reads its entry from this list
        // by index.
        curRankList = Ranks.mineRankList;
        mMedalListView.SetCount(curRankList.Count);
        Bind<SceneObject>("Panel/Rect_Loading").SetActive(false);
    }

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var row = view.Take("ItemPrefab1");
        row.GetComponent<MineRankItem>()!.SetItemData(curRankList[index]);
        return row;
    }

    void ShowPlayerRankInfo(int rank)
    {
        var player = PlayerLook.Own;
        Bind<PlayerBadge>("rank_panel/Badge").Show(player);
        Bind<Text>("rank_panel/Lines/name").ShowName(player.Name);
        Bind<Text>("rank_panel/Lines/alliance").ShowName(player.Alliance);
        Bind<SceneObject>("rank_panel/Lines/alliance").SetActive(player.Alliance != null);
        // Rank 0 stands for no rank and shows as a dash.
        Bind<Text>("rank_panel/your_rank").SetI18N("UI_Windows_Minewar_Leaderboard_your_rank", rank == 0 ? "-" : rank);
        Bind<Text>("rank_panel/medal_panel/Text").Content = NumHelper.ToNumberString(Ranks.collectAmount);
    }

    void UpdateCdInfo()
    {
        var left = Countdown.SecondsUntil(Ranks.nextRefreshTime);
        // Less than a second left, or a time already past, shows as a dash. Otherwise the fraction
        // is cut off, so 75.9 seconds count as 75.
        mCdText.SetI18N("UI_Windows_Minewar_Leaderboard_refresh", left < 1 ? "-" : TimeHelper.ToTimeText4((int)left));
    }

    void GoBack() => WindowMemoryManager.HideWindow(Id);
}
