/*
 * Turns the server's messages about events into the model's state and tells the rest of the client
 * by notifications. A full list empties the store and fills it through Store, which also picks the
 * current race, tower and special event; later messages add, change or remove single events. The
 * count of new events is kept in questRedDot and mirrored in the red dot of the quests, so both
 * have to change together. Answers to battle starts go on to BattleServerModel when accepted,
 * while refusals end in TellRefusal, which can lead the player back to the map.
 */
using Orvex.Net;

// What the server tells of events.
public partial class QuestMapModel
{
    public void SCActivityBarrierInit(SCActivityBarrierInit message)
    {
        // Tables may have been updated since the model was made.
        InitConfig();
        m_QuestInfoDict.Clear();
        // Store only ever sets these three, so they are emptied here; otherwise one could keep an
        // event that the new list lacks.
        CurMonthRaceQuestInfo = null;
        CurBabylonTowerInfo = null;
        CurSpecialQuestInfo = null;
        // ConvertAll stores the whole list before the count begins. The result replaces the old
        // count: three events with two of them new give 2, whatever stood there before.
        questRedDot = message.infos.ConvertAll(Store).Count(static quest => quest.IsNew);
        RedDotManager.Instance.SetPoint(RedDotType.Quests, questRedDot);
        NotificationManager.Instance.Notify(ApplicationCMD.QUEST_LIST);
    }

    public void SCActivityBarrierAdd(SCActivityBarrierAdd message) => Announce(Store(message.barrierInfos));

    public void SCActivityBarrierUpdate(SCActivityBarrierUpdate message)
    {
        foreach (var changed in message.barrierInfos)
        {
            // An update for an unknown event is skipped and creates nothing.
            if (GetQuestInfo(changed.activeRefresh.activitySN) is not { } quest)
                continue;
            // Must be compared before SetQuestInfo overwrites IsNew. A change from false to true
            // counts one more; an event that was new already is not counted twice.
            if (changed.isNew && !quest.IsNew)
                CountNew();
            quest.SetQuestInfo(changed);
            NotificationManager.Instance.Notify(ApplicationCMD.QUEST_UPDATE, quest);
        }
    }

    public void SCActivityBarrierDel(SCActivityBarrierDel message)
    {
        if (!m_QuestInfoDict.Remove(message.activitySN, out var quest))
            return;
        // SetQuestEventHeroRecord has handed the used heroes of a champion event to the team
        // editor's model, where they would outlive the event.
        if (quest is { MainType: QuestMainType.ActiveLevel, Level: EventRarity.Champion })
            EditTeamNewModel.Instance.SetQuestChampionEventTeamUsedHero([]);
        if (quest.MainType == QuestMainType.BabylonTower)
            BabylonTowerModel.Instance.ClearData();
        // Compares by id, so a current event other than the removed one stays.
        CurMonthRaceQuestInfo = Left(CurMonthRaceQuestInfo);
        CurBabylonTowerInfo = Left(CurBabylonTowerInfo);
        CurSpecialQuestInfo = Left(CurSpecialQuestInfo);
        // One that the player has seen is in the badge no more, but others may be.
        if (quest.IsNew)
        {
            // Opening the map sets the count to 0 while events may still be marked as new; the
            // floor keeps a removal after that from taking it to -1.
            questRedDot = Math.Max(questRedDot - 1, 0);
            RedDotManager.Instance.SetPoint(RedDotType.Quests, 1, RedDotManager.Lower);
        }
        // Listeners get the id here, whereas QUEST_ADD and QUEST_UPDATE carry the event itself.
        NotificationManager.Instance.Notify(ApplicationCMD.QUEST_DEL, quest.Id);

        QuestInfo? Left(QuestInfo? current) => current?.Id == quest.Id ? null : current;
    }

    public void CSClearAllActivityNewStatus() => Net.Send(new CSClearAllActivityNewStatus(), false);

    public void SCClearAllActivityNewStatus(SCClearAllActivityNewStatus message)
    {
        if (!message.result)
            return;
        // The marks go only once the server has confirmed. The loop runs over the live dictionary,
        // so nothing called from it may add an event: a new key would make the enumeration throw.
        foreach (var quest in m_QuestInfoDict.Values.Where(static quest => quest.IsNew))
        {
            quest.IsNew = false;
            NotificationManager.Instance.Notify(ApplicationCMD.QUEST_UPDATE, quest);
        }
    }

    public void OnSCBeginnerQuestInit(SCBeginnerQuestInit message)
    {
        // Bypasses Store, so the beginner quests never become one of the current events. A
        // repeated message replaces the record under the same id.
        var quest = new QuestInfo();
        quest.SetNewbieQuestData(message);
        m_QuestInfoDict[quest.Id] = quest;
        // It comes with every login, so it is news only while a level waits.
        if (AnyNewbieQuestCanFight)
            CountNew();
        NotificationManager.Instance.Notify(ApplicationCMD.QUEST_ADD, quest);
    }

    public void OnSCBeginnerQuestUpdate(SCBeginnerQuestUpdate message)
    {
        // Without a preceding init there is no record to update. From the message only the levels'
        // opening times are taken over.
        if (GetQuestInfo(NewbieQuestId) is not { } quest)
            return;
        SetNewbieQuestLevelInfo(message.infos);
        NotificationManager.Instance.Notify(ApplicationCMD.QUEST_UPDATE, quest);
    }

    public void SetNewbieQuestLevelInfo(List<DBeginnerQuestInfo> infos)
    {
        // Milliseconds become whole seconds, as GetLevelState compares them with a timestamp in
        // seconds: 90,500 becomes 90. A level without a record is passed over.
        foreach (var info in infos)
            GetQuestLevelInfo(info.sn)?.ActiveTime = info.activeTime / 1000;
    }

    public void SCStageLevelActivityBattle(SCStageLevelActivityBattle message)
    {
        if (NoteStart(message, message.errorCode))
            BattleServerModel.Instance.SCStageLevelActivityBattle(message);
    }

    /// <summary>Counts the start of an event's level or a tower's floor. False for a refusal, which the player is told of.</summary>
    public static bool NoteStart(ILevelStart answer, int errorCode)
    {
        // A level without a row is merely not counted; the start still goes through, because the
        // return value depends on the server's result alone.
        if (!answer.result)
            TellRefusal(answer.GetType().Name, errorCode);
        else if (LevelOf(answer.Level) is { } row)
        {
            DataCollectionManager.Instance.EnterQuestCollection(row.enterQuestData, row.sn);
            DataCollectionManager.Instance.AttackQuestCollection(row.attackQuestData, row.sn);
        }
        return answer.result;
    }

    public void SCMonthBattle(SCMonthBattle message)
    {
        if (!message.result)
        {
            TellRefusal(nameof(SCMonthBattle), message.errorCode);
            return;
        }
        // The race is counted by its own pair of collection methods, so it can't go through
        // NoteStart.
        if (LevelOf(message.info) is { } row)
        {
            DataCollectionManager.Instance.EnterEQuestDataCollection(row.enterQuestData, row.sn);
            DataCollectionManager.Instance.AttackEQuestDataCollection(row.attackQuestData, row.sn);
        }
        BattleServerModel.Instance.SCMonthBattle(message);
    }

    public void SCBeginnerQuestBattle(SCBeginnerQuestBattle message)
    {
        if (message.result)
            BattleServerModel.Instance.SCNewBieActivityBattle(message);
        else
            TellRefusal(nameof(SCBeginnerQuestBattle), message.errorCode);
    }

    public void SCMyMonthRanking(SCMyMonthRanking message)
    {
        // The notification goes out even if the event is unknown here and the ranks are dropped,
        // so listeners can't take a stored record for granted.
        GetQuestInfo(message.activitySN)?.SetMyRank(message.easyRank, message.hardRank, message.legendRank);
        NotificationManager.Instance.Notify(ApplicationCMD.UpdateMyMonthRank, message);
    }

    public void SCMonthRanking(SCMonthRanking message)
    {
        GetQuestInfo(message.activitySN)?.SetMonthRankData(message);
        NotificationManager.Instance.Notify(ApplicationCMD.UpdateMonthRank, message);
    }

    public void SCAllPassReward(SCAllPassReward message)
    {
        // Without a prize in the message nothing is queued.
        if (message.dropInfo != null)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.MonthRacePassReward, false, message);
    }

    public void SCMonthReward(SCMonthReward message) =>
        MessageQueueManager.Instance.AddMessage(MessageQueueType.MonthRaceReward, false, message);

    /// <param name="leave">Runs however the notice is closed.</param>
    public static void TellEventOver(Action? leave) =>
        Dialogs.Tell("event_quest_error_title_1", TextOf("event_quest_error_desc_1"), leave, leave);

    QuestInfo Store(DActivityBarrierInfo barrierInfo)
    {
        var quest = new QuestInfo();
        quest.SetQuestInfo(barrierInfo);
        // The last stored event of a kind becomes the current one. An event with levels and
        // another rarity, such as Champion, is only put in the dictionary.
        if (quest.MainType == QuestMainType.MonthRace)
            CurMonthRaceQuestInfo = quest;
        else if (quest.MainType == QuestMainType.BabylonTower)
            CurBabylonTowerInfo = quest;
        else if (quest is { HasLevelList: true, Level: EventRarity.Rare or EventRarity.Talent or EventRarity.ClassTrial })
            CurSpecialQuestInfo = quest;
        // Replaces a record with the same id. Whoever holds the old object gets the new one
        // through QuestInfo.Latest.
        return m_QuestInfoDict[quest.Id] = quest;
    }

    void Announce(QuestInfo quest)
    {
        CountNew();
        NotificationManager.Instance.Notify(ApplicationCMD.QUEST_ADD, quest);
    }

    void CountNew()
    {
        questRedDot++;
        RedDotManager.Instance.SetPoint(RedDotType.Quests, 1, RedDotManager.Raise);
    }

    /// <summary>
    /// Null both when the message carries no battle and when the level has no row; callers then
    /// skip the counting.
    /// </summary>
    static ConfActiveInfo? LevelOf(ILevelBattle? info) => info == null ? null : ConfActiveInfo.Get(info.levelId);

    static void TellRefusal(string answer, int errorCode)
    {
        // Sent for every refusal, Ignored included, for which nothing else happens. Over and
        // Closed show the notice and return to the map when it is closed; other codes are logged
        // and return at once.
        NotificationManager.Instance.Notify(ApplicationCMD.BATTLE_START_REFUSED);
        if (errorCode is EventRefusal.Over or EventRefusal.Closed)
        {
            TellEventOver(BackToMap);
        }
        else if (errorCode != EventRefusal.Ignored)
        {
            LogHub.Info($"{answer} errorCode : {errorCode}");
            // Goes before the dialog, since BackToMap hides all windows and should not take the
            // message along.
            BackToMap();
            Dialogs.Refused();
        }
    }

    static void BackToMap()
    {
        // The windows go first; then the map's screen, if open, hears the message and glides back
        // to its overview.
        WindowManager.HideAllWindow();
        NotificationManager.Instance.Notify(ApplicationCMD.JumpQuestInfoToQuestMap);
    }
}
