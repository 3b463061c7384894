/*
 * Shows the levels, ranking and prizes of a monthly race for one difficulty at a time.
 * SetDifficulty is the centre: it stores the choice in m_Difficulty, which the list updates, the
 * player's rank and the ranking request all read. The Update methods copy the race's data into
 * lists and set the row counts, and the item callbacks then draw rows from those lists by index.
 * Rankings are requested at intervals, and their answers arrive as UpdateMonthRank and
 * UpdateMyMonthRank while the window is open.
 */
using Orvex.Net;

/// <summary>The race in one of its difficulties. After the end only its ranking can be seen.</summary>
public class Window_MonthRaceInfoScript : ContestWindow
{
    const int SecondsBetweenRequests = 5;
    const float LoadingSeconds = 0.3f;

    TabMenu difficulties = null!;
    SceneObject Rect_RankLoading = null!;
    int m_Difficulty = RaceDifficulty.Rare;
    double m_SendMonthTime;
    double m_SendMyMonthRanking;
    List<QuestLevelInfo> m_QuestLevelInfos = [];
    List<DHumanMonthRankingInfo> runners = [];
    List<MonthRewardInfo> m_QuestMonthRaceAwardInfos = [];

    /// <summary>
    /// Read through Latest at each use, so the window doesn't hold on to one QuestInfo of its own.
    /// </summary>
    protected override QuestInfo? m_QuestInfo => DataAs<QuestInfo>()?.Latest;

    protected override FightEnergy Energy => FightEnergy.World;

    protected override int MyRank => Race.GetDifficultyRank(m_Difficulty);

    protected override (int Lead, int Interval) Renewal => (Race.RequestTime, Race.RequestIntervalTime);

    protected override MonthRaceState PagesCloseAt => MonthRaceState.WaitAward;

    /// <summary>
    /// Only for code that runs while the window has a race as its data; without one, its users
    /// throw on null.
    /// </summary>
    QuestInfo Race => m_QuestInfo!;

    /// <summary>
    /// The race's id is part of the key, so the choice made in one race doesn't carry over to
    /// another.
    /// </summary>
    string DifficultyKey => $"Window_MonthRaceInfoScript_SetDifficulty_{Race.Id}";

    /// <summary>
    /// Empty both when no ranking is held for this difficulty and when the held one has no list.
    /// </summary>
    List<DHumanMonthRankingInfo> HeldRanking => Race.GetMonthRankData(m_Difficulty)?.HumanMonthRankingInfos ?? [];

    protected override void bindingData()
    {
        base.bindingData();
        Rect_RankLoading = Bind<SceneObject>("Panel/Rect_RankLoading");
        difficulties = Bind<TabMenu>("Rect_Top/Toggle_Menu");
        // SetDifficulty goes first because the two updates after it read m_Difficulty.
        difficulties.Begin(difficulty =>
        {
            SetDifficulty(difficulty);
            UpdateShowData();
            UpdateMyRank();
        });
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.UpdateMyMonthRank, UpdateMine);
        WhileOpen.Add(ApplicationCMD.UpdateMonthRank, OnUpdateMonthRank);
    }

    protected override void OpenData(QuestInfo quest)
    {
        // Reset before SetDifficulty, which may send a request at once, so that times left from an
        // earlier opening don't hold it back.
        m_SendMonthTime = m_SendMyMonthRanking = Never;
        Bind<Image>("Rect_Top/Image_Bg").Sprite = quest.IconBgSprite;
        // With nothing stored for this race, the current m_Difficulty is kept, which is Rare in a
        // new window.
        SetDifficulty(SettingsStore.GetInt(DifficultyKey, m_Difficulty));
    }

    protected override bool StaysOpenAfterEnd(ContestTab tab) => tab == ContestTab.Ranking;

    protected override void UpdateShowData()
    {
        base.UpdateShowData();
        SendMyMonthRanking();
    }

    protected override void UpdateLevelData()
    {
        // A difficulty without levels gives an empty list. The list is replaced before SetCount,
        // since the row callback indexes into it.
        m_QuestLevelInfos = Race.GetQuestLevelInfoDict(out _, m_Difficulty).GetValueOrDefault(m_Difficulty) ?? [];
        ListView_Level.SetCount(m_QuestLevelInfos.Count, KeepsPlaces);
    }

    protected override void UpdateRankData(bool keepPlace)
    {
        // Rows are drawn from this reference, not from HeldRanking, so the count and the indexed
        // list belong together even when the difficulty changes.
        runners = HeldRanking;
        ListView_Rank.SetCount(runners.Count, keepPlace);
    }

    protected override void UpdateAwardData()
    {
        m_QuestMonthRaceAwardInfos = Race.GetMonthRewardInfos(m_Difficulty);
        ListView_Awards.SetCount(m_QuestMonthRaceAwardInfos.Count, KeepsPlaces);
    }

    protected override ListItem OnLevelItemByIndex(ListView list, int index)
    {
        var level = m_QuestLevelInfos[index];
        var item = list.Take("Item");
        item.GetComponent<QuestMonthRaceLevelItemScript>()!
            .SetData(Race, level, () => QuestMapModel.Instance.WindowEditTeamByCondition(Id, Data, Race.Id, level.Id));
        return item;
    }

    protected override ListItem OnRankItemByIndex(ListView list, int index)
    {
        var runner = runners[index];
        var item = list.Take("Item");
        item.GetComponent<QuestMonthRaceRankItemScript>()!.SetData(runner, () => ShowRunner(runner.id));
        return item;
    }

    protected override ListItem OnAwardItemByIndex(ListView list, int index)
    {
        var item = list.Take("Item");
        item.GetComponent<QuestMonthRaceAwardItemScript>()!.SetData(m_QuestMonthRaceAwardInfos[index], MyRank);
        return item;
    }

    protected override void RequestRanking(QuestInfo quest) =>
        Net.Send(new CSMonthRanking { activitySN = quest.Id, difficultType = m_Difficulty }, true);

    /// <summary>The result of a battle that was left comes when the window is open again.</summary>
    void UpdateMine()
    {
        UpdateMyRank();
        UpdateMyScore(Race.GetMonthLevelTotalScore(m_Difficulty));
        // The set of levels is the same and only scores may have changed, so the rows are redrawn
        // without a new count.
        ListView_Level.Refresh();
    }

    void SetDifficulty(int difficulty)
    {
        m_Difficulty = difficulty;
        SettingsStore.SetInt(DifficultyKey, difficulty);
        difficulties.Show(difficulty);
        UpdateMyScore(Race.GetMonthLevelTotalScore(difficulty));
        // Comes after m_Difficulty is set, because both the request and the check for a held
        // ranking use it.
        SendMonthRanking();
    }

    /// <summary>A ranking that is held will do for a few seconds.</summary>
    void SendMonthRanking()
    {
        // IsDue stands on the left so that it runs on each call, even when the list is empty. With
        // 40 runners held, a change of tab 2 seconds after a request sends nothing; with none
        // held, it asks again.
        var isWanted = IsDue(ref m_SendMonthTime, SecondsBetweenRequests) || HeldRanking.Count == 0;
        // The sign shows only on the ranking tab and with a request on its way; a call that sends
        // none hides it.
        Rect_RankLoading.SetActive(isWanted && m_MenuIndex == ContestTab.Ranking);
        if (isWanted)
            RequestRanking(Race);
    }

    void SendMyMonthRanking()
    {
        // The request names no difficulty, so one interval serves all three.
        if (IsDue(ref m_SendMyMonthRanking, SecondsBetweenRequests))
            Net.Send(new CSMyMonthRanking { activitySN = Race.Id }, true);
    }

    void OnUpdateMonthRank()
    {
        UpdateRankData(keepPlace: true);
        UpdateMyRank();
        // The loading sign stays for another 0.3 seconds after the rows are set.
        SetTimeout(() => Rect_RankLoading.SetActive(false), LoadingSeconds);
    }

    /// <summary>With their team for this difficulty.</summary>
    void ShowRunner(long id)
    {
        // The team is looked up through the level or activity id that the race gives for this
        // difficulty; if that has no row, teamId is 0.
        var firstLevel = m_Difficulty switch
        {
            RaceDifficulty.Rare => Race.NormalLevelId,
            RaceDifficulty.Epic => Race.HardLevelId,
            _ => Race.LegendaryActiveId,
        };
        Window_RaidPlayerInfo.Open(
            new()
            {
                targetId = id,
                teamId = ConfActiveInfo.Get(firstLevel)?.teamId ?? 0,
                OpenRaidPlayerInfoType = OpenRaidPlayerInfoType.FromeMonthRace,
            }
        );
    }
}
