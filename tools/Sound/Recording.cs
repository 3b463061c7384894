namespace Kettlehelm.Sound;

/// <summary>A growing stereo recording.</summary>
public sealed class Recording
{
    public const int Rate = 48000;

    readonly List<float> left = [];
    readonly List<float> right = [];

    /// <summary>Seconds.</summary>
    public float Length => left.Count / (float)Rate;

    /// <summary>Lays a mono sound over the recording.</summary>
    /// <param name="pan">-1 left to 1 right.</param>
    public void Add(ReadOnlySpan<float> sound, float at, float level, float pan = 0)
    {
        var start = (int)(at * Rate);
        Grow(start + sound.Length);
        var toLeft = level * MathF.Sqrt((1 - pan) / 2);
        var toRight = level * MathF.Sqrt((1 + pan) / 2);
        for (var i = 0; i < sound.Length; i++)
        {
            left[start + i] += sound[i] * toLeft;
            right[start + i] += sound[i] * toRight;
        }
    }

    /// <summary>Lets it sound in a room: some echoes that get softer and darker.</summary>
    public void Place(float room)
    {
        if (room <= 0)
            return;
        var tail = (int)(Rate * (.3f + room * 1.6f));
        Grow(left.Count + tail);
        Echo(left, [1557, 1617, 1491, 1422, 1277], room);
        Echo(right, [1580, 1640, 1514, 1445, 1300], room);
    }

    /// <summary>A loop of a fixed length: what rings on beyond its end sounds at its beginning.</summary>
    public void Wrap(float length)
    {
        var end = (int)MathF.Round(length * Rate);
        Grow(end);
        foreach (var side in new[] { left, right })
        {
            for (var i = end; i < side.Count; i++)
                side[i % end] += side[i];
            side.RemoveRange(end, side.Count - end);
        }
    }

    /// <summary>Left and right in turn, at an even loudness and without clipping; silence at the end is cut off.</summary>
    /// <param name="loudness">In LUFS.</param>
    public float[] Master(float loudness, bool loop)
    {
        var samples = new float[left.Count * 2];
        for (var i = 0; i < left.Count; i++)
        {
            samples[i * 2] = left[i];
            samples[i * 2 + 1] = right[i];
        }
        if (!loop)
            samples = Trim(samples);
        var gain = MathF.Pow(10, (loudness - Loudness.Of(samples)) / 20);
        for (var i = 0; i < samples.Length; i++)
            samples[i] = Limit(samples[i] * gain);
        return samples;
    }

    /// <summary>Peaks above -3 dB are rounded, none reaches -1 dB.</summary>
    static float Limit(float value)
    {
        const float knee = .70f;
        const float top = .88f;
        var size = MathF.Abs(value);
        return size <= knee ? value : MathF.CopySign(knee + (top - knee) * MathF.Tanh((size - knee) / (top - knee)), value);
    }

    static float[] Trim(float[] samples)
    {
        var end = samples.Length;
        while (end > 2 && MathF.Abs(samples[end - 1]) < .0004f && MathF.Abs(samples[end - 2]) < .0004f)
            end -= 2;
        var cut = samples[..end];
        for (var i = 0; i < Math.Min(cut.Length, 960); i++)
            cut[^(i + 1)] *= i / 960f;
        return cut;
    }

    void Grow(int count)
    {
        if (count <= left.Count)
            return;
        left.AddRange(new float[count - left.Count]);
        right.AddRange(new float[count - right.Count]);
    }

    static void Echo(List<float> side, int[] delays, float room)
    {
        var dry = side.ToArray();
        var wet = new float[dry.Length];
        var feedback = .62f + room * .26f;
        foreach (var delay in delays)
        {
            var line = new float[delay];
            float dark = 0;
            for (var i = 0; i < dry.Length; i++)
            {
                var echo = line[i % delay];
                dark += (echo - dark) * .55f;
                line[i % delay] = dry[i] + dark * feedback;
                wet[i] += echo / delays.Length;
            }
        }
        // Two short all-pass lines blur the single echoes.
        foreach (var delay in new[] { 556, 225 })
        {
            var line = new float[delay];
            for (var i = 0; i < wet.Length; i++)
            {
                var echo = line[i % delay];
                line[i % delay] = wet[i] + echo * .5f;
                wet[i] = echo - wet[i] * .5f;
            }
        }
        for (var i = 0; i < dry.Length; i++)
            side[i] = dry[i] + wet[i] * room;
    }
}
