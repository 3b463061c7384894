namespace Orvex.Engine;

/// <summary>A sound in memory: stereo samples at <see cref="SampleRate"/>. A source that plays it keeps it alive.</summary>
public sealed class AudioClip(short[] samples, string name = "") : Asset
{
    public const int SampleRate = 48000;
    public const int Channels = 2;

    public override string Name { get; set; } = name;

    /// <summary>Left and right in turn.</summary>
    public short[] Samples { get; } = samples;

    /// <summary>Seconds.</summary>
    public float Length => (float)(Samples.Length / Channels) / SampleRate;
}
