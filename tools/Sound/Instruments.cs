/*
 * Computes the samples of single notes from sines, saws and filtered noise. Play looks up a recipe
 * by name, runs it with the note and seed, then lets Shape fade the ends in place. Many recipes
 * pass a small wave function to Sing or settings to Hiss, and Sum mixes two such sounds; others,
 * such as Pluck and Brass, run their own loop. Filters and random sources are created anew for
 * each note, so the same name, note and seed give the same samples.
 */
namespace Kettlehelm.Sound;

/// <summary>One note: its pitch may glide, its length is in seconds.</summary>
public readonly record struct Note(float From, float To, float Length)
{
    /// <summary>Fades that a line may ask for; negative: as the instrument usually does.</summary>
    public float Attack { get; init; } = -1;
    /// <summary>
    /// Zero means no closing fade at all, while a negative value lets Shape choose one. These
    /// defaults are set by the constructor with arguments only; default(Note) has zero everywhere,
    /// brightness included.
    /// </summary>
    public float Release { get; init; } = -1;

    /// <summary>How bright it is, 1 being usual.</summary>
    public float Bright { get; init; } = 1;

    /// <summary>
    /// Glides by equal ratios, as the ear hears pitch: from 200 to 800 the middle is 400, not 500.
    /// From must not be zero when the two differ.
    /// </summary>
    public float FrequencyAt(float share) => From == To ? From : From * MathF.Pow(To / From, share);
}

/// <summary>The voices of the game. Each answers the sound of one note, between about -1 and 1.</summary>
public static class Instruments
{
    const int Rate = Recording.Rate;
    const float Turn = MathF.PI * 2;

    /// <summary>
    /// Phase is in radians and keeps growing over the note, time is in seconds, share runs from 0
    /// to just below 1, and frequency is the one at this moment.
    /// </summary>
    delegate float Wave(float phase, float time, float share, float frequency);

    /// <summary>
    /// Names are case-sensitive. A recipe must return a fresh array, because Sum and Shape write
    /// into what they get. Whole multiples of the phase blend into one pitch, while odd ones such
    /// as 2.756 sound like struck metal or wood. The drum works out its own phase: with a steady
    /// note its pitch starts at 1 + .055 / .028, nearly three times the frequency, and drops to it
    /// within about a tenth of a second.
    /// </summary>
    static readonly Dictionary<string, Func<Note, int, float[]>> all = new()
    {
        // Clean and soft, for buttons and numbers.
        ["tone"] = (note, _) =>
            Sing(note, .002f, (phase, time, _, _) => (MathF.Sin(phase) + .18f * MathF.Sin(phase * 2)) * Fall(time, note.Length, 6)),
        ["flute"] = (note, seed) => Flute(note, seed),
        ["reed"] = (note, _) =>
            Sing(note, .01f, (phase, time, _, _) =>
                (
                    MathF.Sin(phase)
                    + .42f * note.Bright * MathF.Sin(phase * 3)
                    + .2f * note.Bright * MathF.Sin(phase * 5)
                    + .1f * MathF.Sin(phase * 7)
                )
                * .6f
                * Fall(time, note.Length, 2)
            ),

        // Struck things ring out by themselves.
        ["marimba"] = (note, _) =>
            Sing(note, .001f, (phase, time, _, frequency) =>
                MathF.Sin(phase) * Ring(time, Math.Min(.42f * Slow(frequency), note.Length * .36f))
                + .34f * note.Bright * MathF.Sin(phase * 3.93f) * Ring(time, .07f)
                + .12f * MathF.Sin(phase * 9.2f) * Ring(time, .02f)
            ),
        ["bell"] = (note, _) =>
            Sing(note, .001f, (phase, time, _, _) =>
                .62f * MathF.Sin(phase + note.Bright * .8f * Ring(time, .5f) * MathF.Sin(phase * 3)) * Fall(time, note.Length, 5)
                + .22f * MathF.Sin(phase * 2.756f) * Ring(time, note.Length * .16f)
            ),
        ["glass"] = (note, _) =>
            Sing(note, .001f, (phase, time, _, _) =>
                .6f * MathF.Sin(phase) * Fall(time, note.Length, 5)
                + .3f * MathF.Sin(phase * 2.32f) * Fall(time, note.Length, 8)
                + .2f * note.Bright * MathF.Sin(phase * 4.25f) * Fall(time, note.Length, 14)
            ),
        ["metal"] = (note, _) =>
            Sing(note, .0005f, (phase, time, _, _) =>
                (
                    MathF.Sin(phase)
                    + .8f * MathF.Sin(phase * 1.483f)
                    + .7f * MathF.Sin(phase * 2.54f)
                    + .6f * note.Bright * MathF.Sin(phase * 3.86f)
                    + .5f * note.Bright * MathF.Sin(phase * 5.13f)
                )
                * .3f
                * Fall(time, note.Length, 7)
            ),
        ["wood"] = (note, seed) =>
            Sum(
                Sing(note, .0005f, (phase, time, _, _) =>
                    MathF.Sin(phase) * Ring(time, .045f) + .5f * MathF.Sin(phase * 2.71f) * Ring(time, .018f)
                ),
                Hiss(note with { From = note.From * 4, To = note.From * 4, Length = .02f }, seed, 1.2f, .0005f, 5),
                .3f
            ),
        ["pluck"] = Pluck,
        ["bass"] = (note, _) =>
            Sing(note, .004f, (phase, time, _, _) =>
                (
                    MathF.Sin(phase)
                    + .36f * note.Bright * MathF.Sin(phase * 2) * Ring(time, .2f)
                    + .16f * note.Bright * MathF.Sin(phase * 3) * Ring(time, .1f)
                )
                * .8f
                * Fall(time, note.Length, 2.4f)
            ),

        // Drums.
        ["drum"] = (note, seed) =>
            Sum(
                Sing(note, .0005f, (_, time, _, frequency) =>
                    MathF.Sin(Turn * (frequency * time + frequency * .055f * (1 - Ring(time, .028f)))) * Fall(time, note.Length, 6)
                ),
                Hiss(note with { From = 1800, To = 900, Length = .012f }, seed, .8f, .0005f, 4),
                .25f * note.Bright
            ),
        ["snare"] = (note, seed) =>
            Sum(
                Sing(note with { From = 190, To = 160 }, .0005f, (phase, time, _, _) => MathF.Sin(phase) * Ring(time, .05f)),
                Hiss(note with { From = 3400, To = 2600 }, seed, .6f, .0005f, 7),
                .9f
            ),
        ["shaker"] = (note, seed) => Hiss(note with { From = 7800, To = 7200 }, seed, 1.2f, .012f, 6),
        ["hat"] = (note, seed) => Hiss(note with { From = 9500, To = 9500 }, seed, 1.6f, .0005f, 8),

        // Air, water, fire, earth.
        ["wind"] = (note, seed) => Hiss(note, seed, 2.2f, note.Length * .3f, 2.5f),
        ["burst"] = (note, seed) => Hiss(note, seed, .7f, .001f, 5),
        ["rumble"] = (note, seed) => Hiss(note, seed, 1.1f, .02f, 3, low: true),
        ["crackle"] = Crackle,

        // Many voices at once, slow to come and go.
        ["strings"] = (note, _) => Choir(note, .09f, .16f, 5.2f),
        ["pad"] = (note, _) => Choir(note, .5f, .7f, 2.6f),
        ["brass"] = Brass,
        ["growl"] = Growl,
        ["zap"] = (note, _) =>
            Sing(note, .001f, (phase, time, share, _) =>
                MathF.Tanh(MathF.Sin(phase + 2.2f * MathF.Sin(phase * .5f)) * 2.4f) * .6f * (1 - share) * Fall(time, note.Length, 2)
            ),
    };

    public static bool Has(string name) => all.ContainsKey(name);

    /// <param name="seed">Notes with the same seed have the same noise.</param>
    public static float[] Play(string name, Note note, int seed)
    {
        if (!all.TryGetValue(name, out var instrument))
            throw new FormatException($"No instrument is called {name}");
        var sound = instrument(note, seed);
        // This fade multiplies those the instrument made itself. It works on the end of the array,
        // which for strings, pad and brass lies later than the note's length.
        Shape(sound, note.Attack, note.Release);
        return sound;
    }

    /// <summary>Down to nothing at the end of the note; a higher speed falls earlier.</summary>
    static float Fall(float time, float length, float speed) => MathF.Exp(-speed * time / length) * Math.Min(1, (length - time) * 60);

    /// <summary>
    /// Drops to 37 % after each decay time, whatever the length of the note, and never quite
    /// reaches zero, unlike Fall.
    /// </summary>
    static float Ring(float time, float decay) => MathF.Exp(-time / decay);

    /// <summary>Low notes ring longer.</summary>
    static float Slow(float frequency) => Math.Clamp(MathF.Sqrt(440 / frequency), .4f, 2.2f);

    /// <summary>
    /// The attack must be above zero: the first sample has time 0, and 0 / 0 would put NaN into the
    /// sound.
    /// </summary>
    static float[] Sing(Note note, float attack, Wave wave)
    {
        var sound = new float[(int)(note.Length * Rate)];
        float phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = i / (float)Rate;
            var share = i / (float)sound.Length;
            var frequency = note.FrequencyAt(share);
            // Adding up small steps keeps the wave unbroken while the frequency glides; frequency
            // times time would bend the pitch too far.
            phase += Turn * frequency / Rate;
            sound[i] = wave(phase, time, share, frequency) * Math.Min(1, time / attack);
        }
        return sound;
    }

    static float[] Hiss(Note note, int seed, float resonance, float attack, float speed, bool low = false)
    {
        var sound = new float[(int)(note.Length * Rate)];
        var random = new Random(seed);
        // The filter is a struct that changes itself, so it has to stay one local variable; a copy
        // would lose its state.
        var filter = new StateFilter();
        for (var i = 0; i < sound.Length; i++)
        {
            var time = i / (float)Rate;
            var share = i / (float)sound.Length;
            var (below, band, _) = filter.Next(random.NextSingle() * 2 - 1, note.FrequencyAt(share), resonance);
            // A higher resonance lets noise through the band louder, by about its square root, so
            // dividing by that keeps the loudness even.
            sound[i] =
                (low ? below * 1.6f : band / MathF.Sqrt(resonance) * .9f) * Math.Min(1, time / attack) * Fall(time, note.Length, speed);
        }
        return sound;
    }

    /// <summary>A string: a short noise runs round and loses its edges.</summary>
    static float[] Pluck(Note note, int seed)
    {
        var sound = new float[(int)(note.Length * Rate)];
        var random = new Random(seed);
        // One round of the string is seldom a whole number of samples: losing its edges takes half a one, and a filter the rest.
        var round = Rate / note.From - .48f;
        var line = new float[Math.Max(2, (int)(round - .2f))];
        var fraction = round - line.Length;
        var tuning = (1 - fraction) / (1 + fraction);
        float smooth = 0;
        float last = 0;
        float worn = 0;
        for (var i = 0; i < line.Length; i++)
        {
            // Smoothing takes the harshness out of the noise. A higher Bright smooths less, and at
            // 0 the string stays silent.
            smooth += (random.NextSingle() * 2 - 1 - smooth) * .35f * note.Bright;
            line[i] = smooth * 1.9f;
        }
        // The averaging would let a constant offset pass, so it would linger for hundreds of
        // rounds; it is removed first.
        var rest = line.Average();
        for (var i = 0; i < line.Length; i++)
            line[i] -= rest;
        for (var i = 0; i < sound.Length; i++)
        {
            var at = i % line.Length;
            var value = line[at];
            var before = worn;
            // Each round keeps 99.75 % at most, so high notes die sooner: at 440 rounds a second
            // about a third is left after one second.
            worn = (value * .52f + last * .48f) * .9975f;
            // An all-pass filter delays by the fraction of a sample. It needs the previous input,
            // saved in before, and the previous output, which is the neighbouring cell written one
            // step ago.
            line[at] = tuning * (worn - line[(at + line.Length - 1) % line.Length]) + before;
            last = value;
            sound[i] = value * Math.Min(1, (sound.Length - i) / (Rate * .03f));
        }
        return sound;
    }

    /// <summary>
    /// The noise and its filter are shared by all calls of the wave function, which relies on Sing
    /// calling it once a sample, in order.
    /// </summary>
    static float[] Flute(Note note, int seed)
    {
        var random = new Random(seed);
        var breath = new StateFilter();
        return Sing(note, .04f, (phase, time, _, frequency) =>
        {
            // The vibrato of 5 Hz is absent until .15 s and full from .65 s, so short notes stay
            // straight.
            var tremble = MathF.Sin(Turn * 5 * time) * Math.Clamp(time * 2 - .3f, 0, 1);
            var air = breath.Next(random.NextSingle() * 2 - 1, frequency * 2, 3).Band;
            return (MathF.Sin(phase + tremble * .22f) + .16f * MathF.Sin(phase * 2) + air * .05f)
                * (1 + tremble * .06f)
                * Math.Min(1, (note.Length - time) * 14)
                * .7f;
        });
    }

    /// <summary>Detuned saws behind a soft filter.</summary>
    static float[] Choir(Note note, float attack, float release, float cut)
    {
        var sound = new float[(int)((note.Length + release) * Rate)];
        var filter = new StateFilter();
        // Phases count in turns, from 0 to 1. Starting apart keeps the three saws from jumping
        // together.
        Span<float> phases = [0, .31f, .67f];
        for (var i = 0; i < sound.Length; i++)
        {
            var time = i / (float)Rate;
            float sum = 0;
            for (var voice = 0; voice < phases.Length; voice++)
            {
                var tremble = 1 + .0016f * MathF.Sin(Turn * (4.4f + voice * .5f) * time + voice);
                // The voices lie at .996, 1 and 1.004 times From, so 440 becomes about 438.2, 440
                // and 441.8. To is not used: a choir doesn't glide.
                phases[voice] = (phases[voice] + note.From * (1 + (voice - 1) * .004f) * tremble / Rate) % 1;
                sum += phases[voice] * 2 - 1;
            }
            // The level holds until the note's length and falls during the release, for which the
            // array was made longer. A pad of 2 s lasts 2.7 s and is at half level at 2.35 s.
            var level = Math.Min(1, time / attack) * Math.Clamp((note.Length + release - time) / release, 0, 1);
            sound[i] = filter.Next(sum * .3f, Math.Min(note.From * cut * note.Bright, 6000), .8f).Low * level;
        }
        return sound;
    }

    /// <summary>Opens while it swells.</summary>
    static float[] Brass(Note note, int seed)
    {
        const float release = .12f;
        var sound = new float[(int)((note.Length + release) * Rate)];
        var filter = new StateFilter();
        float a = 0;
        var b = .4f;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = i / (float)Rate;
            // The share stops at 1, as the sound outlasts the note and would otherwise glide past
            // To. The pitch starts 3 % flat and slides up quickly.
            var frequency = note.FrequencyAt(Math.Min(1, time / note.Length)) * (1 - .03f * Ring(time, .02f));
            a = (a + frequency / Rate) % 1;
            // The second saw runs .3 % higher, which beats slowly against the first: 1.3 times a
            // second at 440 Hz.
            b = (b + frequency * 1.003f / Rate) % 1;
            var open = Math.Min(1, time / .06f) * (.55f + .45f * Ring(time, .25f));
            var level = Math.Min(1, time / .025f) * Math.Clamp((note.Length + release - time) / release, 0, 1);
            // With usual brightness the filter opens from 1.5 to at most 6.5 times the frequency,
            // then closes part of the way.
            sound[i] = filter.Next((a + b - 1) * .7f, frequency * (1.5f + 5 * open * note.Bright), .9f).Low * level;
        }
        return sound;
    }

    /// <summary>A rough throat.</summary>
    static float[] Growl(Note note, int seed)
    {
        var random = new Random(seed);
        var throat = new StateFilter();
        var mouth = new StateFilter();
        float flutter = 0;
        return Sing(note, .03f, (phase, time, share, frequency) =>
        {
            // Follows the noise by only a fiftieth a sample, which leaves a slow wander that makes
            // the 27 Hz rattle uneven.
            flutter += (random.NextSingle() - .5f - flutter) * .02f;
            var saw = phase / Turn % 1 * 2 - 1;
            var rough = saw * (.6f + .4f * MathF.Sin(Turn * 27 * time + flutter * 30)) + (random.NextSingle() - .5f) * .5f;
            var vowel = 500 + 500 * MathF.Sin(MathF.PI * share);
            // Two bands, one at 2.7 times the other, rise and fall together like a mouth opening.
            // The loudness is greatest at about .32 of the note, where share to the power of .6 is
            // one half.
            return (throat.Next(rough, vowel, 2.4f).Band + .5f * mouth.Next(rough, vowel * 2.7f, 2.4f).Band + saw * .12f)
                * .7f
                * MathF.Sin(MathF.PI * MathF.Pow(share, .6f));
        });
    }

    /// <summary>Small cracks, as of fire or gravel.</summary>
    static float[] Crackle(Note note, int seed)
    {
        var sound = new float[(int)(note.Length * Rate)];
        var random = new Random(seed);
        var filter = new StateFilter();
        float pop = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var share = i / (float)sound.Length;
            // Dividing by the rate makes this a count per second: about 108 cracks at the start
            // and 18 near the end.
            if (random.NextSingle() < 90f / Rate * (1.2f - share))
                pop = .4f + random.NextSingle() * .8f;
            // A crack halves in about 115 samples. A new one replaces what is left of the last.
            pop *= .994f;
            sound[i] = filter.Next((random.NextSingle() * 2 - 1) * pop, note.FrequencyAt(share), 1).Band * (1 - share);
        }
        return sound;
    }

    /// <summary>
    /// Mixes into the first array and returns it. Its length decides: whatever the second has
    /// beyond it is dropped.
    /// </summary>
    static float[] Sum(float[] first, float[] second, float level)
    {
        for (var i = 0; i < Math.Min(first.Length, second.Length); i++)
            first[i] += second[i] * level;
        return first;
    }

    static void Shape(float[] sound, float attack, float release)
    {
        // Zero and negative both leave the start as the instrument made it.
        if (attack > 0)
            for (var i = 0; i < Math.Min(sound.Length, attack * Rate); i++)
                sound[i] *= i / (attack * Rate);
        // Nothing stops dead: that would click.
        if (release < 0)
            release = Math.Min(.06f, sound.Length * .25f / Rate);
        // Counts back from the last sample, which becomes 0. By default a sound of .1 s fades over
        // .025 s, and any from .24 s on over .06 s.
        for (var i = 0; i < Math.Min(sound.Length, release * Rate); i++)
            sound[^(i + 1)] *= i / (release * Rate);
    }
}
