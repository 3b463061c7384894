/// <summary>Rows of the audio table that are music.</summary>
public static class Tune
{
    /// <summary>
    /// Soundtrack takes 0 for silence and stops the music, so a tune with that number would never
    /// be heard through it.
    /// </summary>
    public const int Battle = 1;
    public const int Boss = 35;
    public const int Result = 36;
    public const int Duel = 37;
    public const int Defeat = 38;
    public const int Titan = 39;
    public const int Contest = 40;
    public const int Home = 2001;
    public const int Map = 2027;
    public const int Shop = 2028;
    public const int Summoning = 2029;

    /// <summary>
    /// A win gives 36, a loss 38; a draw has to be passed as one of them.
    /// </summary>
    public static int AfterBattle(bool isWon) => isWon ? Result : Defeat;
}
