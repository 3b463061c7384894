namespace Orvex.Engine;

/// <summary>Adds up what plays. The sound device asks for samples on its own thread.</summary>
public static class Mixer
{
    /// <summary>Samples of 20 ms: what begins within them can't be told apart.</summary>
    const int Moment = AudioClip.SampleRate / 50 * AudioClip.Channels;

    static readonly Lock gate = new();
    static readonly List<Voice> voices = [];

    /// <summary>Writes the next stereo samples. Called by the sound device, or by nobody where there is none.</summary>
    public static void Fill(Span<float> target)
    {
        target.Clear();
        lock (gate)
        {
            foreach (var voice in voices)
                voice.AddTo(target);
            voices.RemoveAll(static v => v.IsOver);
        }
        foreach (ref var sample in target)
            sample = Soften(sample);
    }

    internal static Voice Start(AudioClip clip, float volume, bool loop)
    {
        var voice = new Voice(clip.Samples, volume, loop);
        lock (gate)
        {
            // Five foes who are hit at once would only make one sound five times as loud.
            if (loop || !voices.Exists(other => other.HasJustBegun(clip.Samples)))
                voices.Add(voice);
        }
        return voice;
    }

    /// <summary>Many sounds at once get denser, not torn.</summary>
    static float Soften(float x) => MathF.Abs(x) < 0.8f ? x : MathF.CopySign(0.8f + 0.2f * MathF.Tanh((MathF.Abs(x) - 0.8f) * 5), x);

    internal sealed class Voice(short[] samples, float volume, bool loop)
    {
        int position;
        float current = volume;
        volatile float wanted = volume;
        volatile bool stopped;

        public bool IsOver { get; private set; }

        public bool HasJustBegun(short[] sound) => samples == sound && position < Moment && !stopped;

        public void SetVolume(float value) => wanted = value;

        public void Stop()
        {
            stopped = true;
            // Where no device asks for samples, nobody else would let go of it.
            lock (gate)
                if (position == 0)
                    voices.Remove(this);
        }

        public void AddTo(Span<float> target)
        {
            // A stopped voice fades within this piece, and a new volume glides in, so that nothing clicks.
            var goal = stopped ? 0 : wanted;
            var step = (goal - current) / MathF.Max(target.Length, 1);
            for (var i = 0; i < target.Length && !IsOver; i++)
            {
                if (position >= samples.Length)
                {
                    IsOver = !loop || samples.Length == 0;
                    position = 0;
                    if (IsOver)
                        break;
                }
                current += step;
                target[i] += samples[position++] * current / -short.MinValue;
            }
            IsOver |= stopped;
        }
    }
}
