/*
 * Paints the game's sign as one sprite, measured from the top left corner of its plate with y
 * growing downwards. Draw lays down chains, plate, bolts, scars and letters, then the glow and the
 * kettle, and last a row of five stones across the lower edge. Letters gets the name as a single
 * path from Outline, lets Bend push the middle down, and paints the result in several passes.
 * Chains and stones reach beyond the plate, so the overhang has to grow with them.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>The game's name on its sign. The letters leave room for the kettle helmet in their middle.</summary>
static class Title
{
    const float Width = 980;
    const float Height = 280;
    /// <summary>
    /// Serves both as the height that the chains climb and as the overhang for them.
    /// </summary>
    const float Chain = 300;
    static readonly SKColor letterEdge = SKColor.Parse("#4A1420");
    static readonly SKColor[] enamel = Palette.Parse("#FFD860", "#FFA41F", "#A8500F");

    public static Sprite Draw(DrawingScript drawings, string name) => new((int)Width, (int)Height, canvas =>
        {
            // The chains come before the plate, which hides the end of their lowest links.
            HangOn(canvas, Width * .17f);
            HangOn(canvas, Width * .83f);
            Plates.Draw(
                canvas,
                new SKRect(0, 0, Width, Height),
                56,
                new Plates.Look(enamel[0], enamel[1])
                {
                    Inset = Palette.White.Alpha(.75f),
                    InsetAt = 15,
                    Lip = 21,
                    LipColour = enamel[2],
                    Shadow = 22,
                }
            );
            foreach (var x in new[] { 34, Width - 34 })
            {
                Plates.Bolt(canvas, x, 34, 8);
                Plates.Bolt(canvas, x, Height - 34, 8);
            }
            Scars(canvas);
            Letters(canvas, name);
            canvas.Glow(Width / 2, 22, 174, SKColor.Parse("#FFF3C8"), .75f, 112);
            drawings.Draw("kettle").Draw(canvas, Width / 2, 21, Height / 128, 4.6f);
            // Element 3 stands in the middle and the others about 152 units apart. The centres lie
            // at 305, so stones of size 92 reach down to about 351, which is 71 below the plate
            // and within the overhang of 80.
            for (var element = 1; element <= 5; element++)
                Tiles.Draw(canvas, Width / 2 + (element - 3) * Width * .155f, Height * 1.09f, 92, element);
        }) { Overhang = new Sides(24, (int)Chain, 24, 80) };

    static void HangOn(SKCanvas canvas, float x)
    {
        // Links are 30 high and follow each other every 30 units, so they meet end to end. The
        // last one starts at y = -294 and reaches up to -320, beyond the overhang.
        for (var y = 6f; y > -Chain; y -= 30)
        {
            var link = Round(x - 8, y - 26, 16, 30, 8);
            canvas.Line(link, Palette.Ink, 13);
            canvas.Line(link, SKColor.Parse("#A9B2CC"), 5.5f);
        }
    }

    /// <summary>What years beside the road did to the sign.</summary>
    static void Scars(SKCanvas canvas)
    {
        // Each scar is a patch, a smaller dark patch shifted up and left, and a light rim shifted
        // down and right, which together read as a dent. Places are in plate units.
        foreach (var (x, y, radius) in new[] { (73f, 174f, 10f), (926f, 129f, 12f), (882f, 224f, 7f) })
        {
            canvas.Fill(Oval(x, y, radius, radius * .9f), SKColor.Parse("#B2600F"));
            canvas.Fill(Oval(x - 1.5f, y - 2, radius * .62f, radius * .55f), SKColor.Parse("#5A2A18"));
            canvas.Line(Oval(x + 1.5f, y + 2, radius, radius * .9f), SKColor.Parse("#FFF0B8").Alpha(.8f), 2.4f);
        }
        canvas.Line(Svg("M127,39 l26,9 l-8,4 l30,8 M823,36 l-20,12 l10,1 l-16,11"), SKColor.Parse("#D6800F").Alpha(.7f), 4);
    }

    static void Letters(SKCanvas canvas, string name)
    {
        // The text is stretched to this box whatever the length of the name: about 848 wide, 188
        // high, with its foot at 234.
        const float width = Width * .865f;
        const float height = Height * .67f;
        const float foot = Height * .835f;
        const float edge = 35;
        var outline = Outline(name);
        // These bounds are divisors below, so the name must contain something visible.
        var plain = outline.TightBounds;
        var text = Bend(outline, point =>
        {
            // Runs from 0 at the left end to 1 at the right. The height factor is 1 at both ends,
            // about .76 at .25 and .6 at .5.
            var along = (point.X - plain.Left) / plain.Width;
            // Full height at both ends, low in the middle.
            var tall = .6f + .4f * MathF.Pow(Math.Abs(along * 2 - 1), 1.35f);
            // The distance from the lower bound is what gets scaled, so the feet stay on one line
            // and only the tops sink: in the middle they reach about 113 units up instead of 188.
            return new SKPoint((Width - width) / 2 + along * width, foot + (point.Y - plain.Bottom) / plain.Height * height * tall);
        });
        // The edge is painted twice, 14.5 units apart, which gives the letters their thickness.
        // Being 35 wide, it extends 17.5 beyond them.
        var drop = text.Moved(0, 14.5f);
        canvas.Fill(drop, letterEdge);
        canvas.Line(drop, letterEdge, edge);
        canvas.Line(text, letterEdge, edge);
        var light = Palette.Parse("#FFFFFF", "#FFF6D8", "#FFDF9A");
        canvas.DrawPath(text, Down(foot - height, foot, light).Outlined(8.4f));
        canvas.DrawPath(text, Down(foot - height, foot, light));
        canvas.Save();
        canvas.ClipPath(text, SKClipOperation.Intersect, true);
        // With the inverse fill everything outside the shifted copy is painted, and the clip keeps
        // only what lies inside the letters. What remains is a thin shade along their right and
        // lower edges.
        var shade = text.Moved(-2.8f, -4.5f);
        shade.FillType = SKPathFillType.InverseWinding;
        canvas.Fill(shade, SKColor.Parse("#E8973A").Alpha(.55f));
        canvas.Restore();
    }

    static SKPath Outline(string name)
    {
        // Letters rescales the text, so this size does not set the final one. It does set the
        // weight of the 12.6 gap between letters, which is in the same units.
        using var font = Fonts.Bold(240);
        return Build(path =>
        {
            var x = 0f;
            foreach (var letter in name.Select(static letter => letter.ToString()))
            {
                using var outline = font.GetTextPath(letter, new SKPoint(x, 0));
                path.AddPath(outline);
                x += font.MeasureText(letter) + 12.6f;
            }
        });
    }

    /// <summary>Moves every point of an outline.</summary>
    static SKPath Bend(SKPath outline, Func<SKPoint, SKPoint> bend) =>
        Build(path =>
        {
            // The iterator puts the start of each piece into points[0] and its other points after
            // it; a cubic curve needs all four places.
            using var steps = outline.CreateRawIterator();
            var points = new SKPoint[4];
            for (var step = steps.Next(points); step != SKPathVerb.Done; step = steps.Next(points))
                switch (step)
                {
                    case SKPathVerb.Move:
                        path.MoveTo(bend(points[0]));
                        break;
                    case SKPathVerb.Line:
                        // Moving just the two ends would leave a long edge straight, so it is cut
                        // into quarters and each joint is bent. Curves simply have their control
                        // points moved.
                        for (var i = 1; i <= 4; i++)
                            path.LineTo(
                                bend(
                                    new SKPoint(
                                        points[0].X + (points[1].X - points[0].X) * i / 4,
                                        points[0].Y + (points[1].Y - points[0].Y) * i / 4
                                    )
                                )
                            );
                        break;
                    case SKPathVerb.Quad:
                        path.QuadTo(bend(points[1]), bend(points[2]));
                        break;
                    case SKPathVerb.Cubic:
                        path.CubicTo(bend(points[1]), bend(points[2]), bend(points[3]));
                        break;
                    case SKPathVerb.Close:
                        path.Close();
                        break;
                }
        });
}
