namespace Kettlehelm.Servers.Game;

static class Experience
{
    /// <summary>So many cards can be used up in one level-up.</summary>
    public const int MostConsumed = 10;

    /// <summary>Turns experience into levels, as far as the cap. At the cap nothing is kept.</summary>
    /// <param name="needed">The experience that leads from a level to the next, 0 where there is no next one.</param>
    public static (int Level, int Left) Add(int level, int experience, int cap, Func<int, int> needed)
    {
        while (level < cap && needed(level) is > 0 and var step && experience >= step)
        {
            experience -= step;
            level++;
        }
        return (level, level < cap && needed(level) > 0 ? experience : 0);
    }

    /// <summary>What a consumed thing gives: its worth, and some per cent more when it is of the same element.</summary>
    public static int Worth(int supply, int colorAdd, bool isSameElement) => supply + (isSameElement ? (int)(colorAdd / 100f * supply) : 0);
}
