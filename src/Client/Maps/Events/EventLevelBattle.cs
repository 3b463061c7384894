/// <summary>A level of an event that comes and goes: a quest, the champions or a class's trial.</summary>
public sealed class EventLevelBattle : EventBattle
{
    public override int Type => BattleType.QUEST_ACTIVITY_LEVEL;

    /// <summary>
    /// Start must be set, so ask only once a battle has started. Champions have their own text;
    /// other events, and one that is no longer found, use the common one.
    /// </summary>
    public override string PriceOfFlight =>
        Quests.GetQuestInfo(BattleServerModel.Instance.Start!.ActivitySn) is { Level: EventRarity.Champion }
            ? TextOf("champions_flee_desc")
            : base.PriceOfFlight;

    public override bool Keep(SCBattleResult reply)
    {
        // Only the report depends on the win and the row; the quest is updated by the base in
        // either case, and its answer is passed on.
        if (reply.win && ConfActiveInfo.Get((int)reply.targetId) is { } level)
            Analytics.WinQuestDataCollection(level.winQuestData, Revived, level.sn);

        return base.Keep(reply);
    }

    /// <summary>
    /// Replaces the base's reports instead of adding to them: calling the base too would report the
    /// level a second time under the EQuest events.
    /// </summary>
    public override void EnterBattleCollection(int levelId)
    {
        if (ConfActiveInfo.Get(levelId) is not { } level)
            return;
        Analytics.QuestFirstEnterBattleCollection(level.firstEnterBattleData, levelId);
        Analytics.QuestEnterBattleCollection(level.enterBattleData, levelId);
    }

    public override void KillWaveCollection(int levelId, int wave)
    {
        if (ConfActiveInfo.Get(levelId) is not { } level)
            return;
        // Here the wave comes before the level, the other way round than in the base's calls. Both
        // are ints, so a swap would compile unnoticed.
        Analytics.FirstQuestFirstKillWave(level.firstKillWaveData, wave, levelId);
        Analytics.QuestKillWaveCollection(level.killWaveData, wave, levelId);
    }
}
