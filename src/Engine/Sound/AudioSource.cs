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

    /// <summary>2 plays twice as fast and an octave higher. Counts from the next start on, and not for music.</summary>
    public float Speed = 1;

    /// <summary>-1 left to 1 right. Counts from the next start on.</summary>
    public float Pan;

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
        set => GlideTo(value, 0);
    }

    public bool IsPlaying => voice is not null && Clock.UnscaledTime < endsAt;

    /// <summary>Seconds into the clip.</summary>
    public float Time => IsPlaying && clip is { Length: > 0 } ? (float)((Clock.UnscaledTime - startedAt) * Speed % clip.Length) : 0;

    /// <param name="from">Seconds into the clip.</param>
    public void Play(float from = 0)
    {
        Stop();
        if (clip is null || !IsLive)
            return;
        startedAt = Clock.UnscaledTime - from / Speed;
        endsAt = Loop ? double.PositiveInfinity : startedAt + clip.Length / Speed;
        voice = new Mixer.Voice(clip, clip.Read(from, Speed, Loop), volume, Pan, Loop);
        Mixer.Start(voice);
    }

    /// <summary>What fades out goes on sounding while the source plays something else.</summary>
    public void Stop(float fadeSeconds = 0)
    {
        voice?.Stop(fadeSeconds);
        voice = null;
    }

    /// <summary>Gets louder or softer over a time.</summary>
    public void GlideTo(float value, float seconds)
    {
        volume = Math.Clamp(value, 0, 1);
        voice?.SetVolume(volume, seconds);
    }

    protected internal override void OnStart()
    {
        if (PlayOnStart)
            Play();
    }

    protected internal override void OnDisable() => Stop();
}
