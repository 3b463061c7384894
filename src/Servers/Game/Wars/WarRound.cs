namespace Kettlehelm.Servers.Game;

/// <summary>The timetable that all wars share: when each stage of a round begins, and when the next round does.</summary>
readonly record struct WarRound(int Number, long Preparation, long Battle, long Over, long End)
{
    public long Matching => Preparation - 10 * Time.Minute;

    /// <summary>Later there would be too little of the battle left.</summary>
    public long LastDeclaration => Over - 6 * Time.Hour;

    /// <summary>From here on everybody has the second half of their attacks.</summary>
    public long HalfTime => (Battle + Over) / 2;

    public static WarRound At(long now)
    {
        var hours = ConfConstants.Ints("ALLIANCE_WAR_STAGE_HOURS");
        var season = Season.At(now, hours.Sum() * Time.Hour);
        return new(season.Number, After(1), After(2), After(3), season.End);

        long After(int stages) => season.Start + hours.Take(stages).Sum() * Time.Hour;
    }

    public AllianceWarStage StageAt(long now) =>
        now < Matching ? AllianceWarStage.MatchBefore
        : now < Preparation ? AllianceWarStage.Matching
        : now < Battle ? AllianceWarStage.BattleBefore
        : now < Over ? AllianceWarStage.BattleBegan
        : AllianceWarStage.BattleEnd;

    public long EndOf(AllianceWarStage stage) =>
        stage switch
        {
            AllianceWarStage.MatchBefore => Matching,
            AllianceWarStage.Matching => Preparation,
            AllianceWarStage.BattleBefore => Battle,
            AllianceWarStage.BattleBegan => Over,
            _ => End,
        };

    /// <summary>When the stage or the energy changes next.</summary>
    public long NextChange(long now) => now >= Battle && now < HalfTime ? HalfTime : EndOf(StageAt(now));

    /// <summary>How many attacks a fighter has been given so far.</summary>
    public int AttacksAt(long now) =>
        now < Battle ? 0
        : now < HalfTime ? AllianceRules.MostAttacks / 2
        : AllianceRules.MostAttacks;
}
