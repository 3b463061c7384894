/// <summary>The board's draws from the running battle's stream.</summary>
public sealed class BattleDraws : IBoardRandom
{
    /// <summary>
    /// Keeps no state here: each overload goes to the static RandomBattle, so separate instances
    /// still draw through the same source, and call order matters.
    /// </summary>
    public int Draw(int bound, BattleRandomClass reason) => RandomBattle.GetRandomValue(bound, reason);

    public int Draw(int bound, BattleRandomClass reason, int value) => RandomBattle.GetRandomValue(bound, reason, value);

    public int Draw(int bound, BattleRandomClass reason, int value, int value2) =>
        RandomBattle.GetRandomValue(bound, reason, value, value2);
}
