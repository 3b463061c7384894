// How a level of an event starts.
public partial class BattleServerModel
{
    public void SCStageLevelActivityBattle(SCStageLevelActivityBattle reply) =>
        StartEventLevel(BattleType.QUEST_ACTIVITY_LEVEL, reply, ApplicationCMD.QUEST_BATTLE);

    public void SCNewBieActivityBattle(SCBeginnerQuestBattle reply) =>
        StartEventLevel(BattleType.NEWBIE_BATTLE, reply, ApplicationCMD.NEWBIE_BATTLE);

    /// <summary>
    /// Announces the battle, with dBattleResult, only if StartLevel answers true; otherwise nothing
    /// is sent from here. The two callers above pass no blessings.
    /// </summary>
    void StartEventLevel(int battleType, ILevelStart reply, string announcement, IReadOnlyList<(int SkillId, int Level)>? blessings = null)
    {
        if (StartLevel(battleType, reply, blessings))
            Announce(announcement, dBattleResult);
    }
}
