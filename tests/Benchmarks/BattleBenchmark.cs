using BenchmarkDotNet.Attributes;
using msg;

/// <summary>The campaign's first level of three waves, by automatic play from its start to its end, with a new seed each time.</summary>
[MemoryDiagnoser]
public class BattleBenchmark
{
    readonly Random player = new(1);
    BattleStart level = null!;

    [GlobalSetup]
    public void Start()
    {
        Stage.LoadTables();
        // A hero of each element with a skill, as a new player has them.
        var heroes = ConfHero.array.Where(static row => ConfSkill.Get(row.specialSkill) != null).OrderBy(static row => row.star);
        level = new BattleStart
        {
            Type = BattleType.STAGE_LEVEL,
            LevelId = ConfLevelInfo
                .array.Find(static row => row.heroTeam.Length == 0 && ConfLevelData.Get(row.battleData)?.battleNum == 3)!
                .sn,
            Team = new() { battleHero = [.. heroes.DistinctBy(static row => row.relation).Select(Beginner)] },
            HasFamily = true,
        };
        level = level with { Waves = TutorialStart.Of(level).Waves };
        BattleServerModel.Instance.Take(level with { HasLentTeam = true });
    }

    /// <summary>The real battle with its record and its detail log.</summary>
    [Benchmark]
    public bool Play()
    {
        var battle = BattleManager.Instance;
        BattleServerModel.Instance.Take(level with { Seed = player.Next() });
        battle.OpenByHand();
        while (AutoPlayer.Play(player) || battle.Scheduler.AdvanceToNext()) { }

        battle.OnDestroy();
        return BattleServerModel.Instance.dBattleResult!.isComplete
            ? BattleServerModel.Instance.IsWin()
            : throw new("The battle has stopped.");
    }

    [Benchmark]
    public SimulatedOutcome Simulate()
    {
        GameConfigManager.Instance.FightPveTest = true;
        var outcome = Simulation.Play(player);
        GameConfigManager.Instance.FightPveTest = false;
        return outcome;
    }

    static DBattleHero Beginner(ConfHero row, int slot) =>
        new()
        {
            sn = row.sn,
            position = slot + 1,
            rank = 1,
            level = 3,
            skillLevel = 1,
        };
}
