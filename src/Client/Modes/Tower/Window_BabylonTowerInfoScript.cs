using Orvex.Net;

/// <summary>The tower that is on, whatever data the window is given. After the end its floors are closed.</summary>
public class Window_BabylonTowerInfoScript : ContestWindow
{
    const int PassedFloorsInSight = 3;

    GameButton GameButton_Bless = null!;
    Text Text_PveEnergyCountDown = null!;
    List<QuestLevelInfo> m_QuestLevelInfos = [];
    double m_SendBTRanking;

    protected override QuestInfo? m_QuestInfo => QuestMapModel.Instance.CurBabylonTowerInfo;

    protected override FightEnergy Energy => FightEnergy.Tower;

    protected override int MyRank => Tower.selfRank;

    protected override (int Lead, int Interval) Renewal => (m_QuestInfo!.BTRequestTime, m_QuestInfo.BTRequestIntervalTime);

    protected override MonthRaceState PagesCloseAt => MonthRaceState.EndWait;

    static BabylonTowerModel Tower => BabylonTowerModel.Instance;

    static GuideManager Guide => GuideManager.Instance;

    protected override void bindingData()
    {
        base.bindingData();
        GameButton_Bless = BindButton("Rect_Top/Blessings", OnBlessListClick);
        Text_PveEnergyCountDown = Bind<Text>("Rect_Top/Rect_PveEnergy/Text_PveEnergyCountDown");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.UpdateBTRank, OnUpdateBTRank);
        WhileOpen.Add(ApplicationCMD.UpdateBTBlessList, SetBlessItems);
        WhileOpen.AtEnd(static () => Guide.Remove(GuideId.Guide_1160001));
        WhileOpen.AtEnd(static () => Guide.Remove(GuideId.Guide_1160002));
    }

    protected override void OpenData(QuestInfo quest)
    {
        m_QuestLevelInfos = quest.GetBTQuestLevelInfoList();
        m_SendBTRanking = Never;
        Bind<Text>("Rect_Top/Rect_Score/Floor/Value").Content = ScoreText.OrDash(Tower.curFloor);
        UpdateMyScore(Tower.curScore);
        SetBlessItems();
    }

    protected override bool StaysOpenAfterEnd(ContestTab tab) => tab != ContestTab.Levels;

    protected override void InitTokenUI()
    {
        base.InitTokenUI();
        var nextLamp = Math.Max(0, Countdown.SecondsUntil(PlayerModel.Instance.Last_BTEnergy_Time));
        Text_PveEnergyCountDown.Content = Energy.Amount < Energy.Most ? Countdown.Text(nextLamp) : "";
    }

    protected override void UpdateShowData()
    {
        base.UpdateShowData();
        if (m_MenuIndex != ContestTab.Help)
            SendBTRanking();
    }

    protected override void UpdateLevelData()
    {
        ListView_Level.SetCount(m_QuestLevelInfos.Count, KeepsPlaces);
        if (!KeepsPlaces)
            ListView_Level.ShowFrom(Math.Max(0, CalMoveIndex() - PassedFloorsInSight));
        SetGuide1160002();
        Guide.SetAccwiz(GuideId.Guide_1160001);
    }

    protected override void UpdateRankData(bool keepPlace) => ListView_Rank.SetCount(Tower.mBTRankDataList.Count, keepPlace);

    protected override void UpdateAwardData() => ListView_Awards.SetCount(Tower.mBTRankRewardList.Count, KeepsPlaces);

    protected override ListItem OnLevelItemByIndex(ListView list, int index)
    {
        var floor = m_QuestLevelInfos[index];
        var isCurrent = Tower.GetLevelState(floor) == QuestLevelState.Unlock;
        var item = list.Take(isCurrent ? "Item2" : "Item");
        var row = item.GetComponent<BabylonTowerLevelItemScript>()!;
        row.SetData(m_QuestInfo!, floor, isCurrent ? () => QuestMapModel.Instance.WindowEditTeamBabylonTower(Id, Data, floor.Id) : null);
        if (isCurrent && index == 0)
            row.SetGudieObj();
        return item;
    }

    protected override ListItem OnRankItemByIndex(ListView list, int index)
    {
        var climber = Tower.mBTRankDataList[index];
        var item = list.Take("Item");
        item.GetComponent<BabylonTowerRankItemScript>()!.SetData(climber, () => ShowClimber(climber.id));
        return item;
    }

    protected override ListItem OnAwardItemByIndex(ListView list, int index)
    {
        var item = list.Take("Item");
        item.GetComponent<BabylonTowerAwardItemScript>()!.SetData(Tower.mBTRankRewardList[index], MyRank);
        return item;
    }

    protected override void RequestRanking(QuestInfo quest) => Net.Send(new CSBabelRankInfo { activitySN = quest.Id }, false);

    static void ShowClimber(long id) =>
        Window_RaidPlayerInfo.Open(new() { targetId = id, OpenRaidPlayerInfoType = OpenRaidPlayerInfoType.FromeBabylonTower });

    /// <summary>The floor that is next, or the top.</summary>
    int CalMoveIndex() =>
        m_QuestLevelInfos.FindIndex(static floor => Tower.GetLevelState(floor) == QuestLevelState.Unlock) is >= 0 and var index
            ? index
            : m_QuestLevelInfos.Count - 1;

    /// <summary>The guide points at the first box in sight, beside the floor that is next.</summary>
    void SetGuide1160002()
    {
        if (Guide.IsCompleteAccwiz(GuideId.Guide_1160002))
            return;
        ListView_Level
            .Shown.Select(static item => item.GetComponent<BabylonTowerLevelItemScript>()!)
            .FirstOrDefault(static row => row is { isContainBless: true } and not BabylonTowerLevelItemScript2)
            ?.SetGudieObj();
    }

    void SendBTRanking()
    {
        if (m_QuestInfo is { } tower && IsDue(ref m_SendBTRanking, ConfConstants.Int("TOWER_QUEST_RANK_INTERVAL")))
            RequestRanking(tower);
    }

    void OnUpdateBTRank()
    {
        UpdateRankData(keepPlace: true);
        UpdateMyRank();
    }

    void SetBlessItems()
    {
        var icons = Bind<SceneObject>("Rect_Top/Blessings/Content");
        var template = Bind<SceneObject>("Rect_Top/Blessings/item");
        GameButton_Bless.SceneObject.SetActive(Tower.curBuffList.Count > 0);
        Bind<SceneObject>("Rect_Top/NoBlessings").SetActive(Tower.curBuffList.Count == 0);
        EngineUtil.ClearChildrenImmediate(icons.Transform);
        foreach (var blessing in Tower.curBuffList.Distinct())
        {
            var icon = CanvasHelper.AddChild<BabylonTopBlessItemScript>(icons, template)!;
            icon.SceneObject.SetActive(true);
            icon.SetItemData(blessing, OnBlessListClick);
        }
    }

    void OnBlessListClick() => TipManager.ShowBlessings(GameButton_Bless);
}
