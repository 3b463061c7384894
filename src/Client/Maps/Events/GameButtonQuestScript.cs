/// <summary>The events button of the HUD. It shows what kind of event is on, and has each tower and each race announced once.</summary>
public class GameButtonQuestScript : Follower
{
    public SceneObject Rect_None = null!;
    public SceneObject Rect_MonthRace = null!;
    public SceneObject Rect_Special = null!;

    /// <summary>
    /// SetMonthRaceState compares the player's level with this, so OnCreate fills it before the
    /// first call.
    /// </summary>
    int m_NeedPlayerLv;

    protected override void OnCreate()
    {
        m_NeedPlayerLv = EventRules.NeededLevel;
        SetMonthRaceState();
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.CheckMainUIFunctionBtnOpen, SetMonthRaceState);
        whileShown.CountDown(SetMonthRaceState);
    }

    public void SetMonthRaceState()
    {
        var events = QuestMapModel.Instance;
        // Starts as the empty look, which stays when the player is below the needed level; nothing
        // is announced then either.
        var look = Rect_None;
        if (PlayerModel.Instance.Level >= m_NeedPlayerLv)
        {
            if (events.CurSpecialQuestInfo != null)
                look = Rect_Special;
            // The checks follow one another without an else. An open tower or race therefore
            // replaces the special look, and with both open each is announced although they share
            // one look.
            if (events.CurBabylonTowerInfo is { CurBTState: BabylonTowerState.Open } tower)
            {
                look = Rect_MonthRace;
                MessageQueueManager.Instance.Announce(tower, "Window_BabylonTowerOpen", MessageQueueType.BabylonTowerOpen);
            }
            if (events.CurMonthRaceQuestInfo is { CurMonthRaceState: MonthRaceState.Open } race)
            {
                look = Rect_MonthRace;
                MessageQueueManager.Instance.Announce(race, "Window_MonthRaceOpen", MessageQueueType.MonthRace);
            }
        }
        // Switching all three from the one chosen object turns the previous look off in the same
        // pass.
        Rect_None.SetActive(look == Rect_None);
        Rect_MonthRace.SetActive(look == Rect_MonthRace);
        Rect_Special.SetActive(look == Rect_Special);
    }
}
