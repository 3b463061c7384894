/// <summary>
/// All that a battle begins with, gathered when the server's answer comes. The rules read nothing else of the game,
/// so this record and the player's inputs give the same battle again.
/// </summary>
public sealed record BattleStart
{
    public const int HeroSlots = TeamSizes.Heroes;
    public const int ItemSlots = TeamSizes.Items;
    public const int EnemySlots = 5;

    /// <summary>How enemies stand who are another player's heroes.</summary>
    public const int DuelFormation = 201;

    /// <summary>A <see cref="BattleType"/>.</summary>
    public required int Type { get; init; }

    /// <summary>A level of the campaign or of an event; in an outpost's duel the campaign's.</summary>
    public int LevelId { get; init; }

    /// <summary>The event that the level belongs to.</summary>
    public int ActivitySn { get; init; }

    public int Seed { get; init; }

    public int TeamId { get; init; } = 1;

    /// <summary>Null when the team editor's team fights, without artifacts and items.</summary>
    public DBattleTeam? Team { get; init; }

    /// <summary>In the order in which they come. A duel has one without monsters.</summary>
    public IReadOnlyList<DBattleRoundInfo> Waves { get; init; } = [new() { wave = 1, arraySn = DuelFormation }];

    /// <summary>The other player's heroes in a duel.</summary>
    public IReadOnlyList<DMatchHero> Opponents { get; init; } = [];

    /// <summary>Who the other player is.</summary>
    public DMatchInfo? Opponent { get; init; }

    public bool HasFamily { get; init; }

    /// <summary>The boxes that the monsters drop. Like the materials, they are only shown.</summary>
    public int Boxes { get; init; }

    public int Materials { get; init; }

    public LevelSkills LevelSkills { get; init; }

    public int WarSkillId { get; init; }

    public int MineSkillId { get; init; }

    public IReadOnlyList<(int SkillId, int Level)> Blessings { get; init; } = [];

    public long TitanHp { get; init; }

    /// <summary>Played without the server and without a record.</summary>
    public bool IsTutorial { get; init; }

    /// <summary>The tutorial lends these heroes; they know neither family nor realm.</summary>
    public bool HasLentTeam { get; init; }

    public BattleRules Rules => BattleRules.Of(Type)!;

    public bool IsDuel => Rules.IsDuel;

    /// <summary>The opponents who take the field, by position. Of two on one position the later stands there.</summary>
    public IEnumerable<DMatchHero> PlacedOpponents =>
        Opponents
            .Where(static hero => hero.position is >= 1 and <= EnemySlots)
            .GroupBy(static hero => hero.position)
            .OrderBy(static rivals => rivals.Key)
            .Select(static rivals => rivals.Last());

    /// <summary>A hero's place in the row, from 1. A team that is taken from the editor numbers its positions 0, 2 to 8.</summary>
    public int PlaceOf(int position) => IsTutorial && Team == null ? position / 2 + 1 : position;

    /// <summary>Null unless it is a level whose row exists.</summary>
    public CommonLevelInfo? GetLevelInfo() => Rules.LevelInfo(LevelId);
}
