/*
 * Paints far background onto a given canvas: rays, clouds, roofs, houses, ridges, peaks, trunks
 * and leaves. The methods don't call each other, and each paints over what is there, so the
 * caller's order decides what lies in front. Those with random forms make their own Random from a
 * fixed or given number, so a picture repeats; adding, dropping or reordering a draw changes what
 * follows it in that method. Rows of roofs, houses, hills and leaves start and end outside the
 * picture, which hides their sides.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>What lies far behind a battle, hazy and flat.</summary>
static class Skyline
{
    const int Width = Scenery.Width;
    const int Horizon = Scenery.Horizon;
    /// <summary>
    /// City, Blocks and Ridge share this lower edge, so that no gap opens under them at the
    /// horizon.
    /// </summary>
    const int Foot = Horizon + 80;

    public static void Rays(SKCanvas canvas, float x, float y, float radius, int count, SKColor colour)
    {
        // Takes turns as shares of a full circle. With a count of 12, each ray fills 15 degrees
        // and is followed by a gap of 15.
        SKPoint Edge(float turn) => new(x + radius * MathF.Cos(turn * MathF.Tau), y + radius * MathF.Sin(turn * MathF.Tau));
        using var rays = Build(path =>
        {
            for (var i = 0; i < count; i++)
            {
                path.MoveTo(x, y);
                path.LineTo(Edge(i / (float)count));
                path.LineTo(Edge((i + .5f) / count));
                path.Close();
            }
        });
        canvas.DrawPath(rays, Radial(x, y, radius, [colour, colour.Alpha(0)]));
    }

    public static void Clouds(SKCanvas canvas, SKColor colour, float strength)
    {
        // Lies round the origin with its flat base at y = 0, so scaling leaves the base in place
        // and Moved then sets the base's middle.
        var cloud = Svg("M-170,0 C-150,-16 -110,-12 -96,-20 C-70,-44 -20,-40 -4,-20 C20,-34 60,-30 74,-12 C110,-18 150,-10 170,0Z");
        foreach (
            var (x, y, size, alpha) in new[]
            {
                (760f, 150f, 1.3f, .16f),
                (420f, 208f, .9f, .18f),
                (930f, 246f, 1f, .22f),
                (90f, 176f, 1.1f, .15f),
            }
        )
            canvas.Fill(cloud.Scaled(size, size * .7f).Moved(x, y), colour.Alpha(alpha * strength));
    }

    /// <summary>Broken roofs in a row.</summary>
    public static void City(SKCanvas canvas, float y, SKColor colour, int seed, float lowest, float highest, float width)
    {
        var random = new Random(seed);
        canvas.Fill(
            Build(path =>
            {
                var x = -20f;
                path.MoveTo(x, Foot);
                while (x < Width + 20)
                {
                    // Between .6 and 1.5 of the given width, which must be above zero for x to
                    // advance and the loop to end.
                    var wide = width * (.6f + random.NextSingle() * .9f);
                    var high = lowest + random.NextSingle() * (highest - lowest);
                    var top = y - high;
                    path.LineTo(x, top);
                    // Four equally likely roofs: crumbling to the right, gabled, with a chimney,
                    // or slightly sloped. Each ends at x + wide, where the wall down begins.
                    switch (random.Next(4))
                    {
                        case 0:
                            path.LineTo(x + wide * .35f, top);
                            path.LineTo(x + wide * .45f, top + 14);
                            path.LineTo(x + wide * .7f, top + 8);
                            path.LineTo(x + wide, top + 26);
                            break;
                        case 1:
                            path.LineTo(x + wide * .5f, top - 16);
                            path.LineTo(x + wide, top);
                            break;
                        case 2:
                            path.LineTo(x + wide * .3f, top);
                            path.LineTo(x + wide * .3f, top - 22);
                            path.LineTo(x + wide * .38f, top - 22);
                            path.LineTo(x + wide * .38f, top);
                            path.LineTo(x + wide, top);
                            break;
                        default:
                            path.LineTo(x + wide, top + 10);
                            break;
                    }
                    x += wide;
                    path.LineTo(x, y - lowest * .5f);
                    // One time in three the next house starts further right. The line to its top
                    // still begins at the old x, so that wall slants instead of standing upright.
                    if (random.Next(3) == 0)
                        x += width * .4f;
                }
                path.LineTo(Width + 40, Foot);
                path.Close();
            }),
            colour
        );
    }

    /// <summary>High houses with a few lit windows; lower where the way goes.</summary>
    public static void Blocks(SKCanvas canvas, SKColor wall, SKColor light, int seed)
    {
        var random = new Random(seed);
        for (var x = -20f; x < Width + 10; )
        {
            var wide = 70 + random.NextSingle() * 60;
            var high = 70 + random.NextSingle() * 110;
            // Blocks that reach into the stretch from 430 to 650 shrink: a height of 100 becomes
            // 45.
            if (x + wide > 430 && x < 650)
                high *= .45f;
            var top = Horizon + 20 - high;
            canvas.Fill(
                Polygon(x, Foot, x, top, x + wide * .6f, top - 8, x + wide * .72f, top + 14, x + wide, top + 8, x + wide, Foot),
                wall.Lighter(random.NextSingle() * .08f)
            );
            // Window columns stand 20 apart and rows 24, less one each for the margin: a block 100
            // wide and 100 high has 4 by 3 places, one lower than 48 has none. About a quarter of
            // the places stay empty, and a fifth of the windows drawn are lit.
            for (var i = 0; i < (int)(wide / 20) - 1; i++)
            for (var j = 0; j < (int)(high / 24) - 1; j++)
                if (random.Next(4) > 0)
                    canvas.Fill(Round(x + 12 + i * 20, top + 14 + j * 24, 9, 12, 1), random.Next(5) == 0 ? light : wall.Darker(.4f));
            x += wide + (random.Next(3) == 0 ? 12 : 0);
        }
    }

    public static void Ridge(SKCanvas canvas, float y, float height, int seed, float step, SKColor[] colours)
    {
        var random = new Random(seed);
        canvas.DrawPath(
            Build(path =>
            {
                var x = -30f;
                path.MoveTo(x, Foot);
                path.LineTo(x, y);
                // Peaks and dips alternate. With a height of 100, peaks rise 50 to 100 above y and
                // dips 0 to 30, so the ranges never meet and the line keeps its zigzag. The step
                // must be above zero for the loop to end.
                for (var up = true; x < Width + 30; up = !up)
                {
                    x += step * (.6f + random.NextSingle() * .8f);
                    path.LineTo(x, y - height * (up ? .5f + random.NextSingle() * .5f : random.NextSingle() * .3f));
                }
                path.LineTo(Width + 40, Foot);
                path.Close();
            }),
            Down(y - height, y + 40, colours)
        );
    }

    public static void Peak(SKCanvas canvas, float x, float width, float height, SKColor rock, SKColor snow)
    {
        var top = Horizon - height;
        // Full drop from the tip to the foot at Horizon + 60. Snow points with the same share of
        // width and drop, such as .36 and .36, therefore lie exactly on the slope.
        var all = height + 60;
        canvas.Fill(Polygon(x - width, Horizon + 60, x, top, x + width, Horizon + 60), rock);
        canvas.Fill(Polygon(x, top, x + width, Horizon + 60, x + width * .16f, Horizon + 60), rock.Darker(.18f));
        canvas.Fill(
            Polygon(
                x,
                top,
                x + width * .36f,
                top + all * .36f,
                x + width * .2f,
                top + all * .30f,
                x + width * .06f,
                top + all * .43f,
                x - width * .12f,
                top + all * .29f,
                x - width * .36f,
                top + all * .36f
            ),
            snow
        );
    }

    /// <summary>Straight trees up to the top of the picture, with a gap for the way.</summary>
    public static void Trunks(SKCanvas canvas, int count, float foot, float width, SKColor colour)
    {
        // The count is also the seed, so another count reshuffles the trunks too.
        var random = new Random(count);
        for (var i = 0; i < count; i++)
        {
            // Each trunk keeps between .2 and .8 of its own slot, so neighbouring centres are at
            // least .4 of a slot apart.
            var x = (i + .2f + random.NextSingle() * .6f) * Width / count;
            var wide = width * (.7f + random.NextSingle() * .6f);
            var y = Horizon + foot;
            // Skipped only after its random numbers are drawn, so the gap leaves the other trunks
            // as they are.
            if (Math.Abs(x - 540) < 78)
                continue;
            canvas.Fill(
                Build(path =>
                {
                    path.MoveTo(x - wide, y);
                    // Here wide is half the breadth at the foot; the trunk narrows to half of that
                    // at the top.
                    path.CubicTo(x - wide * .5f, y - 60, x - wide * .55f, 100, x - wide * .5f, 0);
                    path.LineTo(x + wide * .5f, 0);
                    path.CubicTo(x + wide * .55f, 100, x + wide * .5f, y - 60, x + wide, y);
                    path.Close();
                }),
                colour
            );
        }
    }

    /// <summary>Leaves along the upper edge.</summary>
    public static void Canopy(SKCanvas canvas, SKColor[] colours)
    {
        var random = new Random(5);
        canvas.DrawPath(
            Build(path =>
            {
                path.MoveTo(-10, -10);
                path.LineTo(-10, 150);
                for (var x = -10f; x < Width + 10; )
                {
                    var wide = 60 + random.NextSingle() * 50;
                    // The last term lets the leaves hang lower at the sides: it adds nothing at x
                    // = 540 and 70 at x = 0. The cosine adds a wave of up to 16 either way.
                    var y = 118 + 16 * MathF.Cos((x + wide / 2 - 120) / 240) + Math.Abs(x - 540) / 540 * 70;
                    path.QuadTo(x + wide / 2, y + 46, x + wide, y);
                    x += wide;
                }
                path.LineTo(Width + 10, -10);
                path.Close();
            }),
            Down(0, 230, colours)
        );
    }
}
