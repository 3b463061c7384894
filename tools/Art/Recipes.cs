/*
 * Reads the art lists and answers with sprites by name. The constructor loads the drawings, the
 * heroes and all parts of the interface once; Read then chooses by the file's folder whether the
 * file is one place or a list of lines. In a list, Make turns the words of a line into a sprite,
 * and From wraps its drawing so that a late fault still names file and line. Sprites hold
 * closures, so much of the work happens when they are drawn and not while reading.
 */
using System.Globalization;
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>
/// Turns the sprite lists of content/art/atlases into sprites. A line holds the sprite's name and what it shows:
/// "icon_token_food drawing food". Lines with a name only stand for a part of the interface called so.
/// </summary>
public sealed class Recipes
{
    /// <summary>
    /// In units of the drawing, not pixels: it widens the bounds at all sides before they are
    /// scaled.
    /// </summary>
    const float FigureContour = 4;

    readonly DrawingScript drawings;
    readonly IReadOnlyDictionary<string, HeroLook> heroes;
    /// <summary>
    /// Parts of the interface by name. A line reaches them by its own name, by "part NAME" under
    /// another name, or all at once by "parts".
    /// </summary>
    readonly Dictionary<string, Sprite> parts = [];
    readonly string folder;
    readonly Scenery scenery;
    readonly Pictures pictures;

    /// <param name="folder">The folder content/art.</param>
    public Recipes(string folder)
    {
        // The order counts: the scenery needs the drawings, and the pictures need drawings,
        // scenery and heroes.
        this.folder = folder;
        drawings = DrawingScript.Load(folder);
        heroes = HeroLook.Load(Path.Combine(folder, "heroes"));
        scenery = new Scenery(drawings);
        pictures = new Pictures(folder, drawings, scenery, heroes);
        // Add throws on a name that is already there, so plates, controls and boards share one set
        // of names.
        foreach (var (name, sprite) in Plates.All().Concat(Controls.All()).Concat(Boards.All()))
            parts.Add(name, sprite);
    }

    /// <summary>
    /// Reads one sprite list. A backdrop stands for its ground, its sky and a small view, a scene for its back and its front, a map for
    /// itself.
    /// </summary>
    public Dictionary<string, Sprite> Read(string file)
    {
        var place = Path.GetFileNameWithoutExtension(file);
        // The folder right above the file decides, so ".../backdrops/x.txt" is a place called "x".
        // Files in other folders are read as lists further down.
        switch (Path.GetFileName(Path.GetDirectoryName(file)))
        {
            case "backdrops":
                return new()
                {
                    [place] = scenery.Ground(file),
                    [place + "_left"] = scenery.Wing(file, sky: false, isLeft: true),
                    [place + "_right"] = scenery.Wing(file, sky: false, isLeft: false),
                    [place + "_sky"] = scenery.Sky(file),
                    [place + "_sky_left"] = scenery.Wing(file, sky: true, isLeft: true),
                    [place + "_sky_right"] = scenery.Wing(file, sky: true, isLeft: false),
                    [place + "_small"] = scenery.View(file, 520, 300),
                };
            case "scenes":
                var (back, front) = pictures.Scene(file);
                return new() { [place] = back, [place + "_1"] = front };
            case "maps":
                return new() { [place] = new Maps(drawings).Draw(file) };
        }
        var sprites = new Dictionary<string, Sprite>();
        // Size and density hold for the lines below them until the next such line, so the order of
        // the lines matters.
        var size = 128;
        // 1 means that no density is forced: the sprite then keeps the one it was made with. Any
        // other value replaces it.
        var density = 1f;
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // A # starts a remark only at the head of a line; further on it is part of a word.
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            // Wrong numbers, missing words and unknown names come up as these three kinds of
            // exception and are reported with their line, counted from 1.
            try
            {
                if (words[0] == "size")
                    size = Number(words[1]);
                else if (words[0] == "density")
                    density = float.Parse(words[1], CultureInfo.InvariantCulture);
                else if (words[0] == "parts")
                    foreach (var (name, sprite) in parts)
                        sprites.Add(name, sprite);
                else if (
                    !sprites.TryAdd(
                        words[0].Replace("%20", " "),
                        From(file, i + 1, density == 1 ? Make(words, size) : Make(words, size) with { Density = density })
                    )
                )
                    throw new FormatException($"A second sprite is called {words[0]}");
            }
            catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or KeyNotFoundException)
            {
                throw new ArtException(file, i + 1, fault.Message);
            }
        }
        return sprites;
    }

    /// <summary>Sprites are drawn long after their line was read; a slip that shows only then still belongs to it.</summary>
    static Sprite From(string file, int line, Sprite sprite) =>
        sprite with
        {
            Draw = canvas =>
            {
                // The sprite here is still the one passed in, so this calls the unwrapped drawing
                // and not itself.
                try
                {
                    sprite.Draw(canvas);
                }
                catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or KeyNotFoundException)
                {
                    throw new ArtException(file, line, fault.Message);
                }
            },
        };

    internal DrawingScript Drawings => drawings;

    /// <summary>A drawing with its joints: "… hero NAME [element]" or "… drawing NAME [element]".</summary>
    internal Drawing Figure(string[] words) => words[1] == "hero" ? HeroFigure.Draw(drawings, Look(words)) : Drawing(words);

    /// <summary>
    /// A fourth word replaces the hero's own element: "x hero NAME 3" shows the hero in element 3.
    /// The stored look stays as it is, since "with" makes a copy.
    /// </summary>
    HeroLook Look(string[] words) => words.Length > 3 ? heroes[words[2]] with { Element = Number(words[3]) } : heroes[words[2]];

    /// <summary>
    /// The first word is the name and the second the kind; what follows belongs to the kind. The
    /// size doesn't reach all kinds: strips, gates, tiles and scaled figures, for example, go
    /// without it.
    /// </summary>
    Sprite Make(string[] words, int size)
    {
        // For words that may be left out. Those that must be there are read by index, so their
        // absence becomes a fault of the line.
        string Word(int index, string otherwise = "") => index < words.Length ? words[index] : otherwise;
        // Shared by "picture" and "shrunk". Two whole numbers are required, and the third number
        // is 1 if left out.
        Sprite Picture() =>
            pictures.Draw(words[2], Number(words[3]), Number(words[4]), float.Parse(Word(5, "1"), CultureInfo.InvariantCulture));
        // "scaled" passes on three words only, because Drawing would take the fourth, the scale,
        // for an element. A "mood" may end after the mouth, as words[5..] is then empty.
        return Word(1) switch
        {
            "" => parts[words[0]],
            "part" => parts[words[2]],
            "drawing" => Icon(Drawing(words), size),
            "large" => Icon(Drawing(words), size, contour: 2),
            "thing" => Figure(Drawing(words), size),
            "scaled" => Scaled(Drawing(words[..3]), float.Parse(words[3], CultureInfo.InvariantCulture)),
            "glyph" => Glyph(words[2], size, DrawingScript.Colour(Word(3, "white"), DrawingStyle.Plain)),
            "tile" => Tiles.Sprite(Number(words[2]), (Tiles.Kind)Number(words[3]), Word(4) == "clear"),
            "hero" => Figure(HeroFigure.Draw(drawings, Look(words)), size),
            "portrait" => Portrait(Look(words), size, armed: true),
            "face" => Portrait(Look(words), size, armed: false),
            "mood" => Mood(heroes[words[2]] with { Eyes = words[3], Mouth = words[4], Marks = words[5..] }, size),
            "skill" => Marks.Skill(words[2], Number(words[3]), size),
            "status" => Marks.Status(words[2], words[3], size),
            "strip" => scenery.View(Backdrop(words[2]), 640, 240),
            "gate" => scenery.View(Backdrop(words[2]), 540, 720),
            "picture" => Picture(),
            "shrunk" => Picture() with { Density = 1 },
            "title" => Title.Draw(drawings, words[2]),
            "emboss" => Marks.Emboss(words[2], size),
            "speck" => Specks.Draw(words[2], size, DrawingScript.Colour(Word(3, "white"), DrawingStyle.Plain)),
            "badge" => Marks.Badge(words[2], size),
            "medal" => Marks.Medal(Number(words[2]), size),
            "tarot" => Marks.Tarot(words[2], Number(words[3]), size),
            _ => throw new FormatException($"Unknown word {words[1]}"),
        };
    }

    string Backdrop(string name)
    {
        // Checked while the list is read, so that a wrong name is reported at once and not when
        // the view is drawn.
        var file = Path.Combine(folder, "backdrops", name + ".txt");
        return File.Exists(file) ? file : throw new FormatException($"No backdrop is called {name}");
    }

    /// <summary>"drawing NAME [element] [part=colour …]"</summary>
    Drawing Drawing(string[] words)
    {
        // The first word after the name that has no "=" is the element, and 0 stands in for it. "x
        // drawing hut 2 roof=white" gives element 2 and one colour, for "roof".
        var element = words.Skip(3).FirstOrDefault(word => !word.Contains('=')) ?? "0";
        var colours = words
            .Skip(3)
            .Where(word => word.Contains('='))
            .Select(word => word.Split('='))
            .ToDictionary(pair => pair[0], pair => DrawingScript.Colour(pair[1], DrawingStyle.Plain));
        return drawings.Draw(words[2], new DrawingStyle { Element = Number(element), Colours = colours });
    }

    /// <summary>A drawing as large as a square allows, on its middle.</summary>
    public static Sprite Icon(Drawing drawing, int size, float contour = 5) => new(size, size, canvas =>
        {
            var bounds = drawing.Bounds;
            // The first value caps the scale, so that small things stay small beside large ones.
            // At size 128 and contour 5 the cap is 1.39: a drawing 100 wide gets 126 / 110 = 1.15,
            // while one 60 wide would get 1.8 and is held at 1.39.
            var scale = Math.Min(size / 92f, (size - 2) / (Math.Max(bounds.Width, bounds.Height) + contour * 2));
            // Taking off the scaled middle brings the centre of the bounds to the centre of the
            // square, wherever the drawing has its origin.
            drawing.Draw(canvas, size / 2f - bounds.MidX * scale, size / 2f - bounds.MidY * scale, scale, contour);
        });

    /// <summary>A whole figure of a given height; it stands on its pivot.</summary>
    static Sprite Figure(Drawing figure, int height) => Scaled(figure, height / (figure.Bounds.Height + FigureContour * 2));

    /// <summary>A figure at a given scale, so that it fits others.</summary>
    static Sprite Scaled(Drawing figure, float scale)
    {
        var bounds = figure.Bounds;
        // The bounds are a struct, so this widens a copy and leaves the figure's own alone.
        bounds.Inflate(FigureContour, FigureContour);
        // The height is rounded, not raised, because Figure chose the scale to hit a whole height;
        // a tiny error of the floats would otherwise add a row.
        var width = (int)MathF.Ceiling(bounds.Width * scale);
        var height = (int)MathF.Round(bounds.Height * scale);
        // Above scale 1 the contour grows with the root of the scale only: at scale 4 it is 2
        // units, which makes 8 pixels instead of 16.
        return new Sprite(width, height, canvas =>
            figure.Draw(canvas, -bounds.Left * scale, -bounds.Top * scale, scale, FigureContour / MathF.Sqrt(Math.Max(scale, 1)))
        )
        {
            // The pivot is the drawing's origin as a share of the size, counted from the left and
            // from the foot. Bounds from -40 to 60 across and from -96 to 4 down give .4 and .04.
            Pivot = new SKPoint(-bounds.Left / bounds.Width, bounds.Bottom / bounds.Height),
        };
    }

    /// <summary>Head and shoulders; the square cuts off the rest.</summary>
    Sprite Portrait(HeroLook look, int size, bool armed)
    {
        // Without weapons the arms get a pose of their own; "with" leaves the hero's stored look
        // untouched.
        var posed = armed ? look : look with { Weapon = "", OffHand = "", Arms = new ArmPose(-14, -6, 0, 14, 6) };
        return new Sprite(size, size, canvas =>
        {
            // The square shows 148 units. The origin is set far below it, so that the point 138
            // units up, times the hero's height, lands at .56 of the size; at size 148 and height
            // 1 the origin lies at about 221.
            var scale = size / 148f;
            canvas.Save();
            canvas.ClipRect(new SKRect(0, 0, size, size));
            HeroFigure.Draw(drawings, posed).Draw(canvas, size * .48f, size * .56f + 138 * look.Height * scale, scale, 4.5f);
            canvas.Restore();
        });
    }

    /// <summary>A face that fills a disc, so that it can be read at the size of a letter.</summary>
    Sprite Mood(HeroLook look, int size) => new(size, size, canvas =>
        {
            // 88 units instead of the portrait's 148 make the head larger.
            var scale = size / 88f;
            // A full disc in ink under one that is 4 smaller leaves a ring 4 wide. The clip to the
            // smaller disc keeps the figure off that ring.
            canvas.Fill(Shapes.Round(0, 0, size, size, size / 2f), Palette.Ink);
            var disc = Shapes.Round(4, 4, size - 8, size - 8, size / 2f - 4);
            canvas.Fill(disc, Palette.Amber);
            canvas.Save();
            canvas.ClipPath(disc, antialias: true);
            HeroFigure
                .Draw(drawings, look with { Weapon = "", OffHand = "" })
                .Draw(canvas, size * .48f, size * .46f + 138 * look.Height * scale, scale, 3);
            canvas.Restore();
        });

    /// <summary>
    /// The shape is asked for when the sprite is drawn, not when the line is read.
    /// </summary>
    static Sprite Glyph(string name, int size, SKColor colour) =>
        new(size, size, canvas => canvas.Fill(Shapes.Icon(name, size / 2f, size / 2f, size), colour));

    /// <summary>
    /// Invariant, so that lists read the same on every machine. A word that isn't a number throws
    /// the FormatException that Read reports with its line.
    /// </summary>
    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
