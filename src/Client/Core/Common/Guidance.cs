/// <summary>How far the tutorial has the game in hand. It says so itself.</summary>
public class Guidance : Singleton<Guidance>
{
    /// <summary>A step may point at something, so lists and maps stay where they are.</summary>
    public bool HoldsStill { get; set; }

    /// <summary>The game is played without its servers.</summary>
    public bool IsOffline { get; set; }
}
