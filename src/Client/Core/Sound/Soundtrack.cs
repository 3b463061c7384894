/// <summary>Which music plays: that of the place where the player is, unless something in front of it brings its own.</summary>
public sealed class Soundtrack(SoundManager sounds)
{
    /// <summary>For moments that speak for themselves.</summary>
    public const int Silence = 0;

    const float BetweenTwo = 0.1f;
    const float DefaultFade = AudioSourcePlayerScript.MusicFade;

    readonly List<(object Who, int Music)> inFront = [];
    int place;

    /// <summary>The player is somewhere else now, or something has changed there.</summary>
    /// <param name="fadeSeconds">How long silence takes to fall.</param>
    public void Enter(int music, float fadeSeconds = DefaultFade)
    {
        place = music;
        Play(fadeSeconds);
    }

    /// <summary>Plays until <see cref="Leave"/>, or until somebody else asks.</summary>
    public void Ask(object who, int music)
    {
        inFront.RemoveAll(asked => asked.Who == who);
        inFront.Add((who, music));
        Play();
    }

    /// <summary>What comes next may ask as well, so the place's music waits a moment.</summary>
    public void Leave(object who)
    {
        if (inFront.RemoveAll(asked => asked.Who == who) > 0)
            Tween.After(BetweenTwo, () => Play(), sounds);
    }

    /// <summary>Plays what should play now. What plays already goes on.</summary>
    public void Play(float fadeSeconds = DefaultFade)
    {
        var music = inFront.Count > 0 ? inFront[^1].Music : place;
        if (music == Silence)
            sounds.StopMusic(fadeSeconds);
        else
            sounds.PlayMusic(music);
    }
}
