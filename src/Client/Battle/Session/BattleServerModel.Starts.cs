using System.Text.Json;
using Orvex.Net;

// The answers that start a battle. Each is taken whole or not at all, and is announced to the window that waits for it.
public partial class BattleServerModel
{
    /// <summary>The defender plays another version of the game.</summary>
    const int OtherVersion = 13;

    /// <summary>Whether the campaign level that was started last had never been won.</summary>
    public bool IsFrist { get; private set; }

    public int TitanLevelId { get; private set; }

    public int TitanBattlefield { get; private set; }

    /// <summary>Sends the request that starts a battle, and notes it in the log.</summary>
    public static void AskForBattle(msg_base request)
    {
        LogHub.Info($"{request.GetType().Name}: {JsonSerializer.Serialize<object>(request)}");
        Net.Send(request, true);
    }

    public void SCStageLevelBattle(SCStageLevelBattle reply)
    {
        if (!StartLevel(BattleType.STAGE_LEVEL, reply))
            return;
        IsFrist = reply.isFirst;
        BattleAnalytics.Attack(Start!.LevelId);
        Announce(ApplicationCMD.BEFORE_BATTLEUT);
    }

    /// <summary>A battle of the first tutorial that no window has prepared: the level's rows hold all of it.</summary>
    public void TakeTutorialLevel(int levelId) =>
        TryTake(TutorialStart.Of(new() { Type = BattleType.STAGE_LEVEL, LevelId = levelId }), new());

    public void SCStageLevelActivityBattle(SCStageLevelActivityBattle reply) =>
        StartEventLevel(BattleType.QUEST_ACTIVITY_LEVEL, reply, ApplicationCMD.QUEST_BATTLE);

    public void SCNewBieActivityBattle(SCBeginnerQuestBattle reply) =>
        StartEventLevel(BattleType.NEWBIE_BATTLE, reply, ApplicationCMD.NEWBIE_BATTLE);

    public void SCMonthBattle(SCMonthBattle reply) => StartEventLevel(BattleType.QUEST_MONTH_RACE, reply, ApplicationCMD.BATTLE_READY);

    public void SCBabylonTowerBattle(SCBabelBattleStart reply) =>
        StartEventLevel(BattleType.QUEST_BABYLONTOWER, reply, ApplicationCMD.QUEST_BATTLE);

    public void SCPvpBattle(SCPvpBattle reply)
    {
        if (IsFighting())
            return;
        if (!reply.result)
            StartRefusals.TellOfDuel(reply.errorCode);
        else if (
            AllianceModel.Instance is { HasLeague: true, MyAllianceInfo: { } own }
            && own.Id == RaidsModel.Instance.dMatchInfo?.leagueId
        )
            StartRefusals.AskAboutAlly(fight: () => StartPvpFight(reply));
        else
            StartPvpFight(reply);
    }

    public void SCMineBattle(SCMineBattle reply)
    {
        if (IsFighting())
            return;
        if (reply.result)
            StartMineFight(reply);
        else
            CommonUtil.ShowMineErrorTip(reply.errorCode);
    }

    void StartMineFight(SCMineBattle reply)
    {
        var holder = MineBattleModel.Instance.mMineMatchInfo;
        var start = new BattleStart
        {
            Type = BattleType.MINE_BATTLE,
            Seed = reply.seed,
            TeamId = reply.teamId,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Opponent = holder == null ? null : AsOpponent(holder),
            Opponents = reply.enermyHeros.Count > 0 ? reply.enermyHeros : holder?.heros ?? [],
            MineSkillId = reply.skillId,
        };
        if (TryTake(start, new() { token = reply.battleToken }))
            Announce(ApplicationCMD.BeforeMineBattleUt);
    }

    public void SCLeagueWarBattle(SCLeagueWarBattle reply)
    {
        if (IsFighting())
            return;
        if (!reply.result)
        {
            StartRefusals.TellOfWar(reply.errorCode, isOtherVersion: reply.errorCode == OtherVersion);
            AnnounceRefusal();
            return;
        }

        var start = new BattleStart
        {
            Type = BattleType.ALLIANCE_BATTLE,
            Seed = reply.seed,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Opponent = reply.opponentInfo,
            Opponents = reply.opponentInfo?.heros ?? [],
            WarSkillId = reply.skillId,
        };
        if (TryTake(start, new() { token = reply.battleToken, opponentInfo = reply.opponentInfo }))
            Announce(ApplicationCMD.BATTLE_READY, dBattleResult);
    }

    public void SCLeagueBossBattle(SCLeagueBossBattle reply)
    {
        if (IsFighting())
            return;
        if (!reply.result)
        {
            StartRefusals.TellOfTitan(reply.errorCode);
            AnnounceRefusal();
            return;
        }

        var titan = ConfAllianceBoss.Get(reply.bossId);
        var level = ConfLevelData.Get(titan?.LevelDataId ?? 0);
        var monster = new DBattleMonster { sn = level?.boss1 ?? 0, roundRemain = 1 };
        var start = new BattleStart
        {
            Type = BattleType.ALLIANCE_TITAN,
            Seed = reply.seed,
            TeamId = reply.teamId,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Waves =
            [
                new()
                {
                    wave = 1,
                    arraySn = level?.endArray ?? 0,
                    monsters = [monster],
                },
            ],
            TitanHp = reply.bossHp,
        };
        if (
            !TryTake(
                start,
                new()
                {
                    token = reply.battleToken,
                    bossId = reply.bossId,
                    bossTime = reply.bossTime,
                }
            )
        )
            return;
        TitanLevelId = titan!.LevelDataId;
        TitanBattlefield = titan.battlefield;
        EditTeamNewModel.Instance.LastTitanAttackTeamId = reply.teamId;
        Announce(ApplicationCMD.ALLIANCE_BOSS_BATTLE);
    }

    /// <summary>A revived battle goes on under a new token.</summary>
    public void OnSCResurrectBattle(string token)
    {
        dBattleResult!.token = token;
        BattleDataSwapString();
    }

    /// <summary>The window that waits for the battle may stop waiting.</summary>
    static void AnnounceRefusal() => NotificationManager.Instance.Notify(ApplicationCMD.BATTLE_START_REFUSED);

    static bool IsFighting()
    {
        if (Battle.IsInBattle)
            LogHub.Error("重复发送消息。已经在战斗中");

        return Battle.IsInBattle;
    }

    static DMatchInfo AsOpponent(DMineMatchInfo holder) =>
        new()
        {
            id = holder.id,
            name = holder.name,
            level = holder.level,
            medal = holder.medal,
            imageId = holder.imageId,
            avatarInfo = holder.avatarInfo,
        };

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

    void StartEventLevel(int battleType, ILevelStart reply, string announcement)
    {
        if (StartLevel(battleType, reply))
            Announce(announcement, dBattleResult);
    }

    bool StartLevel(int battleType, ILevelStart reply)
    {
        if (IsFighting())
            return false;
        if (reply is not { result: true, Level: { } level })
        {
            Dialogs.Refused();
            AnnounceRefusal();
            return false;
        }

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
            Blessings = battleType == BattleType.QUEST_BABYLONTOWER ? BabylonTowerModel.Instance.GetZhufuSkill() : [],
        };
        return TryTake(GuideManager.Instance.IsLocalGuideBattle ? TutorialStart.Of(start) : start, NewRecord(reply, level));
    }

    void StartPvpFight(SCPvpBattle reply)
    {
        var raid = RaidsModel.Instance;
        var isOutpost = raid.pvpBattleType == PvpBattleType.PvpStage;
        var start = new BattleStart
        {
            Type = BattleType.PVP,
            LevelId = isOutpost ? (int)raid.pvpBattleParam : 0,
            Seed = reply.seed,
            TeamId = reply.teamId,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Opponent = raid.dMatchInfo,
            Opponents = reply.enermyHeros.Count > 0 ? reply.enermyHeros : raid.dMatchInfo?.heros ?? [],
        };
        var record = new DBattleResult
        {
            token = reply.battleToken,
            opponentInfo = raid.dMatchInfo,
            pvpBattleType = (int)raid.pvpBattleType,
            pvpBattleParam = (int)raid.pvpBattleParam,
        };
        if (!TryTake(start, record))
            return;
        raid.rebattleAmount = reply.rebattleAmount;
        BattleAnalytics.Attack(start.LevelId);
        Announce(ApplicationCMD.BeforePvpBattleUt);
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

        sender.Forget();
        Take(start, record, start.IsTutorial ? new TutorialLine(start) : new LiveBattleLine(start, sender));
        return true;
    }

    void Announce(string announcement, params object?[] values)
    {
        var isShortCut = GameConfigManager.Instance.IsFightingMsg;
        if (isShortCut && Start!.Type != BattleType.ALLIANCE_TITAN)
            ListUnfoughtMonsters();

        NotificationManager.Instance.NotifyImmediate(announcement, values);
        if (!isShortCut || Start!.Type is not (BattleType.STAGE_LEVEL or BattleType.PVP or BattleType.MINE_BATTLE))
            return;

        // A developer who tries the messages has won before he fights.
        SetOutcome(isWin: true, highestCombo: 1);
        SendBattleResultEnd();
    }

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
