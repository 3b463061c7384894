/// <summary>The battle's seeded stream. A replay depends on the number, order and bounds of the board's draws.</summary>
public interface IBoardRandom
{
    /// <summary>The next number from 0 to bound - 1.</summary>
    int Draw(int bound, BattleRandomClass reason);

    int Draw(int bound, BattleRandomClass reason, int value);

    int Draw(int bound, BattleRandomClass reason, int value, int value2);
}
