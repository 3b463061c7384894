using System.Globalization;
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>One line of a picture made of layers: what it adds, then its numbers, colours and names, each in their order.</summary>
readonly record struct Layer(string Kind, float[] Numbers, SKColor[] Colours, string[] Names)
{
    public float Number(int index, float otherwise = 0) => index < Numbers.Length ? Numbers[index] : otherwise;

    public static Layer Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        List<float> numbers = [];
        List<SKColor> colours = [];
        List<string> names = [];
        foreach (var word in words[1..])
        {
            if (word[0] == '#')
                colours.Add(DrawingScript.Colour(word, DrawingStyle.Plain));
            else if (float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
                numbers.Add(number);
            else
                names.Add(word);
        }
        return new Layer(words[0], [.. numbers], [.. colours], [.. names]);
    }

    /// <summary>Reads a file line by line; whatever goes wrong tells its line.</summary>
    public static void Each(string file, Action<Layer> draw)
    {
        var lines = Ingredients.ReadLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            if (string.IsNullOrWhiteSpace(lines[i]) || lines[i].StartsWith("# "))
                continue;
            try
            {
                draw(Parse(lines[i]));
            }
            catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or KeyNotFoundException)
            {
                throw new ArtException(file, i + 1, fault.Message);
            }
        }
    }
}
