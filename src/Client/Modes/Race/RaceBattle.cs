/// <summary>A level of the monthly race. Its defeats offer a revival.</summary>
public sealed class RaceBattle : ContestBattle
{
    public override int Type => BattleType.QUEST_MONTH_RACE;

    public override string ComboColumn => nameof(ConfCombos.ComboBRtype5);

    protected override QuestMainType Event => QuestMainType.MonthRace;

    protected override int ResultWindow => WindowType.Window_MonthRaceResult;

    public override bool OfferRevival(Action declined) => RevivalOffer.Show(declined);

    public override void FreeBattle(BattleStart start)
    {
        // When EventOf finds no race for the activity, the player leaves by LeaveEndedEvent, as
        // there is nothing to open the race window with.
        if (EventOf(start.ActivitySn) is not { } race)
        {
            LeaveEndedEvent();
            return;
        }
        Jumps.EnterQuestScreen(false, 0, 0, false);
        WindowManager.ShowWindow(WindowType.Window_MonthRaceInfo, race);
        MessageQueueManager.Instance.CheckMessageQueue(MessageQueueType.MonthRacePassReward);
    }

    protected override void KeepScore(SCBattleResult reply, int score)
    {
        var levelId = (int)reply.targetId;
        // Without the race there is no record to write to, so the score, the notice and the
        // analytics are all skipped.
        if (Quests.GetQuestInfo(reply.activitySn) is not { } race)
            return;
        // Stored for defeats as well as wins, and before the notice, so that listeners who read
        // the score find the new one. TopScore is read after this too, so it already counts this
        // battle.
        race.SetMonthLevelPassScore(levelId, score);
        NotificationManager.Instance.Notify(ApplicationCMD.UpdateMyMonthRank);
        // A level without a row keeps its score and notice; only the analytics need the row.
        if (ConfActiveInfo.Get(levelId) is not { } level)
            return;
        var topScore = race.GetMonthLevelPassScore(levelId)?.TopScore ?? 0;
        if (!reply.win)
        {
            Analytics.FailedEQuestDataCollection(level.failedQuestData, levelId, Revived, score, topScore);
            return;
        }
        // A win is reported twice, with the win data and with the victory data of the level.
        Analytics.WinEQuestDataCollection(level.winQuestData, levelId, Revived, score, topScore);
        Analytics.VictoryEQuestDataCollection(level.victoryQuestData, levelId, Revived, score, topScore);
    }
}
