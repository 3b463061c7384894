/*
 * Turns the server's grant of a battle into a battle that the model runs. StartLevel turns down a
 * second battle and a refused grant, builds the start and its record from the reply, and passes
 * both to TryTake. That checks the start before anything changes, then calls Take with the line
 * through which the battle reports. The window that waits is told of a refusal by the server or by
 * the check, but not when a battle is already running.
 */
using System.Text.Json;
using Orvex.Net;

// How a battle starts when the server has granted it: taken whole or not at all, and announced to the window that waits for it.
// The answers themselves lie with their features.
public partial class BattleServerModel
{
    /// <summary>Sends the request that starts a battle, and notes it in the log.</summary>
    public static void AskForBattle(msg_base request)
    {
        // Serializing as object makes the serializer use the request's runtime type; as msg_base
        // it would write only the members that the base declares.
        LogHub.Info($"{request.GetType().Name}: {JsonSerializer.Serialize<object>(request)}");
        Net.Send(request, true);
    }

    /// <summary>A revived battle goes on under a new token.</summary>
    public void OnSCResurrectBattle(string token)
    {
        // The record must exist by now. It gets the new token before it is reopened, as the backup
        // and the detail log are matched to a battle by the record's token.
        dBattleResult!.token = token;
        ReopenRecord();
    }

    /// <summary>The window that waits for the battle may stop waiting.</summary>
    static void AnnounceRefusal() => NotificationManager.Instance.Notify(ApplicationCMD.BATTLE_START_REFUSED);

    static void Announce(string announcement, params object?[] values) =>
        NotificationManager.Instance.NotifyImmediate(announcement, values);

    /// <summary>
    /// Not a mere question: a battle that is already running is also logged as an error.
    /// </summary>
    static bool IsFighting()
    {
        if (Battle.IsInBattle)
            LogHub.Error("重复发送消息。已经在战斗中");
        return Battle.IsInBattle;
    }

    /// <summary>
    /// The waves are not filled in here. The record takes the reply's serverSeed, while the start
    /// that is played takes its seed.
    /// </summary>
    static DBattleResult NewRecord(ILevelStart reply, ILevelBattle level) =>
        new()
        {
            token = reply.battleToken,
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
        };

    bool StartLevel(int battleType, ILevelStart reply, IReadOnlyList<(int SkillId, int Level)>? blessings = null)
    {
        if (IsFighting())
            return false;
        // A missing reply, a false result and a granted reply without a level all fail this
        // pattern, and count as the same refusal.
        if (reply is not { result: true, Level: { } level })
        {
            Dialogs.Refused();
            AnnounceRefusal();
            return false;
        }
        // Rounds are sorted by their wave number, so 2, 1, 3 in the reply are played as 1, 2, 3.
        // Materials is one sum: 300 food and 200 iron give 500.
        var start = new BattleStart
        {
            Type = battleType,
            LevelId = level.levelId,
            ActivitySn = QuestMapModel.Instance.CurQuestId,
            Seed = reply.seed,
            TeamId = reply.teamId,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Waves = [.. level.roundInfo.OrderBy(static round => round.wave)],
            Boxes = level.itemAmount,
            Materials = level.foodReward + level.ironReward,
            LevelSkills = LevelSkills.Of(battleType, level.levelId),
            Blessings = blessings ?? [],
        };
        // A local guide battle swaps only the start; the record still comes from the reply and its
        // level.
        if (!TryTake(GuideManager.Instance.IsLocalGuideBattle ? TutorialStart.Of(start) : start, NewRecord(reply, level)))
            return false;
        // Must follow a successful TryTake, as the listing reads the model's record and Start.
        if (GameConfigManager.Instance.IsFightingMsg)
            ListUnfoughtMonsters();
        return true;
    }

    bool TryTake(BattleStart start, DBattleResult record)
    {
        if (StartCheck.FaultOf(start) is { } fault)
        {
            LogHub.Warning($"A battle of type {start.Type} can't be played: {fault}.");
            Dialogs.Toast("battle_start_unplayable");
            AnnounceRefusal();
            return false;
        }
        // Stops the repeats of an earlier result and clears its wait, so that a late answer to it
        // is not taken for this battle's.
        sender.Forget();
        Take(start, record, start.IsTutorial ? new TutorialLine(start) : new LiveBattleLine(start, sender));
        return true;
    }

    /// <summary>A developer who tries the messages has won before the fight.</summary>
    void WinUnfought()
    {
        if (!GameConfigManager.Instance.IsFightingMsg)
            return;
        SetOutcome(isWin: true, highestCombo: 1);
        SendBattleResultEnd();
    }

    /// <summary>
    /// Zip pairs record entries and waves by their order and stops at the shorter list. Positions
    /// count from 1: the entry's first monster gets 1, the next 2, and those beyond EnemySlots are
    /// left out.
    /// </summary>
    void ListUnfoughtMonsters()
    {
        foreach (var (entry, wave) in dBattleResult!.waves.Zip(Start!.Waves))
        foreach (var monster in wave.monsters.Take(BattleStart.EnemySlots))
        {
            var hp = ConfMonster.Get(monster.sn)!.hp;
            entry.monsters.Add(
                new()
                {
                    monsterType = 1,
                    id = monster.sn,
                    skillLevel = 1,
                    position = entry.monsters.Count + 1,
                    startHp = hp,
                    endHp = hp,
                    remainRound = monster.roundRemain,
                }
            );
        }
    }
}
