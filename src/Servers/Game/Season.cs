namespace Kettlehelm.Servers.Game;

/// <summary>
/// One round of something that comes again and again. It follows from the clock alone, so it is right however long the
/// servers were off; state that belongs to a round keeps the round's number.
/// </summary>
/// <param name="End">When the next round begins.</param>
readonly record struct Season(int Number, long Start, long End)
{
    /// <param name="first">When round 0 began.</param>
    public static Season At(long now, long length, long first = Time.FirstMonday)
    {
        var number = (now - first) / length;
        return new((int)number, first + number * length, first + (number + 1) * length);
    }
}
