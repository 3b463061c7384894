/// <summary>Puts the battle's passing effects on the screen.</summary>
public static class MatchEffectManager
{
    private const int CrossBombSound = 9;
    private const int ColourBombSound = 10;
    private const float BurstSeconds = 0.52f;

    /// <summary>A cross bomb goes off.</summary>
    public static void showBoomEffect(MatchItem matchItem)
    {
        SoundManager.PlaySound(CrossBombSound);
    }

    /// <summary>A colour bomb begins to fire; the action shows it.</summary>
    public static void playShandianStart(Vector3 pos, int type, Action comFun)
    {
        SoundManager.PlaySound(ColourBombSound);
        comFun();
    }

    /// <summary>A tile bursts; answers the seconds that this takes.</summary>
    public static float ShowMatchNewSkeleton(MatchItem item)
    {
        return BurstSeconds;
    }
}
