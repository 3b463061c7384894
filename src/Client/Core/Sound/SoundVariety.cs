/// <summary>Gives each stroke of the sounds that repeat all the time a pitch and a loudness of its own.</summary>
sealed class SoundVariety
{
    const int ManaSound = 24;
    const float MoveSeconds = 1.5f;
    const float Decibels = 1.5f;

    /// <summary>Blows, clicks and coins.</summary>
    static readonly HashSet<int> varied = [7, 22, 23, 26, 30, 31, 32, 34, 62, 63, 2002, 2006, 2008, 3002];

    /// <summary>Semitones above the first one of a move.</summary>
    static readonly int[] climb = [0, 3, 5, 7];

    /// <summary>Of its own: nothing that counts may depend on what can be heard.</summary>
    readonly Random dice = new(1);
    int climbed;
    double lastMana = double.NegativeInfinity;

    public SoundTouch Of(int soundId, float pan) =>
        soundId == ManaSound ? new(Semitones(Climb()), 1, pan)
        : varied.Contains(soundId) ? new(Semitones(Spread()), MathF.Pow(10, Spread() * Decibels / 20), pan)
        : SoundTouch.Plain with { Pan = pan };

    static float Semitones(float steps) => MathF.Pow(2, steps / 12);

    /// <summary>From -1 to 1.</summary>
    float Spread() => dice.NextSingle() * 2 - 1;

    int Climb()
    {
        climbed = Clock.UnscaledTime - lastMana < MoveSeconds ? Math.Min(climbed + 1, climb.Length - 1) : 0;
        lastMana = Clock.UnscaledTime;
        return climb[climbed];
    }
}
