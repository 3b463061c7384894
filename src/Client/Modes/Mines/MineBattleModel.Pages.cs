using Orvex.Net;

// The mines of the chosen level: a run of pages around the one that the list shows.
public partial class MineBattleModel
{
    /// <summary>A request begins so far before the wanted page, so that the list can step both ways.</summary>
    const int PagesBefore = 10;

    readonly Dictionary<int, DMinePageInfo> minePageDic = [];
    List<DMinePageInfo> minePagesInfo = [];
    long curPageVersion;

    /// <summary>The answer hasn't come yet.</summary>
    bool isAsked;

    /// <summary>The request on its way follows a battle: its answer must open nothing over the result.</summary>
    bool battleResultReqMineData;

    public int curMineLv { get; set; } = 1;

    /// <summary>The level that the player chose last, also on an earlier day.</summary>
    public int lastSelectLv { get; set; } = 1;

    public MineInfoSortType curSortType { get; set; } = MineInfoSortType.Power;

    /// <summary>How many pages the level has.</summary>
    public int maxPageIndex { get; private set; } = 1;

    // The first and the last page at hand.

    public int curMinPageIndex { get; private set; } = 1;

    public int curMaxPageIndex { get; private set; } = 1;

    /// <summary>The page that the list shows; 0 until it was shown.</summary>
    public int mineListCurPage { get; set; }

    /// <summary>The list is to go to its first page.</summary>
    public bool isNeedToFirst { get; set; }

    /// <summary>The order of the pages at hand is out of date.</summary>
    public bool isForceUpdate { get; set; }

    /// <summary>Asks for the mines around a page.</summary>
    public void RequestMineInfo(int page, bool needToFirst, bool isWait, bool battleRequestData)
    {
        battleResultReqMineData = battleRequestData;
        isForceUpdate = false;
        isAsked = true;
        var request = new CSMineInfos
        {
            level = curMineLv,
            page = needToFirst ? 1 : Math.Max(page - PagesBefore, 1),
            sortType = (int)curSortType,
            firstPage = needToFirst,
        };
        Net.Send(request, isWait);
    }

    public void GetMineInfos(SCMineInfos message)
    {
        isAsked = false;
        curMineLv = lastSelectLv = message.level;
        maxPageIndex = message.maxPage;
        curSortType = (MineInfoSortType)message.sortType;
        curPageVersion = message.version;
        minePagesInfo = message.pages;
        minePageDic.Clear();
        minePagesInfo.ForEach(page => minePageDic[page.page] = page);
        curMinPageIndex = minePageDic.Keys.DefaultIfEmpty(int.MaxValue).Min();
        curMaxPageIndex = minePageDic.Keys.DefaultIfEmpty(-1).Max();
        if (message.firstPageSpecified)
            isNeedToFirst = message.firstPage;

        // The list may have opened before the answer after a battle has come.
        if (WindowManager.IsOpen(WindowType.Window_MineList))
            NotificationManager.Instance.Notify(
                battleResultReqMineData ? ApplicationCMD.MINE_UPDATE_ALL_SHOWN_LIST : ApplicationCMD.RefreshMineList
            );
        else if (!battleResultReqMineData)
            NotificationManager.Instance.Notify(ApplicationCMD.OpenMineListEvent);
        battleResultReqMineData = false;
    }

    public DMinePageInfo? GetMinePageInfoByPage(int page) => minePageDic.GetValueOrDefault(page);

    /// <summary>Replaces the mines at hand that have changed. After a battle all pages are asked for anew.</summary>
    public void SCMineInfoUpdate(SCMineInfoUpdate message)
    {
        if (BattleManager.Instance.IsInBattle)
            return;
        foreach (var news in message.refresh.Where(news => news.level == curMineLv && news.version != curPageVersion))
        {
            curPageVersion = news.version;
            isForceUpdate = true;
        }
        var isChanged = false;
        foreach (var mines in minePageDic.Values.Select(static page => page.mines))
        {
            for (var i = 0; i < mines.Count; i++)
            {
                if (message.change.FindLast(changed => changed.mineId == mines[i].mineId) is not { } mine)
                    continue;
                mines[i] = mine;
                isChanged = true;
            }
        }
        if (isChanged)
            NotificationManager.Instance.Notify(ApplicationCMD.MINE_UPDATE_ALL_SHOWN_LIST);
    }

    /// <summary>Takes over what the pages at hand say of the mine that was tapped.</summary>
    /// <returns>Whether it has changed hands since.</returns>
    public bool UpdateClickedMine()
    {
        var before = mCurClickMine;
        mCurClickMine = minePagesInfo.SelectMany(static page => page.mines).FirstOrDefault(mine => mine.mineId == before?.mineId) ?? before;
        return mCurClickMine?.targetId != before?.targetId;
    }

    /// <summary>Brings the pages at hand up to date. A request on its way does so by itself.</summary>
    void LookAgain()
    {
        if (minePagesInfo.Count > 0 && !isAsked)
            RequestMineInfo(mineListCurPage, needToFirst: false, isWait: false, battleRequestData: true);
    }

    void ClearPages()
    {
        minePagesInfo = [];
        minePageDic.Clear();
        curPageVersion = mineListCurPage = 0;
        curMineLv = maxPageIndex = curMinPageIndex = curMaxPageIndex = 1;
        curSortType = MineInfoSortType.Power;
        isNeedToFirst = isForceUpdate = isAsked = battleResultReqMineData = false;
    }
}
