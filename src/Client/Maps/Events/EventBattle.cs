/// <summary>A level of an event, as most events have them: a list that the player works through.</summary>
public abstract class EventBattle : BattleKind
{
    public override string ComboColumn => nameof(ConfCombos.ComboBRtype4);

    public override bool CanWait => true;

    protected static QuestMapModel Quests => QuestMapModel.Instance;

    protected static DataCollectionManager Analytics => DataCollectionManager.Instance;

    protected static int Revived => BattleManager.Instance.IsGemRevive;

    /// <summary>
    /// Null when the table has no such level.
    /// </summary>
    public override CommonLevelInfo? LevelInfo(int levelId) =>
        ConfActiveInfo.Get(levelId) is { } level ? new CommonLevelInfo().Init(level) : null;

    /// <summary>
    /// A level without a row is looked up as battlefield 0.
    /// </summary>
    public override ConfBattleMap? Battlefield(int levelId) => ConfBattleMap.Get(ConfActiveInfo.Get(levelId)?.battlefield ?? 0);

    /// <summary>
    /// Without a result to show, it goes straight back to the event's list, or home if the event is
    /// over.
    /// </summary>
    public override void FreeBattle(BattleStart start) => BackToList(ListOf(start.ActivitySn), start.LevelId);

    /// <summary>
    /// A win is entered in the quest under the level's id, a defeat leaves it unchanged. EventIdOf
    /// turns the reply's number into that of the quest, which differs for the beginners' quests.
    /// </summary>
    public override bool Keep(SCBattleResult reply)
    {
        if (reply.win)
            Quests.SetQuestInfo(EventIdOf(reply.activitySn), (int)reply.targetId);

        return false;
    }

    public override void ShowResult(SCBattleResult reply, bool isFirst)
    {
        var quest = ListOf(reply.activitySn);
        // After a flight there is no result window, only the way back to the list. A missing quest
        // takes the same way, and BackToList then leads home with a message.
        if (quest == null || IsFled)
        {
            BackToList(quest, (int)reply.targetId);
            return;
        }
        // The quest's own id replaces the one from the reply, because EventIdOf may have led to
        // another event than activitySn names.
        Window_BattleResultScript.Open(BattleResultData.Of(reply) with { Id = quest.Id });
        BattleExits.ShowScreen(false);
    }

    public override void EnterBattleCollection(int levelId)
    {
        // Without a row there are no settings to report with, so nothing is sent; the two methods
        // below do the same.
        if (ConfActiveInfo.Get(levelId) is not { } level)
            return;
        Analytics.EQuestFirstEnterBattleCollection(level.firstEnterBattleData, levelId);
        Analytics.EQuestEnterBattleCollection(level.enterBattleData, levelId);
    }

    public override void KillWaveCollection(int levelId, int wave)
    {
        if (ConfActiveInfo.Get(levelId) is not { } level)
            return;
        Analytics.EQuestFirstKillWaveCollection(level.firstKillWaveData, levelId, wave);
        Analytics.EQuestKillWaveCollection(level.killWaveData, levelId, wave);
    }

    public override void BattleEndDataCollection(int levelId, bool win)
    {
        if (ConfActiveInfo.Get(levelId) is not { } level)
            return;
        // A win and a defeat are reported from different columns of the level, both with the
        // revival value.
        if (win)
            Analytics.VictoryQuestDataCollection(level.victoryQuestData, Revived, levelId);
        else
            Analytics.FailedQuestDataCollection(level.failedQuestData, Revived, levelId);
    }

    /// <summary>The server pays for a battle that began in time, but the event's windows are gone.</summary>
    protected static void LeaveEndedEvent()
    {
        BattleExits.GoHome();
        Dialogs.Tell("event_quest_error_title_1", TextOf("event_ended_in_battle"));
    }

    /// <param name="activitySn">The event of which the battle's messages speak.</param>
    protected virtual int EventIdOf(int activitySn) => activitySn;

    /// <summary>
    /// The one place that decides where the player lands: a null quest leads home with a message,
    /// any other to its list at this level.
    /// </summary>
    static void BackToList(QuestInfo? quest, int levelId)
    {
        if (quest == null)
            LeaveEndedEvent();
        else
            Jumps.Jump(eJumpType.QuestMap, quest.Id, levelId, false);
    }

    /// <summary>Null when the event is over, or is none with a list of levels.</summary>
    QuestInfo? ListOf(int activitySn) => Quests.GetQuestInfo(EventIdOf(activitySn)) is { HasLevelList: true } quest ? quest : null;
}
