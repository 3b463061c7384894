using msg;

namespace Kettlehelm.Balance;

/// <summary>A level, and how far along the road a player is on meeting it.</summary>
sealed record Trial(ConfLevelInfo Level, float Step)
{
    public const double EasyAim = 0.98;

    /// <summary>Story and horns announce them, so they must be able to win.</summary>
    const double FirstBossAim = 0.9;

    const int Boss = 3;
    const float EndOfFirstChapter = 2;
    const float LastEasyStep = 3;
    const float FirstToughStep = 24;

    /// <summary>The share of battles that automatic play should win, without items. A player who thinks does better.</summary>
    public double Aim =>
        Level.difficult != 1 ? 0.5
        : IsBoss && Step < EndOfFirstChapter ? FirstBossAim
        : IsBoss && Step >= LastEasyStep ? double.Lerp(0.85, 0.5, ToughnessAt(Step))
        : NormalAimAt(Step);

    public bool IsBoss => Level.type == Boss;

    /// <summary>The level of the first monster.</summary>
    public int Strength => ConfLevelData.Get(Level.battleData)!.enemyList1[0] % 100;

    public static double NormalAimAt(float step) => step < LastEasyStep ? EasyAim : double.Lerp(0.95, 0.7, ToughnessAt(step));

    /// <param name="strength">Another level for all monsters than the tables give them.</param>
    public Outcome Play(DBattleTeam team, Random chance, int? strength = null, Func<Random, bool>? player = null)
    {
        var start = new BattleStart
        {
            Type = BattleType.STAGE_LEVEL,
            LevelId = Level.sn,
            Seed = chance.Next(),
            Team = team,
            HasFamily = true,
            LevelSkills = LevelSkills.Of(BattleType.STAGE_LEVEL, Level.sn),
        };
        return PlayAt(start, strength, chance, player);
    }

    /// <summary>Fills in the level's waves and plays it.</summary>
    public static Outcome PlayAt(BattleStart start, int? strength, Random chance, Func<Random, bool>? player = null)
    {
        var waves = TutorialStart.Of(start).Waves;
        foreach (var monster in waves.SelectMany(wave => wave.monsters))
            monster.sn = strength is { } level ? (monster.sn / 100 * 100) + level : monster.sn;
        return Outcome.Of(start with { Waves = waves }, chance, player: player);
    }

    static double ToughnessAt(float step) => Math.Min(1, (step - LastEasyStep) / (FirstToughStep - LastEasyStep));
}
