/*
 * Sends generated sound through the Ogg Opus writer and reader and compares it with what went in.
 * One second of interleaved stereo, tone, serves all the tests: alone, repeated as music, or as a
 * file to damage. The music test also plays through an AudioSource and the Mixer.
 */
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public sealed class SoundFileTests
{
    /// <summary>One second: 220 Hz on the left, 330 Hz on the right.</summary>
    static readonly float[] tone =
    [
        .. Enumerable
            .Range(0, AudioClip.SampleRate * 2)
            .Select(static i => 0.5f * MathF.Sin(MathF.Tau * (i % 2 == 0 ? 220 : 330) * (i / 2) / AudioClip.SampleRate)),
    ];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sound_comes_back_in_its_place_and_length(bool loop)
    {
        var read = Array.ConvertAll(OggOpus.Open(OggOpus.Write(tone, 96000, loop)).Unpack(), static sample => sample / 32768f);

        Assert.Equal(tone.Length, read.Length);
        // A loop must fit from its first sample on; a single sound may take a moment to settle.
        for (var i = loop ? 0 : 2000; i < read.Length; i++)
            Assert.InRange(read[i] - tone[i], -0.05f, 0.05f);
    }

    [Fact]
    public void Music_begins_in_its_middle_and_loops_without_a_seam()
    {
        // Both pitches run whole periods in a second, so thirteen copies join smoothly.
        float[] music = [.. Enumerable.Repeat(tone, 13).SelectMany(static second => second)];
        var source = new SceneObject().AddComponent<AudioSource>();
        source.Clip = new AudioClip(OggOpus.Open(OggOpus.Write(music, 96000, loop: true, 0, 12.5f)), "music");
        source.Loop = true;
        Assert.Equal([0, 12.5f], source.Clip.Entrances);
        source.Play(source.Clip.Entrances[1]);
        Assert.Equal(12.5f, source.Time, 0.01f);
        var heard = new float[tone.Length];
        Mixer.Fill(heard);
        source.Stop();
        Mixer.Fill(new float[2]);

        // Play starts at 12.5 of 13 seconds, so half a second remains before the loop. Both that
        // rest and the new beginning match tone moved by half its length.
        for (var i = 0; i < heard.Length; i++)
            Assert.InRange(heard[i] - tone[(i + tone.Length / 2) % tone.Length], -0.1f, 0.1f);
    }

    [Fact]
    public void Damaged_files_are_refused()
    {
        var whole = OggOpus.Write(tone, 96000);
        var flipped = whole.ToArray();
        flipped[whole.Length / 2] ^= 0x10;
        // Open and Unpack share the lambda, so either may refuse.
        foreach (var file in new[] { [], [1, 2, 3], whole[..60], whole[..(whole.Length / 2)], flipped })
            Assert.Throws<InvalidDataException>(() => OggOpus.Open(file).Unpack());
    }
}
