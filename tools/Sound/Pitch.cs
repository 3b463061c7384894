/*
 * Turns a pitch's name into its distance in semitones from A4, and that into a frequency.
 */
using System.Globalization;

namespace Kettlehelm.Sound;

/// <summary>Pitches by name: "A4" is 440 Hz, "C#5", "Eb3"; a plain number is in Hz.</summary>
public static class Pitch
{
    public static float Parse(string text)
    {
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var frequency))
            return frequency;
        // The index is the semitones above C: D is 2, A is 9.
        var key = "C.D.EF.G.A.B".IndexOf(text[0]);
        if (key < 0 || text[0] == '.' || !int.TryParse(text.AsSpan(text.Length - 1), out var octave))
            throw new FormatException($"Not a pitch: {text}");
        foreach (var sign in text[1..^1])
            key += sign switch
            {
                '#' => 1,
                'b' => -1,
                _ => throw new FormatException($"Not a pitch: {text}"),
            };
        // "Eb3" has key 4 - 1 = 3, so 3 - 9 - 12 = -18 semitones, about 155.6 Hz.
        return 440 * MathF.Pow(2, (key - 9 + (octave - 4) * 12) / 12f);
    }
}
