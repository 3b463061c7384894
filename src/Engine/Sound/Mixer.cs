namespace Orvex.Engine;

/// <summary>Adds up what plays. The sound device asks for samples on its own thread.</summary>
public static class Mixer
{
    /// <summary>Samples of 20 ms: what begins within them can't be told apart.</summary>
    const int Moment = AudioClip.SampleRate / 50;

    static readonly Lock gate = new();
    static readonly List<Voice> voices = [];

    /// <summary>Told each sound that begins, for whoever records what a player hears.</summary>
    public static Action<AudioClip, float>? Began { get; set; }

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

    internal static void Start(Voice voice)
    {
        lock (gate)
        {
            // Five foes who are hit at once would only make one sound five times as loud.
            if (!voice.Loops && voices.Exists(other => other.HasJustBegun(voice.Clip)))
                return;
            voices.Add(voice);
        }
        Began?.Invoke(voice.Clip, voice.Volume);
    }

    /// <summary>Many sounds at once get denser, not torn.</summary>
    static float Soften(float x) => MathF.Abs(x) < 0.8f ? x : MathF.CopySign(0.8f + 0.2f * MathF.Tanh((MathF.Abs(x) - 0.8f) * 5), x);

    /// <summary>One clip that plays.</summary>
    /// <param name="pan">-1 left to 1 right.</param>
    internal sealed class Voice(AudioClip clip, ISampleReader samples, float volume, float pan, bool loops)
    {
        readonly float toLeft = Math.Min(1, 1 - pan) / -short.MinValue;
        readonly float toRight = Math.Min(1, 1 + pan) / -short.MinValue;
        float current = volume;
        float wanted = volume;
        int glide;
        int played;
        bool stopped;

        public AudioClip Clip => clip;

        public float Volume { get; } = volume;

        public bool Loops => loops;

        public bool IsOver { get; private set; }

        public bool HasJustBegun(AudioClip sound) => clip == sound && played < Moment && !stopped;

        /// <summary>Glides to another volume, within the next piece at least, so that nothing clicks.</summary>
        public void SetVolume(float value, float seconds = 0)
        {
            lock (gate)
            {
                if (!stopped)
                    (wanted, glide) = (value, (int)(seconds * AudioClip.SampleRate));
            }
        }

        public void Stop(float seconds = 0)
        {
            SetVolume(0, seconds);
            lock (gate)
            {
                stopped = true;
                // Where no device asks for samples, nobody else would let go of it.
                if (played == 0)
                    voices.Remove(this);
            }
        }

        public void AddTo(Span<float> target)
        {
            var length = target.Length / AudioClip.Channels;
            glide = Math.Max(glide, length);
            var step = (wanted - current) / glide;
            for (var i = 0; i < length; i++)
            {
                if (!samples.Next(out var left, out var right))
                {
                    IsOver = true;
                    return;
                }
                current += step;
                target[i * 2] += left * current * toLeft;
                target[i * 2 + 1] += right * current * toRight;
            }
            glide -= length;
            played += length;
            IsOver = stopped && glide == 0;
        }
    }
}
