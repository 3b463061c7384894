namespace Orvex.UI;

public static partial class MathUtil
{
    /// <summary>The numbers from 0 below `length` in random order; seeded ones are drawn from the battle's stream.</summary>
    public static List<int> RandomInt(int length, bool isSeed)
    {
        var numbers = new List<int>();
        for (var attempt = 0; numbers.Count < length; attempt++)
        {
            var number = Draw(length, isSeed, attempt, length);
            if (!numbers.Contains(number))
                numbers.Add(number);
        }
        return numbers;
    }

    /// <summary>Shuffles the list in place. A seeded shuffle draws once for each element, the last one too.</summary>
    public static List<T> randomize<T>(List<T> list, bool isSeed)
    {
        for (var n = list.Count; n > 0; n--)
        {
            var k = Draw(n, isSeed, n - 1, list.Count);
            (list[n - 1], list[k]) = (list[k], list[n - 1]);
        }
        return list;
    }

    static int Draw(int bound, bool isSeed, params int[] details) =>
        isSeed ? RandomBattle.GetRandomValue(bound, BattleRandomType.RANDOMIZE, details) : Chance.Next(bound);
}
