/*
 * Reads drawings from text files into lists of lines by name and replays those lines onto a
 * Drawing. Read only sorts lines under their names; the words are parsed when Draw runs, so a bad
 * piece shows up on drawing and not on loading. Draw hands each line to DrawPiece, which comes
 * back to Draw for "use", passing the style along. "at" and "bone" push state onto the Drawing,
 * and it stays until an "end" pops it. Colour words are resolved against the style as it stands at
 * that line.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>What a drawing may ask of whoever draws it: named colours, its width, its element.</summary>
public sealed record DrawingStyle
{
    public static readonly DrawingStyle Plain = new();

    /// <summary>Stretches every number that ends in "w".</summary>
    public float Width { get; init; } = 1;
    public int Element { get; init; }
    /// <summary>
    /// Looked up before the palette's words, so an entry called "base" replaces the element's own
    /// base colour.
    /// </summary>
    public IReadOnlyDictionary<string, SKColor> Colours { get; init; } = new Dictionary<string, SKColor>();
}

/// <summary>
/// The drawings written down in content/art. A name at the start of a line opens a drawing; its pieces follow, indented,
/// from back to front. The readme beside them explains the words.
/// </summary>
public sealed partial class DrawingScript
{
    readonly record struct Line(string File, int Number, string Text);

    /// <summary>
    /// Shared by all files read into this script, so a name must be unique across them and not only
    /// within its file.
    /// </summary>
    readonly Dictionary<string, List<Line>> drawings = [];

    /// <summary>Reads all files with the ending ".art" below a folder.</summary>
    public static DrawingScript Load(string folder)
    {
        var script = new DrawingScript();
        // The file system promises no order; ordinal sorting makes the same file count as the
        // second one whenever a name is doubled.
        foreach (var file in Directory.EnumerateFiles(folder, "*.art", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            script.Read(file, File.ReadAllLines(file));
        return script;
    }

    public IEnumerable<string> Names => drawings.Keys;

    public bool Has(string name)
    {
        // Noted before the lookup, so a name that turns out to be absent is noted too.
        Ingredients.Note(Ingredients.DrawingPrefix + name);
        return drawings.ContainsKey(name);
    }

    /// <summary>What is written under a name; null where there is no such drawing.</summary>
    public string? TextOf(string name) =>
        drawings.TryGetValue(name, out var lines) ? string.Join('\n', lines.Select(line => line.Text)) : null;

    public void Read(string file, IReadOnlyList<string> lines)
    {
        List<Line>? drawing = null;
        for (var i = 0; i < lines.Count; i++)
        {
            var text = lines[i].TrimEnd();
            var line = new Line(file, i + 1, text.Trim());
            // A colour such as "#FF0000" is no remark, since a remark needs a blank after the "#"
            // or nothing at all. Skipping empty lines here also keeps text[0] below within range.
            if (line.Text == "" || line.Text.StartsWith("# ") || line.Text == "#")
                continue;
            if (!char.IsWhiteSpace(text[0]))
            {
                // The whole line is the name. The new list is assigned within the call, so the
                // following indented lines go into the very list that was stored.
                if (!drawings.TryAdd(line.Text, drawing = []))
                    throw Fault(line, $"A second drawing is called {line.Text}");
            }
            else if (drawing != null)
                drawing.Add(line);
            else
                throw Fault(line, "A piece stands before the first name");
        }
    }

    /// <summary>Makes a new drawing of that name.</summary>
    public Drawing Draw(string name, DrawingStyle? style = null)
    {
        var drawing = new Drawing();
        Draw(drawing, name, style ?? DrawingStyle.Plain);
        return drawing;
    }

    /// <summary>Adds the drawing's pieces to another one, at its present origin.</summary>
    public void Draw(Drawing drawing, string name, DrawingStyle style)
    {
        if (!Has(name))
            throw new FormatException($"No drawing is called {name}");
        foreach (var line in drawings[name])
        {
            try
            {
                // "let" replaces the local style with a copy: later lines and the drawings they
                // use see the colour, while the caller's style stays as it was. The right side is
                // resolved first, so "let trim trim-20" darkens an earlier trim.
                if (line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is ["let", var own, var colour])
                    style = style with { Colours = new Dictionary<string, SKColor>(style.Colours) { [own] = Colour(colour, style) } };
                else
                    DrawPiece(drawing, line.Text, style);
            }
            catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or ArgumentException)
            {
                // Too few words or numbers surface as index or argument exceptions, so these are
                // caught along with format errors and given the file and line.
                throw Fault(line, fault.Message);
            }
        }
    }

    void DrawPiece(Drawing drawing, string text, DrawingStyle style)
    {
        // Even at width 1 the "w" has to go, because Numbers would stop at a word like "10w". At
        // width 1.5, "10w" becomes "15".
        if (style.Width != 1 || text.Contains('w'))
            text = Stretched().Replace(text, match => Text(Number(match.Groups[1].Value) * style.Width));
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (words[0])
        {
            case "end":
                drawing.Pop();
                return;
            case "at":
                var place = Numbers(words, 1);
                // Turn defaults to 0, the first scale to 1 and the second to the first: "at 10 5 0
                // 2" doubles both directions, "at 10 5 0 2 1" only the horizontal one.
                drawing.Push(place[0], place[1], place.ElementAtOrDefault(2), Or(place, 3, 1), Or(place, 4, Or(place, 3, 1)));
                return;
            case "bone":
                var joint = Numbers(words, 2);
                drawing.PushBone(words[1], joint[0], joint[1]);
                return;
            case "use":
                Draw(drawing, words[1], style);
                return;
        }
        // Blocks gets the first try at the words, with a colour lookup bound to the present style;
        // only lines it declines are read as single pieces.
        if (Blocks.TryDraw(drawing, words, word => Colour(word, style)))
            return;
        var colour = Colour(words[1], style);
        // The numbers after the colour end where the shape begins. In "solid base 3 1 oval 0 0 10
        // 10" they are 3 and 1, so the shape starts at word 4.
        var widths = Numbers(words, 2);
        var path = Shape(words, 2 + widths.Length, style);
        switch (words[0])
        {
            case "solid":
                drawing.Solid(path, colour, Maybe(widths, 0), Maybe(widths, 1));
                break;
            case "inset":
                drawing.Solid(path, colour, Maybe(widths, 0), Maybe(widths, 1), silhouette: false);
                break;
            case "flat":
                drawing.Flat(path, colour);
                break;
            case "line":
                drawing.Line(path, colour, widths[0]);
                break;
            case "rod":
                drawing.Line(path, colour, widths[0], silhouette: true);
                break;
            default:
                throw new FormatException($"Unknown word {words[0]}");
        }
    }

    /// <summary>
    /// Builds the path from the words at the given index on. A first word that matches no kind is
    /// itself taken as part of SVG path data, so the words are joined again from there.
    /// </summary>
    static SKPath Shape(string[] words, int at, DrawingStyle style)
    {
        var kind = words[at];
        if (kind is "icon")
        {
            var place = Numbers(words, at + 2);
            return Shapes.Icon(words[at + 1], place[0], place[1], place[2]);
        }
        var n = Numbers(words, at + 1);
        return kind switch
        {
            "round" => Shapes.Round(n[0], n[1], n[2], n[3], n[4]),
            "oval" => Shapes.Oval(n[0], n[1], n[2], n[3]),
            "limb" => Shapes.Limb(n[0], n[1], n[2], n[3], n[4], n[5]),
            "star" => Shapes.Star(n[0], n[1], n[2], n[3], (int)n[4], Or(n, 5, -90), Or(n, 6, 0)),
            "regular" => Shapes.Regular(n[0], n[1], n[2], (int)n[3], n[4], n[5]),
            "corners" => Shapes.RoundedPolygon(n[0], n[1..]),
            "teeth" => Shapes.Teeth(n[0], n[1], n[2], n[3], (int)n[4]),
            "emblem" => Emblems.Small(style.Element, n[0], n[1], n[2]),
            _ => Shapes.Svg(string.Join(' ', words[at..])),
        };
    }

    /// <summary>
    /// A colour word: "#RRGGBB", a colour of the palette or one that the style names, then any of
    /// "-20" (darker), "+20" (lighter), "*70" (alpha) and "~ink:30" (mixed), all in percent.
    /// </summary>
    public static SKColor Colour(string word, DrawingStyle style)
    {
        var match = ColourWord().Match(word);
        if (!match.Success)
            throw new FormatException($"Not a colour: {word}");
        var colour = Named(match.Groups[1].Value, style);
        // Changes apply from left to right, each to the result of the one before: "base-20*70" is
        // darkened by .2 and then given alpha .7. The pattern leaves only "~" for the last case,
        // where "~ink:30" mixes in ink at .3.
        foreach (Capture change in match.Groups[2].Captures)
        {
            var rest = change.Value[1..];
            colour = change.Value[0] switch
            {
                '-' => colour.Darker(Number(rest) / 100),
                '+' => colour.Lighter(Number(rest) / 100),
                '*' => colour.Alpha(Number(rest) / 100),
                _ => Palette.Mix(colour, Named(rest.Split(':')[0], style), Number(rest.Split(':')[1]) / 100),
            };
        }
        return colour;
    }

    static SKColor Named(string name, DrawingStyle style)
    {
        if (name[0] == '#')
            return SKColor.Parse(name);
        if (style.Colours.TryGetValue(name, out var own))
            return own;
        // Fetched before the name is looked at, so Element must be a valid index even for "ink" or
        // "white".
        var element = Palette.Elements[style.Element];
        return name switch
        {
            "light" => element.Light,
            "base" => element.Base,
            "dark" => element.Dark,
            "deep" => element.Deep,
            "hide" => Palette.Hides[style.Element],
            "ink" => Palette.Ink,
            "cream" => Palette.Cream,
            "amber" => Palette.Amber,
            "white" => Palette.White,
            _ => throw new FormatException($"No colour is called {name}"),
        };
    }

    /// <summary>
    /// Takes the unbroken run of numbers from an index and stops at the first other word; the
    /// result is empty if there is none. Callers rely on its length to find what follows.
    /// </summary>
    static float[] Numbers(string[] words, int from)
    {
        var to = from;
        while (to < words.Length && float.TryParse(words[to], NumberStyles.Float, CultureInfo.InvariantCulture, out _))
            to++;
        return Array.ConvertAll(words[from..to], Number);
    }

    static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// At most three decimals and always a point, so that Number can read the stretched text again
    /// under any system language.
    /// </summary>
    static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>
    /// Null leaves the choice to Drawing.Solid, which then derives shade or light from the piece's
    /// size.
    /// </summary>
    static float? Maybe(float[] numbers, int index) => index < numbers.Length ? numbers[index] : null;

    static float Or(float[] numbers, int index, float otherwise) => index < numbers.Length ? numbers[index] : otherwise;

    static ArtException Fault(Line line, string message) => new(line.File, line.Number, message);

    [GeneratedRegex(@"(-?\d*\.?\d+)w\b")]
    private static partial Regex Stretched();

    /// <summary>
    /// Group 1 is the starting colour. Group 2 repeats, and its captures keep every change in the
    /// order written.
    /// </summary>
    [GeneratedRegex(@"^(#[0-9A-Fa-f]{6}|[a-z]+)([-+*][\d.]+|~(?:#[0-9A-Fa-f]{6}|[a-z]+):[\d.]+)*$")]
    private static partial Regex ColourWord();
}
