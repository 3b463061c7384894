/// <summary>
/// The battle's dealings with the server. This file keeps the start and the record that is written while the battle runs;
/// the answers that start one and the sending of the result lie in Session.
/// </summary>
public partial class BattleServerModel : Singleton<BattleServerModel>
{
    /// <summary>The record of the current or last battle.</summary>
    public DBattleResult? dBattleResult;

    /// <summary>The detail log: every draw and every change of a fighter, in order.</summary>
    public List<DBattleResultLog> battleResultLogList = [];

    /// <summary>The materials of the fallen enemies, as the screen has counted them.</summary>
    public int DropFoodAndIron;

    int waveStartTick;

    /// <summary>What the current or last battle began with.</summary>
    public BattleStart? Start { get; private set; }

    /// <summary>Null in a battle of which nobody is told, such as a replay.</summary>
    public IBattleLine? Line { get; private set; }

    /// <summary>The tick from which the times of the record count.</summary>
    public int BattleStartTick { get; private set; }

    public string battleToken => dBattleResult?.token ?? "";

    public int curBattleTeamId => Start?.TeamId ?? 0;

    public bool HasFamily => Start?.HasFamily ?? false;

    public int MineBattleSkillId => Start?.MineSkillId ?? 0;

    public int TotalBoxNum => Start?.Boxes ?? 0;

    public int TotalMaterialNum => Start?.Materials ?? 0;

    public int DropRNum => dBattleResult?.recruitReward ?? 0;

    /// <summary>The tutorial's battles and the developers' test fights keep no record.</summary>
    bool IsRecording => Start is not { IsTutorial: true } && !GameConfigManager.Instance.FightPveTest;

    static BattleManager Battle => BattleManager.Instance;

    /// <summary>Makes this the battle that opens next, with a fresh record.</summary>
    /// <param name="record">What only the server needs to find in the record again: the token and the announced rewards.</param>
    public void Take(BattleStart start, DBattleResult? record = null, IBattleLine? line = null)
    {
        Start = start;
        Line = line;
        DropFoodAndIron = BattleStartTick = 0;
        RandomBattle.InitRandomSeed(start.Seed);
        battleResultLogList = [];
        dBattleResult = record ?? new();
        dBattleResult.battleType = start.Type;
        dBattleResult.seed = start.Seed;
        dBattleResult.waves = [.. start.Waves.Select(static wave => new DBattleResultWave { wave = wave.wave, arraySn = wave.arraySn })];
        if (start.Rules.IsTitanHunt)
            dBattleResult.bossStartHp = start.TitanHp;
        InitBattleResultStart(start, dBattleResult);
    }

    public bool IsWin() => dBattleResult?.isWin ?? false;

    /// <summary>The hit points with which the titan enters.</summary>
    public long GetBossCurHp() => dBattleResult?.bossStartHp ?? 0;

    public DBattleRoundInfo? GetBattleRoundInfo(int wave) => Start?.Waves.FirstOrDefault(round => round.wave == wave);

    /// <summary>Appends an input of the player to the current wave.</summary>
    public void SetBattleResultEvent(int eventType, params int[] values)
    {
        if (!IsRecording)
            return;
        var events = dBattleResult!.waves[Battle.battleInfo!.waveAmount - 1].events;
        var input = new DBattleResultEvent
        {
            round = GameConfigManager.Instance.IsFightingMsg ? 1 : events.Count + 1,
            eventType = eventType,
            eventTime = GetCurBattleTime(),
            @params = [.. values],
        };
        events.Add(input);
        Line?.Played(input);
    }

    public void SetBattleResultLog(int logType, params int[] values)
    {
        if (IsRecording)
            battleResultLogList.Add(new DBattleResultLog { logType = logType, @params = [.. values] });
    }

    /// <summary>Writes down how a wave, counted from 1, has ended. A second time replaces the first.</summary>
    public void UpdateBattleWaveEnd(int wave)
    {
        if (!IsRecording || wave <= 0)
            return;
        var enemies = Battle.battleInfo!.getAllEnemies();
        var entry = dBattleResult!.waves[wave - 1];
        entry.useTime = GetCurWaveEndTime();
        entry.monsters = enemies.ConvertAll(static enemy => new DBattleResultMonster
        {
            monsterType = 1,
            id = enemy.GetConfSn,
            skillId = enemy.RealSkillId,
            skillLevel = enemy.SkillLevel,
            position = enemy.GetPosition,
            startHp = (int)enemy.getMaxHp(),
            endHp = (int)enemy.getHp(),
            remainRound = enemy.OldRound,
        });
        if (enemies.Count > 0)
            SetBossHp(enemies[^1].getHp());
        WriteHeroesHp();
    }

    public void SetBossHp(long hp)
    {
        if (Start is not { Rules.IsTitanHunt: true })
            return;
        dBattleResult!.bossEndHp = hp;
        dBattleResult.bossDamage = (int)(dBattleResult.bossStartHp - hp);
    }

    /// <summary>The enemies' round has ended. Where their wounds last, it is saved that often: the attack can't be made again.</summary>
    public void SetHerosHp()
    {
        if (Start is not { Rules.KeepsWounds: true })
        {
            WriteHeroesHp();
            return;
        }
        UpdateBattleWaveEnd(Battle.battleInfo!.waveAmount);
        BattleDataSwapString();
    }

    public void SetTotalUseTime(int milliseconds)
    {
        if (IsScored)
            dBattleResult!.totalUseTime = milliseconds;
    }

    /// <summary>Completes the record, and saves it: the game may end before it is sent.</summary>
    public void SetOutcome(bool isWin, int highestCombo)
    {
        var record = dBattleResult!;
        record.isComplete = true;
        record.isWin = isWin;
        record.useTime = GetCurBattleTime();
        record.highestCombo = highestCombo;
        record.activitySn = Start!.ActivitySn;
        BattleDataSwapString();
    }

    /// <summary>The battle goes on after all. Should the game end now, it was broken off.</summary>
    public void ReopenRecord()
    {
        dBattleResult!.isComplete = dBattleResult.isWin = false;
        BattleDataSwapString();
    }

    /// <summary>Hands the completed record to whoever is told of this battle.</summary>
    public void SendBattleResultEnd() => Line?.Send(dBattleResult!);

    /// <summary>Saves the record as it is now.</summary>
    public void BattleDataSwapString() => Line?.BackUp(dBattleResult!);

    public void SetBattleStartTime() => BattleStartTick = Battle.Scheduler.Tick;

    public void SetWaveStartTime() => waveStartTick = Battle.Scheduler.Tick;

    /// <summary>Milliseconds since the first wave has entered.</summary>
    public int GetCurBattleTime() => (int)((Battle.Scheduler.Tick - BattleStartTick) * 1000L / BattleScheduler.TicksPerSecond);

    /// <summary>Whole seconds.</summary>
    public int GetCurWaveEndTime() => (Battle.Scheduler.Tick - waveStartTick) / BattleScheduler.TicksPerSecond;

    bool IsScored => Start is { Rules.IsScored: true };

    static void InitBattleResultStart(BattleStart start, DBattleResult record)
    {
        var team = BattleTeamModel.Instance;
        if (start.Team == null)
            team.Clear();
        else
            team.Init(start.Team);
        record.heros = team.HeroList(start.TeamId)
            .ConvertAll(hero => new DBattleResultHero
            {
                id = hero.Dhero.id,
                sn = hero.Dhero.sn,
                skillLevel = hero.Dhero.skillLevel,
                rank = hero.Dhero.rank,
                soldierSn = hero.Dhero.soldierSn,
                soldierLevel = hero.Dhero.soldierLevel,
                level = hero.Dhero.level,
                // The editor's five slots are 0, 2 to 8 in the battle, and 2 to 6 here.
                position = start.Team == null ? hero.Dhero.position / 2 + 2 : hero.Dhero.position,
            });
        record.items = team.ItemList().ConvertAll(static item => new DBattleResultItem { sn = item.sn, amount = item.count });
    }

    void WriteHeroesHp()
    {
        if (!IsScored)
            return;
        foreach (var hero in Battle.battleInfo!.GetAllHerosData_Unnull())
            dBattleResult!.heros.Find(entry => entry.id == hero.heroData!.Dhero.id)?.endHp = (int)hero.getHp();
    }
}
