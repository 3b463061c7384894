/*
 * Paints a map by running the lines of its file in order, like small commands. The public Draw
 * reads the settings and returns a Sprite whose painter hands each other line to the private Draw.
 * Ground, rivers and roads go straight onto the canvas, while things and clouds wait in a Page and
 * follow at the end. The Page also remembers the last land, its soil and the places taken, so
 * order matters: a river needs its land before it, and "grow" keeps off only what came earlier.
 */
using System.Globalization;
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>
/// The ground of the home and of the world, seen from above. The files of content/art/maps list what lies on it, with 0,0
/// in the middle (or where "middle" puts it) and y pointing down.
/// </summary>
public sealed class Maps(DrawingScript drawings)
{
    /// <summary>Size of a plot's diamond: neighbours lie this far to the side and half as far down.</summary>
    public const float Plot = 264;

    /// <summary>
    /// Setting reads these before anything is painted, and the loop skips them; a new setting that
    /// is missing here would end as an unknown word.
    /// </summary>
    static readonly string[] settings = ["size", "middle", "zoom"];

    /// <summary>How one kind of land looks.</summary>
    sealed record Soil(SKColor[] Ground, float Checks, SKColor Kerb, SKColor Road, SKColor Dash, SKColor Grass, SKColor[] Flowers);

    /// <summary>
    /// Chosen by the word after "land". Ground needs three colours, as the first also gives the
    /// light rim of a shore, and the third the dark drop below it and the shade along rivers.
    /// Checks is the opacity of the white diamonds.
    /// </summary>
    static readonly Dictionary<string, Soil> soils = new()
    {
        ["meadow"] = new(
            Palette.Parse("#A6D67C", "#86C468", "#62AE62"),
            .055f,
            SKColor.Parse("#D9C59A"),
            SKColor.Parse("#7E7898"),
            SKColor.Parse("#FFE3A0"),
            SKColor.Parse("#4C9A56"),
            Palette.Parse("#FFF3DC", "#FFD35C", "#FF9C78")
        ),
        ["wood"] = new(
            Palette.Parse("#7FB86A", "#56985A", "#37775A"),
            .05f,
            SKColor.Parse("#C9B488"),
            SKColor.Parse("#8A7A78"),
            SKColor.Parse("#E9D9A0"),
            SKColor.Parse("#2F6A50"),
            Palette.Parse("#F0A05A", "#FFF3DC")
        ),
        ["sand"] = new(
            Palette.Parse("#F3D79A", "#E4BA78", "#CC935E"),
            .08f,
            SKColor.Parse("#FBE9C2"),
            SKColor.Parse("#9A8296"),
            SKColor.Parse("#FFF0C0"),
            SKColor.Parse("#A5834E"),
            Palette.Parse("#FFF3DC", "#F0A05A")
        ),
        ["snow"] = new(
            Palette.Parse("#F4F7FF", "#D9E4FA", "#AFC3EA"),
            .22f,
            SKColor.Parse("#FFFDF6"),
            SKColor.Parse("#7F88B2"),
            SKColor.Parse("#FFE6B0"),
            SKColor.Parse("#8FA4D6"),
            Palette.Parse("#FFFFFF", "#BFD0F2")
        ),
        ["dead"] = new(
            Palette.Parse("#85718A", "#67567E", "#4C3F68"),
            .03f,
            SKColor.Parse("#8A7690"),
            SKColor.Parse("#4B4064"),
            SKColor.Parse("#A898B8"),
            SKColor.Parse("#3C3056"),
            Palette.Parse("#B5F06A", "#A898B8")
        ),
    };

    /// <summary>Things that stand on the map, drawn from the back to the front once all ground lies.</summary>
    readonly record struct Thing(string Name, float X, float Y, float Scale);

    /// <summary>
    /// What the lines of a file leave for later lines. It is made anew for each painting, so
    /// nothing carries over into the next.
    /// </summary>
    sealed class Page(SKRect area)
    {
        public readonly SKRect Area = area;
        public readonly List<Thing> Things = [];

        /// <summary>Roads, rivers and squares, where nothing grows.</summary>
        public readonly List<SKPath> Taken = [];
        public Soil Soil = soils["meadow"];
        /// <summary>
        /// Null while the land has no outline: it then fills the whole area, and rivers are not
        /// clipped.
        /// </summary>
        public SKPath? Land;

        /// <summary>Lies over everything else.</summary>
        public Action<SKCanvas>? Sky;
    }

    public Sprite Draw(string file)
    {
        var lines = Ingredients.ReadLines(file);
        var size = Setting("size", 0, 0, 1);
        var middle = Setting("middle", 0, 0);
        // Pixels of a unit as it is drawn here, and how much larger the game shows the map.
        var density = size[2];
        var zoom = Setting("zoom", 1)[0];
        return new Sprite((int)(size[0] * density), (int)(size[1] * density), canvas =>
        {
            canvas.Scale(density);
            // The area makes up for the shifted origin: with "size 1000 600 1" and "middle 100 0",
            // the origin lies 600 from the left edge, and the area runs from x -600 to 400.
            canvas.Translate(size[0] / 2 + middle[0], size[1] / 2 + middle[1]);
            var page = new Page(SKRect.Create(-size[0] / 2 - middle[0], -size[1] / 2 - middle[1], size[0], size[1]));
            for (var i = 0; i < lines.Length; i++)
            {
                if (string.IsNullOrWhiteSpace(lines[i]) || lines[i].StartsWith("# ") || settings.Contains(lines[i].Split(' ')[0]))
                    continue;
                try
                {
                    // The line's index is the seed, so a line put in further up moves the grass,
                    // flowers and growth of the lines below it.
                    Draw(canvas, page, lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries), i);
                }
                catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or KeyNotFoundException)
                {
                    throw new ArtException(file, i + 1, fault.Message);
                }
            }
            // A smaller Y is farther back, so nearer things cover those behind; at equal Y the
            // order of adding stays.
            foreach (var thing in page.Things.OrderBy(thing => thing.Y))
                Stand(canvas, thing);
            page.Sky?.Invoke(canvas);
        }) { Density = density * zoom };

        // The first line with this name wins. Its numbers have to be parted by single spaces, as
        // an empty piece between two spaces does not parse.
        float[] Setting(string name, params float[] otherwise) =>
            lines.FirstOrDefault(line => line.StartsWith(name + " ")) is { } line
                ? Array.ConvertAll(line.Split(' ')[1..], Number)
                : otherwise;
    }

    void Draw(SKCanvas canvas, Page page, string[] words, int seed)
    {
        float N(int index) => Number(words[index]);
        switch (words[0])
        {
            case "sea":
                Sea(canvas, page, Palette.Parse(words[1..]));
                break;
            case "land":
                page.Soil = soils[words[1]];
                page.Land = words.Length > 2 ? Coast(Svg(string.Join(' ', words[2..]))) : null;
                // Takes away the earlier things that the new land covers; they are painted last
                // and would otherwise stand on top of it.
                if (page.Land is { } land)
                    page.Things.RemoveAll(thing => land.Contains(thing.X, thing.Y));
                Ground(canvas, page, seed);
                break;
            case "river":
                River(canvas, page, N(1), Svg(string.Join(' ', words[2..])));
                break;
            case "road":
                Road(canvas, page, N(1), Svg(string.Join(' ', words[2..])));
                break;
            case "terrace":
                Terraces.Step(canvas, page.Area, N(1), N(2), Palette.Parse(words[3..]), seed);
                break;
            case "rails":
                Terraces.Rails(canvas, Svg(string.Join(' ', words[1..])));
                break;
            case "streets":
                Streets(canvas, page, Array.ConvertAll(words[1..], Number));
                break;
            case "square":
                // Paints nothing and only keeps growth off a diamond. The third number is half its
                // width and also its full height, so 200 gives 400 by 200.
                page.Taken.Add(Polygon(N(1), N(2) - N(3) / 2, N(1) + N(3), N(2), N(1), N(2) + N(3) / 2, N(1) - N(3), N(2)));
                break;
            case "grow":
                Grow(page, words[1].Split(','), (int)N(2), N(3), words.Length > 4 ? N(4) : 0, seed);
                break;
            case "clouds":
                // Kept back until the things are painted; of several "clouds" lines the last one
                // counts.
                page.Sky = sky => Clouds(sky, page.Area, N(1), Palette.Parse(words[2..]), seed);
                break;
            case "prop":
                page.Things.Add(new Thing(words[1], N(2), N(3), N(4)));
                break;
            default:
                throw new FormatException($"Unknown word {words[0]}");
        }
    }

    static void Sea(SKCanvas canvas, Page page, SKColor[] colours)
    {
        canvas.DrawRect(page.Area, Across(0, page.Area.Top, 0, page.Area.Bottom, colours));
        using var wave = Svg("M0,0 q22,-12 44,0 q16,7 32,0 q22,-12 44,0 q16,7 32,0");
        // Each row shifts by 83 and wraps at 290, the distance between waves, so that crests do
        // not line up. Starting up to 290 further left leaves no gap at the edge.
        for (float y = page.Area.Top, row = 0; y < page.Area.Bottom; y += 64, row++)
        for (var x = page.Area.Left + row * 83 % 290 - 290; x < page.Area.Right; x += 290)
            canvas.Line(wave.Moved(x, y), Palette.White.Alpha(.16f), 4);
    }

    /// <summary>A piece of land with its shore, checks, grass and flowers.</summary>
    static void Ground(SKCanvas canvas, Page page, int seed)
    {
        var soil = page.Soil;
        var area = page.Land?.Bounds ?? page.Area;
        canvas.Save();
        if (page.Land is { } land)
        {
            // The copy 20 lower shows as a drop below the shore. The rim is drawn before the clip,
            // so the outer 5 of its 10 units stay visible while the ground covers the inner half.
            canvas.Fill(land.Moved(0, 20), soil.Ground[2].Darker(.45f));
            canvas.Line(land, soil.Ground[0].Lighter(.25f), 10);
            canvas.ClipPath(land, SKClipOperation.Intersect, true);
        }
        canvas.DrawRect(area, Across(area.Left, area.Top, area.MidX, area.Bottom, soil.Ground));
        const float step = Plot / 2;
        // Lays diamonds of 264 by 132. Odd rows are left out, and every other drawn row moves over
        // by 132: row 0 has centres at x 0 and 264, row 2, which lies 132 lower, at 132 and 396.
        for (var row = (int)MathF.Floor(area.Top / (step / 2)); row * step / 2 < area.Bottom; row++)
        for (var column = (int)MathF.Floor(area.Left / (step * 2)) - 1; column * step * 2 < area.Right; column++)
        {
            if (row % 2 != 0)
                continue;
            var x = column * step * 2 + (row % 4 == 0 ? 0 : step);
            var y = row * step / 2;
            canvas.Fill(Polygon(x, y - step / 2, x + step, y, x, y + step / 2, x - step, y), Palette.White.Alpha(soil.Checks));
        }
        var random = new Random(seed);
        var grass = Svg("M-7,0 L-9,-8 M0,0 L0,-11 M7,0 L9,-8");
        for (var left = (int)(area.Width * area.Height / 11000); left > 0; left--)
        {
            var x = area.Left + random.NextSingle() * area.Width;
            var y = area.Top + random.NextSingle() * area.Height;
            if (left % 3 == 0)
                canvas.Fill(Oval(x, y, 3.6f, 3.2f), soil.Flowers[random.Next(soil.Flowers.Length)]);
            else
                canvas.Line(grass.Moved(x, y), soil.Grass.Alpha(.55f), 3);
        }
        canvas.Restore();
    }

    /// <summary>
    /// Builds the river from the bottom up: shade, bank, water, gleam and a darker streak. The clip
    /// ends it at the shore. The taken strip is wider than the banks: for a width of 40, it is 60
    /// against 49.6.
    /// </summary>
    static void River(SKCanvas canvas, Page page, float width, SKPath way)
    {
        canvas.Save();
        if (page.Land != null)
            canvas.ClipPath(page.Land, SKClipOperation.Intersect, true);
        canvas.Line(way.Moved(0, width * .1f), page.Soil.Ground[2].Darker(.3f), width * 1.24f);
        canvas.Line(way, page.Soil.Kerb, width * 1.24f);
        canvas.Line(way, SKColor.Parse("#4FA9D0"), width);
        canvas.Line(way.Moved(0, -width * .12f), SKColor.Parse("#8FD8E8").Alpha(.8f), width * .44f);
        canvas.Line(way.Moved(4, width * .18f), SKColor.Parse("#3A8DBC").Alpha(.6f), width * .18f);
        canvas.Restore();
        page.Taken.Add(Wide(way, width * 1.5f));
    }

    static void Road(SKCanvas canvas, Page page, float width, SKPath way)
    {
        canvas.Line(way, page.Soil.Kerb, width * 1.24f);
        canvas.Line(way, page.Soil.Road, width);
        Dashes(canvas, page, width, way);
        page.Taken.Add(Wide(way, width * 1.9f));
    }

    static void Dashes(SKCanvas canvas, Page page, float width, SKPath way)
    {
        using var paint = Stroke(page.Soil.Dash.Alpha(.78f), width * .09f);
        // Flat ends keep the dashes at their length; round ones would reach into the gaps. A
        // street of 58 gets dashes of about 36 and gaps of about 30.
        paint.StrokeCap = SKStrokeCap.Butt;
        paint.PathEffect = SKPathEffect.CreateDash([width * .62f, width * .52f], 0);
        canvas.DrawPath(way, paint);
    }

    /// <summary>Streets between the plots, in both directions of the diagonal grid; crossings have no lines.</summary>
    static void Streets(SKCanvas canvas, Page page, float[] rows)
    {
        const float width = 58;
        // Counted in plots: a street through the origin ends 20 * 264 = 5280 to either side. On a
        // map that reaches farther, the ends would show.
        const float far = 20;
        var ways = new List<SKPath>();
        foreach (var row in rows)
        {
            ways.Add(Between(row, -far, row, far));
            ways.Add(Between(-far, row, far, row));
        }
        // All kerbs come before all surfaces, or a kerb would run across the crossings. The dashes
        // follow, and diamonds of road colour then hide them where two streets meet.
        foreach (var way in ways)
            canvas.Line(way, page.Soil.Kerb, width * 1.24f);
        foreach (var way in ways)
            canvas.Line(way, page.Soil.Road, width);
        foreach (var way in ways)
        {
            Dashes(canvas, page, width, way);
            page.Taken.Add(Wide(way, width * 2.3f));
        }
        foreach (var x in rows)
        foreach (var y in rows)
            canvas.Fill(
                Polygon(
                    (x - y) * Plot,
                    (x + y) * Plot / 2 - 36,
                    (x - y) * Plot + 72,
                    (x + y) * Plot / 2,
                    (x - y) * Plot,
                    (x + y) * Plot / 2 + 36,
                    (x - y) * Plot - 72,
                    (x + y) * Plot / 2
                ),
                page.Soil.Road
            );

        // Turns grid positions into map units: one plot along the first axis is 264 to the right
        // and 132 down, along the second 264 to the left and 132 down.
        static SKPath Between(float x1, float y1, float x2, float y2) =>
            Build(path =>
            {
                path.MoveTo((x1 - y1) * Plot, (x1 + y1) * Plot / 2);
                path.LineTo((x2 - y2) * Plot, (x2 + y2) * Plot / 2);
            });
    }

    /// <summary>Scatters things over the last land, off the roads and out of an oval in the middle.</summary>
    static void Grow(Page page, string[] names, int count, float scale, float clear, int seed)
    {
        var random = new Random(seed);
        var area = page.Land?.Bounds ?? page.Area;
        // Twelve tries for each thing bound the search, so crowded land gets fewer things than
        // asked for.
        for (var tries = count * 12; tries > 0 && count > 0; tries--)
        {
            var x = area.Left + random.NextSingle() * area.Width;
            var y = area.Top + random.NextSingle() * area.Height;
            // Without an outline the first test lets every spot pass. The oval reaches as far as
            // clear to the sides and about .65 of that up and down: 300 gives 194.
            if (
                page.Land?.Contains(x, y) == false
                || page.Taken.Any(path => path.Contains(x, y))
                || clear > 0 && x * x + y * y * 2.4f < clear * clear
            )
                continue;
            // A spot is refused only if a thing is near in both directions; props placed earlier
            // count too.
            if (page.Things.Any(thing => Math.Abs(thing.X - x) < 44 * scale && Math.Abs(thing.Y - y) < 22 * scale))
                continue;
            page.Things.Add(new Thing(names[random.Next(names.Length)], x, y, scale * (.85f + random.NextSingle() * .3f)));
            count--;
        }
    }

    void Stand(SKCanvas canvas, Thing thing)
    {
        canvas.DrawOval(thing.X + 14 * thing.Scale, thing.Y, 36 * thing.Scale, 11 * thing.Scale, Fill(Palette.Ink.Alpha(.22f)));
        drawings.Draw(thing.Name).Draw(canvas, thing.X, thing.Y, thing.Scale, 3.3f);
    }

    /// <summary>
    /// Clouds close in on the land from all sides, in these colours from the deepest shade up. The last one fills the very edge, so that
    /// it can go on beyond the picture.
    /// </summary>
    static void Clouds(SKCanvas canvas, SKRect area, float depth, SKColor[] colours, int seed)
    {
        var random = new Random(seed);
        // Each layer lies closer to the edge and over the one before: with a depth of 100, three
        // colours get insets of 60, 40 and 20.
        for (var layer = 0; layer < colours.Length; layer++)
        {
            var inset = depth * (.6f - .2f * layer);
            var line = Rect(area.Left + inset, area.Top + inset, area.Width - inset * 2, area.Height - inset * 2);
            using var edge = new SKPathMeasure(line, true);
            // The depth has to be above 0, as each step along the line is a share of it and the
            // walk would otherwise not end.
            for (var way = 0f; way < edge.Length; way += depth * (.5f + .4f * random.NextSingle()))
            {
                var at = edge.GetPosition(way);
                var size = depth * (.45f + .4f * random.NextSingle());
                canvas.Fill(Oval(at.X, at.Y, size * 1.4f, size), colours[layer]);
            }
            // Centred on the border, the stroke fills the band between edge and inset with its
            // inner half; the other half falls outside the area.
            canvas.Line(Rect(area.Left, area.Top, area.Width, area.Height), colours[layer], inset * 2);
        }
    }

    /// <summary>Bays and capes along a smooth outline.</summary>
    static SKPath Coast(SKPath outline)
    {
        // Skia applies the second effect first: the outline is broken into jagged pieces, and then
        // their corners are rounded.
        using var paint = Fill(SKColors.Black);
        paint.PathEffect = SKPathEffect.CreateCompose(SKPathEffect.CreateCorner(120), SKPathEffect.CreateDiscrete(190, 46));
        return paint.GetFillPath(outline) ?? outline;
    }

    /// <summary>
    /// Turns a line into the outline of its stroke, so that Contains can tell whether a point lies
    /// on a road or river.
    /// </summary>
    static SKPath Wide(SKPath way, float width)
    {
        using var paint = Stroke(SKColors.Black, width);
        return paint.GetFillPath(way) ?? way;
    }

    static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
