/*
 * Writes a Markdown table with one row for each sound file. Print collects the files through
 * FilesAt, and Read turns each into floats from -1 to 1 with the left and right channels taking
 * turns. Loudness, peak and bass loss all come from that one array. Peak and WithoutBass rely on
 * the channels alternating, and WithoutBass filters a copy, so Peak still sees the full sound.
 */
using System.Buffers.Binary;
using System.Globalization;
using Kettlehelm.Sound;
using Orvex.Engine;

/// <summary>Prints how loud sound files and recordings are, their highest peak, and what a laptop's speakers lose of them.</summary>
static class SoundReport
{
    /// <summary>
    /// Bytes skipped before the samples. Read doesn't look into them, so a .wav must have a head of
    /// just this length, followed by 16-bit little-endian samples.
    /// </summary>
    const int WavHead = 44;

    /// <summary>Below it, in Hz, small speakers are silent.</summary>
    const float LaptopFloor = 220;

    public static void Print(IEnumerable<string> places)
    {
        Console.WriteLine("| Sound | Seconds | Loudness (LUFS) | True peak (dB) | Lost on a laptop (dB) |");
        Console.WriteLine("|---|---|---|---|---|");
        foreach (var file in places.SelectMany(FilesAt).Order(StringComparer.Ordinal))
        {
            var samples = Read(file);
            var loudness = Loudness.Of(samples);
            // A sound at -20 that falls to -26 without its bass has lost 6 dB.
            var lost = loudness - Loudness.Of(WithoutBass(samples));
            // Two samples, left and right, belong to each moment, hence the division by 2.
            var seconds = samples.Length / 2f / AudioClip.SampleRate;
            Console.WriteLine(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"| {NameOf(file)} | {seconds:0.0} | {loudness:0.0} | {Peak(samples):0.0} | {lost:0.0} |"
                )
            );
        }
    }

    /// <summary>
    /// A file named directly is taken whatever its extension; the filter applies to folders, which
    /// are searched to the bottom.
    /// </summary>
    static IEnumerable<string> FilesAt(string place) =>
        File.Exists(place)
            ? [place]
            : Directory
                .EnumerateFiles(place, "*", SearchOption.AllDirectories)
                .Where(static file => Path.GetExtension(file) is ".ogg" or ".wav");

    /// <summary>A recording lies in the folder of its journey.</summary>
    static string NameOf(string file) =>
        Path.GetExtension(file) == ".wav" ? Path.GetFileName(Path.GetDirectoryName(file))! : Path.GetFileNameWithoutExtension(file);

    static float[] Read(string file)
    {
        var bytes = File.ReadAllBytes(file);
        if (Path.GetExtension(file) == ".ogg")
            return Array.ConvertAll(OggOpus.Open(bytes).Unpack(), static sample => sample / 32768f);
        // The division drops an odd byte at the end.
        var samples = new float[(bytes.Length - WavHead) / sizeof(short)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = BinaryPrimitives.ReadInt16LittleEndian(bytes.AsSpan(WavHead + i * sizeof(short))) / 32768f;
        return samples;
    }

    /// <summary>The curve between two samples may rise above both, so its middle counts as well.</summary>
    static float Peak(float[] samples)
    {
        float highest = 0;
        // The bounds keep i - 2 and i + 4 inside the array; with fewer than seven samples the loop
        // doesn't run and the peak stays 0.
        for (var i = 2; i + 4 < samples.Length; i++)
        {
            // Neighbours in one channel are two places apart. The four weights add up to 1, so a
            // level stretch keeps its height, while 0, 1, 1, 0 gives a middle of 1.125.
            var middle = 0.5625f * (samples[i] + samples[i + 2]) - 0.0625f * (samples[i - 2] + samples[i + 4]);
            highest = Math.Max(highest, Math.Max(Math.Abs(samples[i]), Math.Abs(middle)));
        }
        // The small addend keeps the logarithm finite: silence comes out as -120 dB.
        return 20 * MathF.Log10(highest + 1e-6f);
    }

    /// <summary>Takes away 12 dB for each octave below the floor.</summary>
    static float[] WithoutBass(float[] samples)
    {
        var result = samples.ToArray();
        // Factor of a first-order high-pass filter. One pass takes away 6 dB for each octave, so
        // two passes make the 12. At 48,000 samples a second it would be about 0.97.
        var share = 1 / (1 + MathF.Tau * LaptopFloor / AudioClip.SampleRate);
        for (var pass = 0; pass < 2; pass++)
        {
            // Each pass starts from silence and remembers the last input and output of each
            // channel, so left and right don't mix.
            var (lastIn, lastOut) = (new float[2], new float[2]);
            for (var i = 0; i < result.Length; i++)
            {
                var side = i % 2;
                var value = share * (lastOut[side] + result[i] - lastIn[side]);
                (lastIn[side], lastOut[side]) = (result[i], value);
                // The input is overwritten only after it has been kept in lastIn, since the next
                // sample of this channel needs it unfiltered.
                result[i] = value;
            }
        }
        return result;
    }
}
