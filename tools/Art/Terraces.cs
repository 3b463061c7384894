/*
 * Paints a quarry as terraces, one Step call each, and rails along a given way. Step makes a
 * jagged upper edge and foot, fills the ground from that edge to the bottom of the area, then sets
 * the wall over its upper part. As the ground covers what lies below, steps must be painted from
 * back to front, and rails after them. One Random runs through edge, foot, ground and wall, so the
 * order of these calls shapes the picture.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>The steps of a quarry on a map. Their left edge fits their right one, so that maps can lie side by side.</summary>
static class Terraces
{
    /// <summary>So many blocks of rock stand side by side in a wall.</summary>
    const int Blocks = 18;

    /// <summary>So many checks lie side by side on the ground.</summary>
    const int Checks = 6;

    const float Depth = 420;

    /// <summary>A wall of rock, and the ground from its foot to the bottom of the map.</summary>
    /// <param name="colours">The wall's, then the ground's from back to front.</param>
    public static void Step(SKCanvas canvas, SKRect area, float top, float height, SKColor[] colours, int seed)
    {
        var random = new Random(seed);
        var edge = Jagged(area, top, random);
        var foot = Jagged(area, top + height, random);
        Floor(
            canvas,
            area with
            {
                Top = top,
            },
            Polygon([.. Flat(edge), area.Right, area.Bottom, area.Left, area.Bottom]),
            colours[1..],
            random
        );
        if (height > 0)
            Wall(canvas, edge, foot, colours[0], random);
    }

    public static void Rails(SKCanvas canvas, SKPath way)
    {
        using var sleepers = Stroke(SKColor.Parse("#8A5A46"), 40);
        // Each dash of 12 becomes a sleeper 40 across, followed by a gap of 20. Round or square
        // caps would add 20 at both ends and close the gaps.
        sleepers.StrokeCap = SKStrokeCap.Butt;
        sleepers.PathEffect = SKPathEffect.CreateDash([12, 20], 0);
        canvas.Line(way.Moved(0, 3), Palette.Ink.Alpha(.14f), 52);
        canvas.DrawPath(way, sleepers);
        foreach (var side in new[] { -11, 11 })
        {
            // The shift is vertical, not square to the way, so the rails lie 22 apart where the
            // way runs level.
            canvas.Line(way.Moved(0, side + 1.5f), SKColor.Parse("#4B4468"), 7);
            canvas.Line(way.Moved(0, side - 1), SKColor.Parse("#C9D2E2"), 3);
        }
    }

    /// <summary>
    /// Gives Blocks + 1 points. The first and last stay unshifted, so both sides of the map meet at
    /// the same height; the others move by up to 20 sideways and 13 up or down, as Next leaves out
    /// its upper bound.
    /// </summary>
    static SKPoint[] Jagged(SKRect area, float y, Random random) =>
        [
            .. Enumerable
                .Range(0, Blocks + 1)
                .Select(i => new SKPoint(area.Left + area.Width * i / Blocks, y))
                .Select((point, i) => i is 0 or Blocks ? point : point + new SKPoint(random.Next(-20, 21), random.Next(-13, 14))),
        ];

    static IEnumerable<float> Flat(IEnumerable<SKPoint> points) => points.SelectMany(point => new[] { point.X, point.Y });

    static void Floor(SKCanvas canvas, SKRect area, SKPath shape, SKColor[] colours, Random random)
    {
        // Restore has to lift the clip again, or it would also cut the wall drawn next.
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        canvas.DrawPaint(Down(area.Top, area.Top + Depth, colours));
        // Half a check's width. An area 1200 wide gives 100: diamonds 200 wide and 100 high,
        // centred on both side edges too, so that their halves complete each other on the next
        // map.
        var step = area.Width / Checks / 2;
        for (var y = area.Top; y < area.Bottom; y += step)
        for (var x = area.Left; x <= area.Right; x += 2 * step)
            canvas.Fill(Polygon(x, y - step / 2, x + step, y, x, y + step / 2, x - step, y), Palette.White.Alpha(.06f));
        for (var left = (int)(area.Width * area.Height / 5000); left > 0; left--)
        {
            // The margin of 10 exceeds the largest pebble, 7.5, plus its shadow's shift of 1, so
            // the map's side cuts none.
            var x = area.Left + 10 + random.NextSingle() * (area.Width - 20);
            var y = area.Top + random.NextSingle() * area.Height;
            var size = 2.5f + random.NextSingle() * 5;
            canvas.Fill(Oval(x + 1, y + 2, size, size * .6f), colours[^1].Darker(.35f).Alpha(.6f));
            // Step has already taken off the wall's colour, so index 0 is the ground's backmost
            // colour.
            canvas.Fill(Oval(x, y, size, size * .6f), colours[0].Lighter(.3f));
        }
        canvas.Restore();
    }

    static void Wall(SKCanvas canvas, SKPoint[] edge, SKPoint[] foot, SKColor rock, Random random)
    {
        // The foot is reversed so that the outline runs round the wall instead of crossing itself.
        using var face = Polygon([.. Flat(edge), .. Flat(foot.Reverse())]);
        canvas.Fill(face.Moved(0, 26), Palette.Ink.Alpha(.2f));
        canvas.Fill(face, rock);
        for (var i = 0; i < Blocks; i++)
        {
            // A block that is turned to the light, which falls from the left, is brighter.
            var turn = (foot[i + 1].Y - foot[i].Y) / 70;
            using var block = Polygon([.. Flat([edge[i], edge[i + 1], foot[i + 1], foot[i]])]);
            // Where the foot drops 26 across a block, turn is about .37 and the rock gets .26
            // lighter.
            canvas.Fill(block, turn > 0 ? rock.Lighter(turn * .7f) : rock.Darker(-turn * .7f));
            // The first joint is the map's side and gets no crack; the others get one about two
            // times in three.
            if (i > 0 && random.Next(3) > 0)
                canvas.Line(Through([edge[i], Between(edge[i], foot[i], .4f + random.NextSingle() * .6f)]), rock.Darker(.4f), 3.5f);
        }
        foreach (var (share, colour) in new[] { (.34f, rock.Lighter(.3f)), (.64f, rock.Darker(.25f)) })
            canvas.Line(Through(edge.Zip(foot, (high, low) => Between(high, low, share))), colour.Alpha(.6f), 6);
        canvas.DrawPath(face, Down(edge[0].Y, foot[0].Y, [Palette.Ink.Alpha(0), Palette.Ink.Alpha(.22f)]));
        canvas.Line(Through(foot), rock.Darker(.55f), 4);
        canvas.Line(Through(edge).Moved(0, 5), rock.Darker(.55f), 5);
        canvas.Line(Through(edge), rock.Lighter(.62f), 7);
    }

    static SKPoint Between(SKPoint from, SKPoint to, float share) => new(float.Lerp(from.X, to.X, share), float.Lerp(from.Y, to.Y, share));

    /// <summary>
    /// Whole numbers keep out the decimal comma of some cultures, which SVG would read as a
    /// separator.
    /// </summary>
    static SKPath Through(IEnumerable<SKPoint> points) =>
        Svg("M" + string.Join(" L", points.Select(point => $"{(int)point.X},{(int)point.Y}")));
}
