/*
 * Reading and playing are separate: the constructor only sorts the lines under their sounds, and
 * Play reads their numbers and pitches, so a malformed stroke shows up only when its sound is
 * played. Play mixes the strokes into one recording, then adds the room, folds the loop and sets
 * the loudness. Line numbers are kept for error messages and also serve as seeds.
 */
using System.Globalization;

namespace Kettlehelm.Sound;

/// <summary>
/// Effects written down as notes. A name at the start of a line opens a sound; each indented line is one stroke of an
/// instrument: "marimba .05 .3 C5,E5 .6" starts after 0.05 s, lasts 0.3 s and plays two pitches at a level of 0.6.
/// </summary>
public sealed class SoundScript
{
    readonly record struct Line(int Number, string[] Words);

    readonly string file;
    readonly Dictionary<string, List<Line>> sounds = [];

    public SoundScript(string file)
    {
        this.file = file;
        List<Line>? sound = null;
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            // Indentation alone tells a stroke from a name; the new list is shared with the
            // dictionary, so strokes added here land in the sound opened last.
            if (char.IsWhiteSpace(lines[i][0]))
                (sound ?? throw new SoundException(file, i + 1, "A stroke stands before the first name")).Add(new Line(i + 1, words));
            else if (!sounds.TryAdd(words[0], sound = []))
                throw new SoundException(file, i + 1, $"A second sound is called {words[0]}");
        }
    }

    public IEnumerable<string> Names => sounds.Keys;

    /// <summary>The finished sound, left and right in turn.</summary>
    public float[] Play(string name, out bool loops)
    {
        var recording = new Recording();
        var room = .12f;
        float loop = 0;
        float loudness = -16;
        // Settings are only collected here and applied after the last stroke, so they may stand
        // anywhere in the sound, and the last of a kind wins.
        foreach (var (number, words) in sounds[name])
        {
            try
            {
                switch (words[0])
                {
                    case "room":
                        room = Number(words[1]);
                        break;
                    case "loop":
                        loop = Number(words[1]);
                        break;
                    case "loudness":
                        loudness = Number(words[1]);
                        break;
                    default:
                        Stroke(recording, words, number);
                        break;
                }
            }
            catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
            {
                throw new SoundException(file, number, fault.Message);
            }
        }
        // The room comes before the wrap, so that echoes ringing past the loop's end are folded
        // into its beginning.
        recording.Place(room);
        if (loop > 0)
            recording.Wrap(loop);
        loops = loop > 0;
        // A loop keeps its silent end, as cutting it would change the length.
        return recording.Master(loudness, loops);
    }

    /// <summary>
    /// The seed is the stroke's line number, so moving a stroke within the file changes it.
    /// </summary>
    static void Stroke(Recording recording, string[] words, int seed)
    {
        var at = Number(words[1]);
        var length = Number(words[2]);
        var level = Number(words[4]);
        // Options follow the level as name=value; a word without "=" has no second half, which
        // Play reports with the line.
        var options = words.Skip(5).Select(word => word.Split('=')).ToDictionary(pair => pair[0], pair => Number(pair[1]));
        float Option(string name, float otherwise) => options.GetValueOrDefault(name, otherwise);
        // Each pitch of a chord is added at the full level, so more pitches add up to a louder
        // stroke.
        foreach (var pitch in words[3].Split(','))
        {
            var glide = pitch.Split('>');
            // "C5>G5" gives the note two different pitches; without ">" the first and last piece
            // are the same, so the pitch stays.
            var note = new Note(Pitch.Parse(glide[0]), Pitch.Parse(glide[^1]), length)
            {
                Attack = Option("attack", -1),
                Release = Option("release", -1),
                Bright = Option("bright", 1),
            };
            recording.Add(Instruments.Play(words[0], note, seed), at, level, Option("pan", 0));
        }
    }

    static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
