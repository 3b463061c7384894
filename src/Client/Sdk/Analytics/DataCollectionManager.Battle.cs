// The way through a battle. The numbers of the events stand in the rows of the levels.
public partial class DataCollectionManager
{
    // Levels of the campaign

    public void EnterMissionCollection(int sn, int levelId) => Mission(sn, levelId);

    /// <summary>
    /// The method's name doesn't reach the event. Only sn decides what is sent, by picking the row
    /// with the key and type, so the caller must pass the number that belongs to this step.
    /// </summary>
    public void AttackMissionCollection(int sn, int levelId) => Mission(sn, levelId);

    public void EnterBattleCollection(int sn, int levelId) => Mission(sn, levelId);

    /// <summary>
    /// The wave comes before the level here, while the methods of the monthly race take the level
    /// first. All are ints, so a swap compiles and sends wrong numbers.
    /// </summary>
    public void KillWaveCollection(int sn, int wave, int levelId) => Mission(sn, levelId, ("wave", wave));

    /// <summary>
    /// The revive value is sent as it is given, also when it is 0.
    /// </summary>
    public void WinMissionDataCollection(int sn, int revive, int levelId) => Mission(sn, levelId, ("revive", revive));

    public void VictoryMissionDataCollection(int sn, int revive, int levelId) => Mission(sn, levelId, ("revive", revive));

    public void FailedMissionDataCollection(int sn, int revive, int levelId) => Mission(sn, levelId, ("revive", revive));

    /// <summary>The first battle for a level; only a patch gives it an event.</summary>
    public void FirstEnterBattleCollection(int sn) { }

    /// <summary>The first time that a wave is beaten; only a patch gives it an event.</summary>
    public void FirstKillWaveCollection(int sn, int wave) { }

    // Levels of events, and floors of the tower

    public void EnterQuestCollection(int sn, int levelId) => Quest(sn, levelId);

    /// <summary>
    /// Levels of events look up sn in a different table from the campaign's, so numbers can't be
    /// exchanged between the two groups.
    /// </summary>
    public void AttackQuestCollection(int sn, int levelId) => Quest(sn, levelId);

    public void QuestFirstEnterBattleCollection(int sn, int levelId) => Quest(sn, levelId);

    public void QuestEnterBattleCollection(int sn, int levelId) => Quest(sn, levelId);

    /// <summary>
    /// The revive value goes into the optional last argument of Quest and is sent under the name in
    /// the row's value2.
    /// </summary>
    public void WinQuestDataCollection(int sn, int revive, int levelId) => Quest(sn, levelId, revive);

    public void VictoryQuestDataCollection(int sn, int revive, int levelId) => Quest(sn, levelId, revive);

    public void FailedQuestDataCollection(int sn, int revive, int levelId) => Quest(sn, levelId, revive);

    /// <summary>
    /// The wave takes the same slot that carries the revive value in the win and fail events; the
    /// row's value2 has to name it accordingly.
    /// </summary>
    public void FirstQuestFirstKillWave(int sn, int wave, int levelId) => Quest(sn, levelId, wave);

    public void QuestKillWaveCollection(int sn, int wave, int levelId) => Quest(sn, levelId, wave);

    // Levels of the monthly race

    public void EnterEQuestDataCollection(int sn, int levelDataSn)
    {
        // Each step of the race has a table of its own, so sn is only meaningful together with the
        // method it is passed to. Without a row nothing is sent.
        if (ConfEnterEQuestData.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn));
    }

    public void AttackEQuestDataCollection(int sn, int levelDataSn)
    {
        if (ConfAttackEQuestData.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn));
    }

    public void EQuestFirstEnterBattleCollection(int sn, int levelDataSn)
    {
        // Unlike Quest, the member's name is fixed here and not read from the row.
        if (ConfEQuestFirstEnterBattle.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn));
    }

    public void EQuestEnterBattleCollection(int sn, int levelDataSn)
    {
        if (ConfEQuestEnterBattle.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn));
    }

    public void EQuestFirstKillWaveCollection(int sn, int levelDataSn, int wave)
    {
        // The level is sent before the wave, matching the order of the parameters.
        if (ConfEQuestFirstKillWave.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn), ("wave", wave));
    }

    public void EQuestKillWaveCollection(int sn, int levelDataSn, int wave)
    {
        if (ConfEQuestKillWave.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn), ("wave", wave));
    }

    public void WinEQuestDataCollection(int sn, int levelDataSn, int revive, int score, int highscore)
    {
        // The score and the high score are passed on untouched; nothing here compares them or
        // updates a record, so the caller must have both final values ready.
        if (ConfWinEQuestData.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn), ("revive", revive), ("score", score), ("highscore", highscore));
    }

    public void VictoryEQuestDataCollection(int sn, int levelDataSn, int revive, int score, int highscore)
    {
        if (ConfVictoryEQuestData.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn), ("revive", revive), ("score", score), ("highscore", highscore));
    }

    public void FailedEQuestDataCollection(int sn, int levelDataSn, int revive, int score, int highscore)
    {
        if (ConfFailedEQuestData.Get(sn) is { } row)
            Send(row.key, row.type, sn, ("levelDataSn", levelDataSn), ("revive", revive), ("score", score), ("highscore", highscore));
    }

    // Battles between players

    public void RaidDataCollection(
        int sn,
        int attackPlayerPrimitiveTrophy,
        int attackPlayerChangedTrophy,
        int attackPlayerPrimitiveRank,
        int attackPlayerChangedRank,
        int attackedPlayerPrimitiveTrophy,
        int attackedPlayerChangedTrophy,
        int attackedPlayerPrimitiveRank,
        int attackedPlayerChangedRank,
        int battleResult
    )
    {
        // One row covers the whole raid, whatever its result; the result travels as a member of
        // the event.
        if (ConfRaidData.Get(sn) is { } row)
        {
            // The parameters' own names become the names of the members, so renaming a parameter
            // changes the data that is sent.
            Send(
                row.key,
                row.type,
                sn,
                (nameof(attackPlayerPrimitiveTrophy), attackPlayerPrimitiveTrophy),
                (nameof(attackPlayerChangedTrophy), attackPlayerChangedTrophy),
                (nameof(attackPlayerPrimitiveRank), attackPlayerPrimitiveRank),
                (nameof(attackPlayerChangedRank), attackPlayerChangedRank),
                (nameof(attackedPlayerPrimitiveTrophy), attackedPlayerPrimitiveTrophy),
                (nameof(attackedPlayerChangedTrophy), attackedPlayerChangedTrophy),
                (nameof(attackedPlayerPrimitiveRank), attackedPlayerPrimitiveRank),
                (nameof(attackedPlayerChangedRank), attackedPlayerChangedRank),
                (nameof(battleResult), battleResult)
            );
        }
    }

    /// <summary>
    /// The level comes first and the extra members follow. KillWaveCollection(7, 3, 120) looks up
    /// row 7 and sends levelDataSn 120 and wave 3.
    /// </summary>
    static void Mission(int sn, int levelId, params (string, object?)[] more)
    {
        // A number without a row is skipped silently, so a missing row shows up only as a missing
        // event.
        if (ConfS3LevelData.Get(sn) is { } row)
            Send(row.key, row.type, sn, [("levelDataSn", levelId), .. more]);
    }

    // The row names the members.
    static void Quest(int sn, int levelId, int? more = null)
    {
        // The test is for null and not for 0, so a value of 0 is still sent.
        // WinQuestDataCollection(5, 0, 12) sends 12 under value1 and 0 under value2, while
        // EnterQuestCollection(5, 12) sends only the first.
        if (ConfQuestLevelData.Get(sn) is { } row)
            Send(row.key, row.type, sn, more == null ? [(row.value1, levelId)] : [(row.value1, levelId), (row.value2, more)]);
    }
}
