/*
 * Turns the server's start answers into the state of a new battle. Each entry point goes through
 * StartLevel, which refuses a failed answer or one that comes during a battle, and otherwise
 * replaces token, team, seed, rounds, log and record together. Only after that is the matching
 * notification sent, so its listeners find the new state in place. Event levels share
 * StartEventLevel, which also hands them the record.
 */
using msg;

// The answers that start a battle against waves of monsters. Each makes a fresh record and tells the window that waits for it.
public partial class BattleServerModel
{
    public string battleToken = "";
    public int curBattleTeamId;
    public DBattleResult? dBattleResult;

    /// <summary>
    /// Keyed by wave number and refilled by each accepted start, so GetBattleRoundInfo answers null
    /// for a wave that the level lacks.
    /// </summary>
    readonly Dictionary<int, DBattleRoundInfo> BattleRoundDic = [];

    public bool HasFamily { get; set; }

    /// <summary>Whether the campaign level that was started last had never been won.</summary>
    public bool IsFrist { get; private set; }

    public DBattleRoundInfo? GetBattleRoundInfo(int wave) => BattleRoundDic.GetValueOrDefault(wave);

    public void SCStageLevelBattle(SCStageLevelBattle reply)
    {
        if (!StartLevel(BattleType.STAGE_LEVEL, reply))
            return;
        // Set before the notification, so that a listener reads this level's value and not the
        // last one's.
        IsFrist = reply.isFirst;
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.BEFORE_BATTLEUT);
    }

    public void SCStageLevelActivityBattle(SCStageLevelActivityBattle reply) =>
        StartEventLevel(BattleType.QUEST_ACTIVITY_LEVEL, reply, ApplicationCMD.QUEST_BATTLE);

    public void SCNewBieActivityBattle(SCBeginnerQuestBattle reply) =>
        StartEventLevel(BattleType.NEWBIE_BATTLE, reply, ApplicationCMD.NEWBIE_BATTLE);

    public void SCMonthBattle(SCMonthBattle reply) => StartEventLevel(BattleType.QUEST_MONTH_RACE, reply, ApplicationCMD.BATTLE_READY);

    public void SCBabylonTowerBattle(SCBabelBattleStart reply)
    {
        if (reply.result)
            StartEventLevel(BattleType.QUEST_BABYLONTOWER, reply, ApplicationCMD.QUEST_BATTLE);
        else
            LogHub.Error($"SCBabylonTowerBattle errorcode======{reply.errorCode}");
    }

    void StartEventLevel(int battleType, ILevelStart reply, string announcement)
    {
        if (StartLevel(battleType, reply))
            NotificationManager.Instance.NotifyImmediate(announcement, dBattleResult);
    }

    /// <summary>Takes all of the answer or nothing: the token and seed of one battle must never meet the waves of another.</summary>
    bool StartLevel(int battleType, ILevelStart reply)
    {
        // Checked before anything is written, so a repeated answer leaves the running battle's
        // token, seed and log untouched.
        if (Match3Manager.Battle is { IsInBattle: true })
        {
            LogHub.Error("重复发送消息。已经在战斗中");
            return false;
        }
        // Also refuses a null answer and one that claims success without a level.
        if (reply is not { result: true, Level: { } level })
            return false;

        battleToken = reply.battleToken;
        curBattleTeamId = reply.teamId;
        HasFamily = reply.hasFamily;
        RandomBattle.InitRandomSeed(reply.seed);
        BattleRoundDic.Clear();
        // The indexer replaces where Add would throw: if a wave number occurs twice, the later
        // round stands. The record's waves below keep both.
        foreach (var round in level.roundInfo)
            BattleRoundDic[round.wave] = round;
        // Emptied in place, so whoever holds this list sees it cleared too.
        battleResultLogList.Clear();
        dBattleResult = NewRecord(battleType, reply, level);
        return true;
    }

    static DBattleResult NewRecord(int battleType, ILevelStart reply, ILevelBattle level) =>
        new()
        {
            battleType = battleType,
            token = reply.battleToken,
            seed = reply.seed,
            serverSeed = reply.serverSeed,
            levelId = level.levelId,
            itemAmount = level.itemAmount,
            item1Amount = level.item1Amount,
            item2Amount = level.item2Amount,
            heroAmount = level.heroAmount,
            foodReward = level.foodReward,
            ironReward = level.ironReward,
            recruitReward = level.recruitReward,
            diamondReward = level.diamondReward,
            expReward = level.expReward,
            waves = level.roundInfo.ConvertAll(round => new DBattleResultWave { wave = round.wave, arraySn = round.arraySn }),
        };
}
