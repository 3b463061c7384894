namespace Orvex.Engine;

/// <summary>
/// Plays one clip at a time. Whether it still plays follows the engine's clock, so that tests and a machine without sound
/// see the same; game time doesn't slow it down.
/// </summary>
public sealed class AudioSource : Component
{
    [Stored]
    float volume = 1;
    AudioClip? clip;
    Mixer.Voice? voice;
    double startedAt;
    double endsAt;

    public bool Loop;
    public bool PlayOnStart;

    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (ReferenceEquals(clip, value))
                return;
            Stop();
            clip = value;
        }
    }

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            voice?.SetVolume(volume);
        }
    }

    public bool IsPlaying => voice is not null && Clock.UnscaledTime < endsAt;

    /// <summary>Seconds into the clip.</summary>
    public float Time => IsPlaying && clip is { Length: > 0 } ? (float)((Clock.UnscaledTime - startedAt) % clip.Length) : 0;

    /// <summary>Starts from the beginning.</summary>
    public void Play()
    {
        Stop();
        if (clip is null || !IsLive)
            return;
        startedAt = Clock.UnscaledTime;
        endsAt = Loop ? double.PositiveInfinity : startedAt + clip.Length;
        voice = Mixer.Start(clip, volume, Loop);
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    protected internal override void OnStart()
    {
        if (PlayOnStart)
            Play();
    }

    protected internal override void OnDisable() => Stop();
}
