/// <summary>The way of the light that runs over the cards before one turns.</summary>
public static class TarotHighlight
{
    /// <summary>Whole laps over the cards that lie face down, then as far as the one that was drawn.</summary>
    public static List<int> Stops(IReadOnlyList<int> faceDown, int drawn, int laps) =>
        [.. Enumerable.Repeat(faceDown, Math.Max(0, laps)).SelectMany(static lap => lap), .. faceDown.Where(pos => pos <= drawn)];

    /// <summary>Seconds at a stop, counted from 1. The light gathers speed, and slows towards its end.</summary>
    public static float Pause(int stop, int stops) => 0.15f - 0.075f * MathF.Cos((float)(Math.PI * stop / stops) - 1);
}
