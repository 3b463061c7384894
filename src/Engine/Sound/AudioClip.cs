namespace Orvex.Engine;

/// <summary>A sound in memory: stereo samples at <see cref="SampleRate"/>. A source that plays it keeps it alive.</summary>
public sealed class AudioClip : Asset
{
    public const int SampleRate = 48000;
    public const int Channels = 2;

    /// <summary>Music is decoded while it plays; what is shorter, seconds, has to be there at once and several times over.</summary>
    const int LongestUnpacked = 12;

    readonly OpusTrack? track;
    readonly short[] samples = [];

    /// <param name="samples">Left and right in turn.</param>
    public AudioClip(short[] samples, string name = "")
    {
        this.samples = samples;
        Name = name;
        Length = (float)(samples.Length / Channels) / SampleRate;
    }

    public AudioClip(OpusTrack track, string name)
    {
        Name = name;
        Length = (float)track.Length / SampleRate;
        Entrances = track.Entrances;
        if (Length > LongestUnpacked)
            this.track = track;
        else
            samples = track.Unpack();
    }

    public override string Name { get; set; }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    /// <summary>Where music may begin, in seconds, if that matters.</summary>
    public IReadOnlyList<float> Entrances { get; init; } = [];

    internal ISampleReader Read(float from, float speed, bool loop) =>
        track is null ? new SampleReader(samples, from, speed, loop) : new TrackReader(track, from, loop);
}
