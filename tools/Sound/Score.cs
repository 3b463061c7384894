using System.Globalization;

namespace Kettlehelm.Sound;

/// <summary>
/// Music written down as chords and patterns. A piece names its players ("part"), then phrases: a line of chords, one a
/// bar, and below it what each part plays. "form" puts the phrases in a row; the last goes on into the first.
/// </summary>
public sealed class Score
{
    /// <summary>Stands in a form before each phrase with which the piece may begin.</summary>
    const char Entrance = '>';

    sealed record Part(string Instrument, string Pitch, float Level, Dictionary<string, float> Options);

    sealed record Phrase(string[] Chords, List<(int Line, string Part, string[] Bars)> Voices);

    sealed class Piece
    {
        public float Tempo = 100;
        public float Beats = 4;
        public float Room = .3f;
        public float Loudness = -20;
        public readonly Dictionary<string, Part> Parts = [];
        public readonly Dictionary<string, Phrase> Phrases = [];
        public string[] Form = [];
    }

    readonly string file;
    readonly Dictionary<string, Piece> pieces = [];

    public Score(string file)
    {
        this.file = file;
        var piece = new Piece();
        Phrase? phrase = null;
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#")
                continue;
            try
            {
                if (!char.IsWhiteSpace(lines[i][0]))
                    pieces.Add(words[0], piece = new Piece());
                else if (piece.Parts.ContainsKey(words[0]))
                    (phrase ?? throw new FormatException("A part plays outside of a phrase")).Voices.Add(
                        (
                            i + 1,
                            words[0],
                            lines[i]
                                .Trim()[words[0].Length..]
                                .Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
                        )
                    );
                else
                    Read(piece, words, ref phrase);
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or IndexOutOfRangeException)
            {
                throw new SoundException(file, i + 1, fault.Message);
            }
        }
    }

    public IEnumerable<string> Names => pieces.Keys;

    /// <summary>The finished loop, left and right in turn.</summary>
    /// <param name="entrances">Where the piece may begin, in seconds.</param>
    public float[] Play(string name, out float[] entrances)
    {
        var piece = pieces[name];
        var bar = piece.Beats * 60 / piece.Tempo;
        var voices = new List<(Phrase Phrase, float Start, (int Line, string Part, string[] Bars) Voice)>();
        var opens = new List<float>();
        float length = 0;
        foreach (var word in piece.Form)
        {
            if (word[0] == Entrance)
                opens.Add(length);
            var phrase = piece.Phrases[word.TrimStart(Entrance)];
            foreach (var voice in phrase.Voices)
                voices.Add((phrase, length, voice));
            length += phrase.Chords.Length * bar;
        }
        entrances = [.. opens];
        var recording = new Recording();
        foreach (var (phrase, start, voice) in voices)
        {
            try
            {
                Play(recording, piece.Parts[voice.Part], phrase.Chords, voice.Bars, start, bar);
            }
            catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
            {
                throw new SoundException(file, voice.Line, fault.Message);
            }
        }
        recording.Place(piece.Room);
        recording.Wrap(length);
        return recording.Master(piece.Loudness, loop: true);
    }

    static void Read(Piece piece, string[] words, ref Phrase? phrase)
    {
        switch (words[0])
        {
            case "tempo":
                piece.Tempo = Number(words[1]);
                break;
            case "beats":
                piece.Beats = Number(words[1]);
                break;
            case "room":
                piece.Room = Number(words[1]);
                break;
            case "loudness":
                piece.Loudness = Number(words[1]);
                break;
            case "form":
                piece.Form = words[1..];
                break;
            case "phrase":
                piece.Phrases.Add(words[1], phrase = new Phrase(words[2..], []));
                break;
            case "part":
                if (!Instruments.Has(words[2]))
                    throw new FormatException($"No instrument is called {words[2]}");
                piece.Parts.Add(
                    words[1],
                    new Part(
                        words[2],
                        words[3],
                        Number(words[4]),
                        words[5..].Select(word => word.Split('=')).ToDictionary(pair => pair[0], pair => Number(pair[1]))
                    )
                );
                break;
            default:
                throw new FormatException($"Unknown word {words[0]}");
        }
    }

    /// <summary>
    /// A bar is divided evenly by its signs: "." rests, "-" holds, "x" and "o" strike hard and soft, a number is a tone of
    /// the chord counted upwards, anything else a pitch.
    /// </summary>
    static void Play(Recording recording, Part part, string[] chords, string[] bars, float start, float bar)
    {
        // Backwards, because only what follows a note tells how long it is held.
        float held = 0;
        for (var number = chords.Length - 1; number >= 0; number--)
        {
            var signs = bars[number % bars.Length].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var step = bar / signs.Length;
            for (var i = signs.Length - 1; i >= 0; i--)
            {
                held += step;
                if (signs[i] == "-")
                    continue;
                var length = held;
                held = 0;
                if (signs[i] == ".")
                    continue;
                // The first of a bar stands out a little, and no two strokes are alike.
                var touch = (i == 0 ? 1.08f : .94f) * (signs[i] == "o" ? .5f : 1) * (1 - .05f * MathF.Sin(number * 12.9f + i * 7.7f));
                foreach (var sign in signs[i].Split(','))
                    Strike(
                        recording,
                        part,
                        PitchOf(sign, part, chords[number]),
                        start + number * bar + i * step,
                        length,
                        touch,
                        number * 31 + i
                    );
            }
        }
    }

    static void Strike(Recording recording, Part part, float pitch, float at, float length, float touch, int seed)
    {
        float Option(string name, float otherwise) => part.Options.GetValueOrDefault(name, otherwise);
        // A chord that stays near one pitch glides into the next one instead of jumping.
        if (Option("near", 0) is > 0 and var near)
            pitch *= MathF.Pow(2, MathF.Round(MathF.Log2(near / pitch)));
        var wide = Option("wide", 0);
        // Two players at once: a little apart in place and pitch, and together as loud as one.
        int[] sides = wide > 0 ? [-1, 1] : [0];
        foreach (var side in sides)
        {
            var own = pitch * (1 + side * .0015f);
            var note = new Note(own, own, Math.Max(length * Option("hold", 1), Option("ring", 0)))
            {
                Bright = Option("bright", 1),
                Attack = Option("attack", -1),
            };
            recording.Add(
                Instruments.Play(part.Instrument, note, seed + side * 7919),
                at,
                part.Level * touch / MathF.Sqrt(sides.Length),
                Option("pan", 0) + side * wide
            );
        }
    }

    static float PitchOf(string sign, Part part, string chord)
    {
        if (sign is "x" or "o")
            return Pitch.Parse(part.Pitch);
        if (!int.TryParse(sign, out var tone))
            return Pitch.Parse(sign);
        // Tones 1, 2, 3 are root, third and fifth; 4 is the root an octave higher.
        var isMinor = chord.EndsWith('m');
        var root = Pitch.Parse((isMinor ? chord[..^1] : chord) + part.Pitch);
        var steps =
            ((tone - 1) % 3) switch
            {
                0 => 0,
                1 => isMinor ? 3 : 4,
                _ => 7,
            }
            + (tone - 1) / 3 * 12;
        return root * MathF.Pow(2, steps / 12f);
    }

    static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
