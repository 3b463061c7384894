/// <summary>What becomes of a video that a player watches for a reward.</summary>
public static class VideoAnswer
{
    public const int Given = 0;
    public const int TooEarly = -1;
    public const int StoreFull = -7;
}
