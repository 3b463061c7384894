/*
 * Gives the shapes of hills, ground and way in a battle scene and paints patterns over them. With
 * no narrowing, the way is 128 wide at Top and 940 at Height, both around x 540; rows across it
 * are spaced by a share from 0 to 1 that At turns into a height. Planks, Rails, Puddles and,
 * unless narrower is below 0, Slabs leave their clip on the canvas, so the caller has to save and
 * restore around them. The scattered patterns are seeded: equal arguments give an equal picture.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>The ground of a battle and the way that runs over it to the board.</summary>
static class Land
{
    const int Width = Scenery.Width;
    const int Height = Scenery.Height;
    const int Top = Scenery.Horizon + 20;

    /// <summary>From 0 at the horizon to 1 at the board, in the steps that perspective asks for.</summary>
    static readonly float[] steps = [.03f, .09f, .17f, .29f, .45f, .68f, .98f];

    static float At(float share) => Top + (Height - Top) * share;

    /// <summary>
    /// Finds the way's edges at height y, on the same straight lines that Way and Edges draw, so
    /// the corner numbers have to agree in all three. Halfway down with no narrowing, they lie at
    /// 476 - 203 = 273 and 604 + 203 = 807.
    /// </summary>
    static (float Left, float Right) Sides(float y, float narrower = 0)
    {
        var share = (y - Top) / (Height - Top);
        return (476 + (70 + narrower - 476) * share, 604 + (1010 - narrower - 604) * share);
    }

    /// <summary>
    /// The shape is closed along the bottom of the picture, so the ground has to be painted after
    /// it. The height raises control points, which the curve does not reach; at x 860 it passes
    /// through half the height.
    /// </summary>
    public static SKPath Hills(float height) =>
        Build(path =>
        {
            path.MoveTo(0, Scenery.Horizon - 8);
            path.CubicTo(160, Scenery.Horizon - 8 - height, 300, Scenery.Horizon - 6, 430, Scenery.Horizon + 4);
            path.CubicTo(560, Scenery.Horizon + 10, 700, Scenery.Horizon - height * .9f, 860, Scenery.Horizon - height * .5f);
            path.CubicTo(960, Scenery.Horizon - 12, 1040, Scenery.Horizon - height * .7f, Width, Scenery.Horizon - 18);
            path.LineTo(Width, Height);
            path.LineTo(0, Height);
            path.Close();
        });

    /// <summary>
    /// The swell lifts only the control points towards the sides; the middle stays at Top + 2,
    /// where the way begins.
    /// </summary>
    public static SKPath Ground(float swell) =>
        Build(path =>
        {
            path.MoveTo(0, Top + 4);
            path.CubicTo(220, Top - 22 - swell, 420, Top + 2, 600, Top + 2);
            path.CubicTo(800, Top + 2, 940, Top - 22 - swell, Width, Top - 6);
            path.LineTo(Width, Height);
            path.LineTo(0, Height);
            path.Close();
        });

    public static SKPath Way(float narrower) => Polygon(476, Top, 604, Top, 1010 - narrower, Height, 70 + narrower, Height);

    public static void Edges(SKCanvas canvas, SKColor colour, float narrower)
    {
        canvas.Fill(Polygon(476, Top, 484, Top, 112 + narrower, Height, 70 + narrower, Height), colour);
        canvas.Fill(Polygon(604, Top, 596, Top, 968 - narrower, Height, 1010 - narrower, Height), colour.Alpha(colour.Alpha / 255f * .75f));
    }

    public static void Dashes(SKCanvas canvas, SKColor colour)
    {
        // Each dash fills .52 of the distance to the next step and leaves the rest as a gap: the
        // first runs from .03 to about .061. The last step only closes the last gap, so seven
        // steps make six dashes.
        for (var i = 0; i < steps.Length - 1; i++)
        {
            var from = At(steps[i]);
            var to = from + (steps[i + 1] - steps[i]) * (Height - Top) * .52f;
            var narrow = 3 + (from - Scenery.Horizon) * .036f;
            var wide = 3 + (to - Scenery.Horizon) * .036f;
            canvas.Fill(Polygon(540 - narrow, from, 540 + narrow, from, 540 + wide, to, 540 - wide, to), colour);
        }
    }

    /// <summary>Boards across the way, with gaps that grow.</summary>
    public static void Planks(SKCanvas canvas, SKColor[] colours, float narrower)
    {
        canvas.ClipPath(Way(narrower), SKClipOperation.Intersect, true);
        for (var i = 1; i < 26; i++)
        {
            // The power crowds the boards towards the horizon: i = 13, half of the count, lies
            // only .29 of the way down.
            var share = MathF.Pow(i / 26f, 1.8f);
            var y = At(share);
            canvas.DrawLine(0, y, Width, y, Stroke(colours[0], 1.6f + share * 4));
            canvas.DrawLine(0, y + 2 + share * 4, Width, y + 2 + share * 4, Stroke(colours[1], 1 + share * 2));
        }
    }

    /// <summary>Paving in perspective: over the way alone, or from edge to edge with a width below 0.</summary>
    public static void Slabs(SKCanvas canvas, SKColor colour, float narrower)
    {
        if (narrower >= 0)
            canvas.ClipPath(Way(narrower), SKClipOperation.Intersect, true);
        for (var i = 1; i < 13; i++)
        {
            var share = MathF.Pow(i / 12f, 1.8f);
            var y = At(share);
            canvas.DrawLine(0, y, Width, y, Stroke(colour, 1.5f + share * 3));
        }
        // Nineteen joints, 40 apart at Top and 230 apart at Height, so they all run towards one
        // vanishing point above Top.
        for (var i = -9; i <= 9; i++)
            canvas.DrawLine(540 + i * 40, Top, 540 + i * 230, Height, Stroke(colour, 3));
    }

    public static void Rails(SKCanvas canvas, SKColor[] colours)
    {
        canvas.ClipPath(Way(0), SKClipOperation.Intersect, true);
        // The sleepers go first, as the rails lie on them. They span .56 to .86 of the way's
        // width, a little more than the rails at .60 and .82.
        for (var i = 0; i < 18; i++)
        {
            var share = MathF.Pow((i + .5f) / 18, 1.9f);
            var y = At(share);
            var (left, right) = Sides(y);
            canvas.DrawLine(left + (right - left) * .56f, y, left + (right - left) * .86f, y, Stroke(colours[0], 3 + share * 12));
        }
        foreach (var part in new[] { .60f, .82f })
        {
            var (topLeft, topRight) = Sides(Top);
            var (left, right) = Sides(Height);
            var x1 = topLeft + (topRight - topLeft) * part;
            var x2 = left + (right - left) * part;
            canvas.DrawLine(x1, Top, x2, Height, Stroke(colours[1], 8));
            canvas.DrawLine(x1 - 2, Top, x2 - 2, Height, Stroke(colours[2], 3));
        }
    }

    public static void Water(SKCanvas canvas, SKColor[] colours, float top)
    {
        // The gradient has four stops, so colours has to hold four.
        canvas.DrawRect(0, top, Width, Height - top, Across(0, top, 0, Height, colours, [0, .12f, .45f, 1]));
        for (var i = 0; i < 11; i++)
        {
            var share = i / 11f;
            var size = .4f + share * 1.5f;
            var wave = Build(path =>
            {
                path.MoveTo(-60 - i * 37 % 70, top + 20 + share * share * 470);
                // Each turn adds a crest of 44 and a trough of 32, hence the step of 76. A row
                // starts at most 113 left of the picture, so the extra 140 carries it past the
                // right edge.
                for (var x = 0f; x < Width + 140; x += 76 * size)
                {
                    path.RQuadTo(22 * size, -13 * size, 44 * size, 0);
                    path.RQuadTo(16 * size, 7 * size, 32 * size, 0);
                }
            });
            canvas.Line(wave, Palette.White.Alpha(.16f + share * .10f), 2.4f + share * 3);
        }
    }

    public static void Puddles(SKCanvas canvas, SKColor[] colours, int count)
    {
        var random = new Random(11);
        canvas.ClipPath(Way(0), SKClipOperation.Intersect, true);
        for (var i = 0; i < count; i++)
        {
            var share = random.NextSingle();
            var y = At(share);
            var x = 540 + (random.NextSingle() - .5f) * (150 + 760 * share);
            canvas.DrawOval(x, y, 14 + share * 66, 3 + share * 11, Fill(colours[0]));
            if (colours.Length > 1)
                canvas.DrawOval(x - share * 12, y - share * 2, 8 + share * 34, 2 + share * 5, Fill(colours[1]));
        }
    }

    /// <summary>Grass and stones beside the way: far and near colour, then that of the stones.</summary>
    public static void Tufts(SKCanvas canvas, int seed, int count, float stones, SKColor[] colours)
    {
        var random = new Random(seed);
        var grass = Svg(
            "M-18,0 C-16,-12 -20,-20 -24,-26 C-14,-22 -10,-14 -8,-8 C-6,-20 -2,-30 2,-36 C4,-26 4,-16 4,-8 C8,-16 14,-20 20,-22 C16,-14 14,-8 14,0Z"
        );
        var stone = Svg("M-22,0 C-22,-18 -6,-24 6,-20 C20,-16 24,-8 22,0Z");
        for (var i = 0; i < count; i++)
        {
            // The order of the random calls decides the picture: one more or one fewer moves all
            // later tufts.
            var share = random.NextSingle();
            var y = Top + 26 + share * (Height - Top - 40);
            var (left, right) = Sides(y);
            var x =
                random.Next(2) == 0
                    ? left - 18 - random.NextSingle() * Math.Max(10, left)
                    : right + 18 + random.NextSingle() * Math.Max(10, Width - right);
            var size = .35f + (y - Scenery.Horizon) / 420;
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(size);
            // The share of stones goes from 0, grass alone, to 1, stones alone. The third colour
            // is read only when a stone is drawn.
            if (random.NextSingle() < stones)
                canvas.Card(stone, colours[2], 5, 2);
            else
                canvas.Fill(grass, Palette.Mix(colours[0], colours[1], share).Alpha(.75f));
            canvas.Restore();
        }
    }

    /// <summary>Glowing or dark cracks in the ground.</summary>
    public static void Cracks(SKCanvas canvas, int count, SKColor[] colours)
    {
        // The count is the seed as well, so one more crack moves all the others.
        var random = new Random(count);
        var crack = Svg("M-60,0 L-32,-9 L-14,5 L16,-7 L38,6 L64,-2 M-14,5 L-20,22 M16,-7 L26,-20");
        for (var i = 0; i < count; i++)
        {
            var share = random.NextSingle();
            var size = .3f + share * 1.3f;
            var placed = crack
                .Scaled(size * (random.Next(2) == 0 ? 1 : -1), size * .6f)
                .Moved(random.NextSingle() * Width, At(.05f + share * .9f));
            // Zip pairs the first colour with the wide stroke and the second with the narrow one
            // on top; further colours are left out.
            foreach (var (colour, width) in colours.Zip([9f, 3.4f]))
                canvas.Line(placed, colour, width * (.5f + size * .5f));
        }
    }

    /// <summary>Light that falls from the upper left.</summary>
    public static void Shafts(SKCanvas canvas, SKColor colour)
    {
        // Each shaft leans to the right and widens on its way down: the first is 70 wide at the
        // top, from x 80, and 248 wide at its foot, from x 370.
        foreach (var (x, width, strength) in new[] { (120f, 70f, .30f), (300f, 46f, .24f), (470f, 90f, .22f), (700f, 60f, .15f) })
            canvas.DrawPath(
                Polygon(x - 40, -20, x - 40 + width, -20, x + width * 2.4f + 330, Height - 90, x + 250, Height - 90),
                Across(0, 60, 0, Height - 90, [colour.Alpha(0), colour.Alpha(strength), colour.Alpha(0)], [0, .22f, 1])
            );
    }
}
