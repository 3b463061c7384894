/// <summary>
/// The battle's seeded stream. The number, order and bounds of the board's draws are known to the server,
/// which plays the battle again from its seed.
/// </summary>
public interface IBoardRandom
{
    /// <summary>The next number from 0 to bound - 1.</summary>
    int Draw(int bound, BattleRandomClass reason);

    int Draw(int bound, BattleRandomClass reason, int value);

    int Draw(int bound, BattleRandomClass reason, int value, int value2);
}
