/// <summary>
/// The card into which a cleared tile turns. It climbs its column to the enemies, faster in long runs and combos.
/// The distances are fixed, in world units, so that it lands at the same tick in every window and at every frame rate.
/// </summary>
public class TroopFlight
{
    const float TileRow = 0.77f;
    const float ToFrontRow = 0.9f;
    const float EnemyRow = 0.7f;
    const float ToSky = 3.4f;
    const float TopSpeed = 0.1f;

    /// <summary>The frames of 16 ms in which a card reaches its top speed, by combo and by the tiles of the step.</summary>
    static readonly int[] comboMoveList = [20, 18, 17, 16, 15, 14, 13, 12, 11, 10];
    static readonly int[] matchMoveList = [20, 18, 16, 14, 12, 10, 9, 9, 8, 8];

    readonly float distance;
    readonly float acceleration;

    public TroopFlight(MatchFightData tile, BattleEnemy? target, int tilesOfStep, int combo)
    {
        Tile = tile;
        Target = target;
        distance = tile.Row * TileRow + (target == null ? ToSky : ToFrontRow + (BattleMap.Y_GRID - target.positionY) * EnemyRow);
        var frames = Math.Min(comboMoveList[Math.Clamp(combo - 1, 0, 9)], matchMoveList[Math.Clamp(tilesOfStep - 3, 0, 9)]);
        acceleration = TopSpeed / frames / (0.016f * BattleScheduler.TicksPerSecond);
        Ticks = TicksToPass();
    }

    public MatchFightData Tile { get; }

    /// <summary>The first enemy that it strikes; null in an empty column, where it fades above the stage.</summary>
    public BattleEnemy? Target { get; }

    /// <summary>The picture among the troop icons.</summary>
    public required string Card { get; init; }

    /// <summary>The rows that the column's trail covers; null unless this card, the column's foremost, draws it.</summary>
    public int? TrailRows { get; init; }

    /// <summary>The heroes who gain power from it.</summary>
    public required IReadOnlyList<BattleHeroData> PowerHeroes { get; init; }

    public int Ticks { get; }

    public float Seconds => BattleScheduler.SecondsOf(Ticks);

    /// <summary>The part of its way, 0 to 1, that it has made when that part of its time has passed.</summary>
    public float WayAt(float time) => Climb(time * Ticks) / Climb(Ticks);

    float Climb(float ticks)
    {
        var speeding = Math.Min(ticks, TopSpeed / acceleration);
        return acceleration * speeding * (speeding + 1) / 2 + TopSpeed * (ticks - speeding);
    }

    // It lands in the tick after the one that took it past its end.
    int TicksToPass()
    {
        var ticks = 1;
        for (float speed = 0, height = 0; height <= distance; height += speed, ticks++)
            speed = Math.Min(speed + acceleration, TopSpeed);
        return ticks;
    }
}
