/// <summary>The home of the race or the tower: the time, the player's standing, and pages for levels, ranking, prizes and rules.</summary>
public abstract class ContestWindow : BoundWindow
{
    protected const double Never = double.NegativeInfinity;

    static readonly Vector2 tipBelow = new(0, -0.7f);

    TabMenu tabs = null!;
    Text Text_Time = null!;
    SceneObject Image_Time = null!;
    Text Text_PveEnergy = null!;
    int shownId;
    MonthRaceState shownPhase;

    /// <summary>The ranking's page renews itself, as the end is near.</summary>
    bool m_IsRequest;
    double m_RequestTime;

    protected override bool IsFullScreen => true;

    /// <summary>News of the events fill the lists anew while the player may be reading them, so they stay where they are.</summary>
    protected bool KeepsPlaces { get; private set; }

    protected ListView ListView_Level { get; private set; } = null!;

    protected ListView ListView_Rank { get; private set; } = null!;

    protected ListView ListView_Awards { get; private set; } = null!;

    /// <summary>It stays when the window closes, until another event is opened.</summary>
    protected ContestTab m_MenuIndex { get; private set; } = ContestTab.Levels;

    /// <summary>Null when the event is gone.</summary>
    protected abstract QuestInfo? m_QuestInfo { get; }

    protected abstract FightEnergy Energy { get; }

    protected abstract int MyRank { get; }

    /// <summary>From how many seconds before the end on the ranking renews itself, and how often.</summary>
    protected abstract (int Lead, int Interval) Renewal { get; }

    /// <summary>From this phase on an open window closes its pages. One that opens after the end has them closed at once.</summary>
    protected abstract MonthRaceState PagesCloseAt { get; }

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        Bind<GameButton>("Rect_Top/Rect_PveEnergy").Explains(Energy.TipTitle, Energy.TipText, tipBelow);
        Bind<ResourcesItem>("Rect_Top/Rect_Gem").OnShopClose = () => WindowManager.ShowWindow(Id, Data);
        Text_PveEnergy = Bind<Text>("Rect_Top/Rect_PveEnergy/Text");
        Text_Time = Bind<Text>("Rect_Top/Rect_Time/Text");
        Image_Time = Bind<SceneObject>("Rect_Top/Rect_Time/Clock");
        tabs = Bind<TabMenu>("Rect_MenuItems");
        tabs.Begin(tab => SetMenuState((ContestTab)tab), static () => Dialogs.Toast("event_quest_error_desc_1"));
        ListView_Level = Begin(Bind<ListView>("Panel/Rect_Level"), OnLevelItemByIndex);
        ListView_Rank = Begin(Bind<ListView>("Panel/Rect_Rank"), OnRankItemByIndex);
        ListView_Awards = Begin(Bind<ListView>("Panel/Rect_Awards"), OnAwardItemByIndex);

        static ListView Begin(ListView list, Func<ListView, int, ListItem?> rows)
        {
            list.Begin(0, rows, CommonUtil.GetListViewInitParam());
            return list;
        }
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.QUEST_LIST, Renew);
        WhileOpen.Add(ApplicationCMD.QUEST_DEL, OnUpdate);
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, InitTokenUI);
        WhileOpen.Every(Countdown.Step, OnUpdate);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    protected override void initUI()
    {
        if (m_QuestInfo is not { } quest)
            return;
        var lastOpened = $"{GetType().Name}_OpenData";
        if (SettingsStore.GetInt(lastOpened) != quest.Id)
        {
            SettingsStore.SetInt(lastOpened, quest.Id);
            m_MenuIndex = ContestTab.Levels;
        }
        m_IsRequest = false;
        shownId = quest.Id;
        shownPhase = quest.Phase;
        OpenData(quest);
        Bind<EventTitle>("Rect_Top/Title").Show(quest);
        InitTokenUI();
        SetEndTime(quest);
        UpdateMyRank();
        UpdateMenuState();
    }

    /// <summary>Takes what is the mode's own from the event, before a page shows.</summary>
    protected abstract void OpenData(QuestInfo quest);

    protected abstract bool StaysOpenAfterEnd(ContestTab tab);

    protected abstract void UpdateLevelData();

    protected abstract void UpdateRankData(bool keepPlace);

    protected abstract void UpdateAwardData();

    protected abstract ListItem OnLevelItemByIndex(ListView list, int index);

    protected abstract ListItem OnRankItemByIndex(ListView list, int index);

    protected abstract ListItem OnAwardItemByIndex(ListView list, int index);

    protected abstract void RequestRanking(QuestInfo quest);

    /// <summary>True at most once in so many seconds.</summary>
    protected static bool IsDue(ref double last, int seconds)
    {
        if (Clock.RealTime - last < seconds)
            return false;
        last = Clock.RealTime;
        return true;
    }

    protected virtual void InitTokenUI() => Text_PveEnergy.Content = $"{Energy.Amount}/{Energy.Most}";

    protected virtual void UpdateShowData()
    {
        switch (m_MenuIndex)
        {
            case ContestTab.Levels:
                UpdateLevelData();
                break;
            case ContestTab.Ranking:
                m_RequestTime = Clock.RealTime;
                UpdateRankData(KeepsPlaces);
                break;
            case ContestTab.Awards:
                UpdateAwardData();
                break;
        }
    }

    protected void UpdateMyScore(int score) => Bind<Text>("Rect_Top/Rect_Score/Score/Value").Content = ScoreText.OrDash(score);

    /// <summary>The prizes mark the band of that rank.</summary>
    protected void UpdateMyRank()
    {
        Bind<Text>("Rect_Top/Rect_Score/Ranking/Value").Content = ScoreText.OrDash(MyRank);
        if (m_MenuIndex == ContestTab.Awards)
            ListView_Awards.Refresh();
    }

    void Renew()
    {
        KeepsPlaces = m_QuestInfo?.Id == shownId;
        initUI();
        KeepsPlaces = false;
    }

    void OnUpdate()
    {
        // The tower's next round is announced in the moment in which the last one goes.
        if (m_QuestInfo is not { Phase: not MonthRaceState.End } quest || quest.Id != shownId)
        {
            closeUI();
            QuestMapModel.TellEventOver(null);
            return;
        }
        if (shownPhase != quest.Phase)
        {
            shownPhase = quest.Phase;
            if (shownPhase >= PagesCloseAt)
            {
                UpdateMenuState();
                RequestRanking(quest);
            }
        }
        RenewRanking(quest);
        SetEndTime(quest);
        InitTokenUI();
    }

    void RenewRanking(QuestInfo quest)
    {
        m_IsRequest |= shownPhase == MonthRaceState.Open && quest.SecondsLeft <= Renewal.Lead;
        if (m_IsRequest && shownPhase < PagesCloseAt && m_MenuIndex == ContestTab.Ranking && IsDue(ref m_RequestTime, Renewal.Interval))
            RequestRanking(quest);
    }

    void SetEndTime(QuestInfo quest)
    {
        Image_Time.SetActive(shownPhase < MonthRaceState.WaitAward);
        Text_Time.Content = shownPhase switch
        {
            < MonthRaceState.WaitAward => TextOf("event_quest_end_time_001") + Countdown.Text(quest.SecondsLeft),
            MonthRaceState.WaitAward => TextOf("event_quest_processing_txt"),
            _ => TextOf("event_quest_end_txt_001"),
        };
    }

    void UpdateMenuState()
    {
        foreach (var tab in Enum.GetValues<ContestTab>())
            tabs.SetOpen((int)tab, IsOpen(tab));
        SetMenuState(IsOpen(m_MenuIndex) ? m_MenuIndex : ContestTab.Ranking);

        bool IsOpen(ContestTab tab) => shownPhase < MonthRaceState.WaitAward || StaysOpenAfterEnd(tab);
    }

    void SetMenuState(ContestTab tab)
    {
        m_MenuIndex = tab;
        tabs.Show((int)tab);
        ListView_Level.SceneObject.SetActive(tab == ContestTab.Levels);
        ListView_Rank.SceneObject.SetActive(tab == ContestTab.Ranking);
        ListView_Awards.SceneObject.SetActive(tab == ContestTab.Awards);
        Bind<SceneObject>("Panel/Rect_Help").SetActive(tab == ContestTab.Help);
        UpdateShowData();
    }
}
