/// <summary>What the analytics hear of a battle. The numbers of the events stand in the level's row.</summary>
public static class BattleAnalytics
{
    static DataCollectionManager Events => DataCollectionManager.Instance;

    /// <summary>
    /// Read from the running BattleManager at the moment of sending, so events that carry it must
    /// be sent while that instance still exists.
    /// </summary>
    static int Revived => BattleManager.Instance.IsGemRevive;

    /// <summary>The server has started a level of the campaign, or an outpost's duel.</summary>
    public static void Attack(int levelId)
    {
        if (ConfLevelInfo.Get(levelId) is not { } level)
            return;
        // The enter event is sent only until the level has been passed, the attack event below on
        // every start.
        if (!WorldMapModel.Instance.IsPassLevel(levelId))
            Events.EnterMissionCollection(level.enterMissionData, levelId);

        Events.AttackMissionCollection(level.attackMissionData, levelId);
    }

    /// <summary>
    /// At most one branch runs: campaign, then activity quest, then month race or newbie battle.
    /// Other types send nothing. Campaign numbers are sent only when above zero, while quest and
    /// race numbers go out as they are.
    /// </summary>
    public static void EnterBattleCollection(BattleStart start)
    {
        if (MissionOf(start) is { } level)
        {
            // Only the campaign tests for a first entry here; the branches below send their
            // first-entry event on every entry.
            if (BattleServerModel.Instance.IsFrist && level.firstEnterBattleData > 0)
                Events.FirstEnterBattleCollection(level.firstEnterBattleData);
            if (level.enterBattleData > 0)
                Events.EnterBattleCollection(level.enterBattleData, level.sn);
        }
        else if (QuestOf(start, BattleType.QUEST_ACTIVITY_LEVEL) is { } quest)
        {
            Events.QuestFirstEnterBattleCollection(quest.firstEnterBattleData, quest.sn);
            Events.QuestEnterBattleCollection(quest.enterBattleData, quest.sn);
        }
        else if (QuestOf(start, BattleType.QUEST_MONTH_RACE, BattleType.NEWBIE_BATTLE) is { } race)
        {
            Events.EQuestFirstEnterBattleCollection(race.firstEnterBattleData, race.sn);
            Events.EQuestEnterBattleCollection(race.enterBattleData, race.sn);
        }
    }

    public static void KillWaveCollection(BattleStart start, int wave)
    {
        // A campaign level whose number is 0 fails this pattern and falls through to the type
        // tests, which send nothing unless its type is listed there.
        if (MissionOf(start) is { killWaveData: > 0 } level)
            Events.KillWaveCollection(level.killWaveData, wave, level.sn);
        else if (QuestOf(start, BattleType.QUEST_ACTIVITY_LEVEL) is { } quest)
        {
            Events.FirstQuestFirstKillWave(quest.firstKillWaveData, wave, quest.sn);
            Events.QuestKillWaveCollection(quest.killWaveData, wave, quest.sn);
        }
        else if (QuestOf(start, BattleType.QUEST_MONTH_RACE, BattleType.NEWBIE_BATTLE) is { } race)
        {
            // The race events take the wave last, the quest events above take it before the
            // level's sn. Keep each order when adding a call.
            Events.EQuestFirstKillWaveCollection(race.firstKillWaveData, race.sn, wave);
            Events.EQuestKillWaveCollection(race.killWaveData, race.sn, wave);
        }
    }

    /// <summary>
    /// The newbie battle is grouped with the activity quests here, though entry and waves treat it
    /// as a race. A month race matches neither case and sends nothing; RaceScored has events for
    /// its end.
    /// </summary>
    public static void BattleEndDataCollection(BattleStart start, bool win)
    {
        if (MissionOf(start) is { } level)
        {
            // A number of 0 silences its own outcome only: a win with victoryMissionData 0 sends
            // nothing, as the second test asks for a loss.
            if (win && level.victoryMissionData > 0)
                Events.VictoryMissionDataCollection(level.victoryMissionData, Revived, level.sn);
            else if (!win && level.failedMissionData > 0)
                Events.FailedMissionDataCollection(level.failedMissionData, Revived, level.sn);
        }
        else if (QuestOf(start, BattleType.QUEST_ACTIVITY_LEVEL, BattleType.NEWBIE_BATTLE) is { } quest)
        {
            if (win)
                Events.VictoryQuestDataCollection(quest.victoryQuestData, Revived, quest.sn);
            else
                Events.FailedQuestDataCollection(quest.failedQuestData, Revived, quest.sn);
        }
    }

    /// <summary>
    /// Uses winMissionData, a number apart from the victoryMissionData that BattleEndDataCollection
    /// sends for a won level, so the two events don't replace each other.
    /// </summary>
    public static void MissionWon(ConfLevelInfo level) => Events.WinMissionDataCollection(level.winMissionData, Revived, level.sn);

    public static void QuestWon(ConfActiveInfo level) => Events.WinQuestDataCollection(level.winQuestData, Revived, level.sn);

    /// <summary>
    /// A loss sends one event and a win two, each with the score and the top score. These calls
    /// take sn before Revived, the other way round from QuestWon.
    /// </summary>
    public static void RaceScored(ConfActiveInfo level, bool win, int score, int topScore)
    {
        if (!win)
        {
            Events.FailedEQuestDataCollection(level.failedQuestData, level.sn, Revived, score, topScore);
            return;
        }

        Events.WinEQuestDataCollection(level.winQuestData, level.sn, Revived, score, topScore);
        Events.VictoryEQuestDataCollection(level.victoryQuestData, level.sn, Revived, score, topScore);
    }

    /// <summary>
    /// Shares the quest events with BattleEndDataCollection and QuestWon, but passes a fixed 0
    /// where those pass Revived.
    /// </summary>
    public static void FloorScored(ConfActiveInfo level, bool win)
    {
        if (!win)
        {
            Events.FailedQuestDataCollection(level.failedQuestData, 0, level.sn);
            return;
        }

        Events.WinQuestDataCollection(level.winQuestData, 0, level.sn);
        Events.VictoryQuestDataCollection(level.victoryQuestData, 0, level.sn);
    }

    /// <summary>
    /// Event levels are turned away before the lookup, so an id that also occurs among the campaign
    /// levels is not taken for one of them.
    /// </summary>
    static ConfLevelInfo? MissionOf(BattleStart start) => start.IsEventLevel ? null : ConfLevelInfo.Get(start.LevelId);

    /// <summary>
    /// Null when the type is not listed or the level has no row; the callers use that to try their
    /// next case.
    /// </summary>
    static ConfActiveInfo? QuestOf(BattleStart start, params int[] types) =>
        types.Contains(start.Type) ? ConfActiveInfo.Get(start.LevelId) : null;
}
