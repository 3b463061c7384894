/*
 * Draws the board's stones in a space whose origin is the middle of the cell and whose unit is
 * 1/148 of the cell's side. Sprite wraps Draw for use in an atlas, while other pictures call Draw
 * directly. Draw stacks its layers from back to front: light behind a bomb, the stone, its pattern
 * or inner line, the emblem or core, and last the arrows or sparks. The element number chooses
 * tones, outline, emblem and pattern alike, so a new element needs an entry in each. The helpers
 * set no position of their own and rely on the transform that Draw has prepared.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>The stones of the board. Each element has its own outline, so that colour is never the only difference.</summary>
public static class Tiles
{
    /// <summary>Side of a cell of the board.</summary>
    public const int Cell = 148;

    /// <summary>
    /// Numbering starts at 1, so default(Kind) matches none of the names.
    /// </summary>
    public enum Kind
    {
        Plain = 1,
        CrossBomb,
        ColourBomb,
    }

    /// <summary>A tile in its cell; the clear form has a large white emblem and a pattern for players who see few colours.</summary>
    public static Sprite Sprite(int element, Kind kind, bool clear) =>
        new(Cell, Cell, canvas => Draw(canvas, Cell / 2f, Cell / 2f, Cell, element, kind, clear))
        {
            Overhang = Sides.All(kind == Kind.Plain ? 0 : 12),
        };

    /// <summary>
    /// The point x, y is the middle of the tile, not its corner, and size is the side of the whole
    /// cell: a size of 92 scales everything by 92 / 148, about .62. The element must have an entry
    /// in Palette.Elements, which is read before anything is drawn.
    /// </summary>
    public static void Draw(SKCanvas canvas, float x, float y, float size, int element, Kind kind = Kind.Plain, bool clear = false)
    {
        var tones = Palette.Elements[element];
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / Cell);
        if (kind == Kind.CrossBomb)
            CrossLight(canvas, tones);
        if (kind == Kind.ColourBomb)
            StarLight(canvas, tones);

        // This second Save limits the shrinking to the stone and what lies on it. Arrows and
        // sparks come after its Restore and keep their full size. In a cross bomb the diamond's
        // reach of 72 becomes about 58, so the arrow tips at 73 stand clear of it.
        canvas.Save();
        canvas.Scale(
            kind switch
            {
                Kind.CrossBomb => .80f,
                Kind.ColourBomb => .86f,
                _ => 1,
            }
        );
        Stone(canvas, element, tones);
        if (clear)
            Pattern(canvas, element, tones);
        else
            canvas.Line(Outline(element).Scaled(.80f), tones.Light.Alpha(.55f), 3);
        // A colour bomb shows its core in both forms and passes the clear flag on; only the other
        // kinds choose between the two emblems.
        if (kind == Kind.ColourBomb)
            Core(canvas, element, tones, clear);
        else if (clear)
            ClearEmblem(canvas, element);
        else
            Emblem(canvas, element, tones);
        canvas.Restore();

        if (kind == Kind.CrossBomb)
            Arrows(canvas, tones);
        if (kind == Kind.ColourBomb)
            Sparks(canvas);
        canvas.Restore();
    }

    /// <summary>
    /// Each shape stays within the 74 units between the middle and the cell's edge. The same path
    /// serves as body, as clip for the pattern and, scaled to .80, as inner line, so a change here
    /// moves all three. Any number other than 1 to 4 gets the star.
    /// </summary>
    static SKPath Outline(int element) =>
        element switch
        {
            1 => RoundedPolygon(21, 0, -72, 72, 0, 0, 72, -72, 0),
            2 => Svg(
                "M-56,-4 C-56,-40 -34,-58 -4,-58 L46,-58 C53,-58 57,-54 57,-47 L57,4 C57,40 34,58 4,58 L-46,58 C-53,58 -56,54 -56,47Z"
            ),
            3 => Svg("M-6,-66 C-3,-70 3,-70 6,-66 C26,-42 59,-20 59,10 C59,42 32,62 0,62 C-32,62 -59,42 -59,10 C-59,-20 -26,-42 -6,-66Z"),
            4 => Svg(
                "M-48,-56 L48,-56 C56,-56 61,-50 60,-42 C58,-2 42,40 6,64 C2,67 -2,67 -6,64 C-42,40 -58,-2 -60,-42 C-61,-50 -56,-56 -48,-56Z"
            ),
            _ => Star(0, 0, 68, 53, 9, -90, 13),
        };

    static void Stone(SKCanvas canvas, int element, Tones tones)
    {
        var outline = Outline(element);
        // Painted from the back: first the soft shadow, then a deep copy 5 units lower that stays
        // visible under the card as the stone's thickness.
        canvas.Fill(outline.Moved(2, 8), Palette.Shadow.Alpha(.55f));
        canvas.Fill(outline.Moved(0, 5), tones.Deep);
        canvas.Line(outline.Moved(0, 5), tones.Deep, 4);
        canvas.Line(outline, tones.Deep, 4);
        canvas.Card(
            outline,
            Across(-30, -60, 34, 62, [tones.Base.Lighter(.14f), tones.Base, tones.Base.Darker(.10f)]),
            tones.Dark,
            9,
            tones.Light,
            4.5f
        );
    }

    static void Emblem(SKCanvas canvas, int element, Tones tones)
    {
        var emblem = Emblems.Of(element).Scaled(element == 1 ? .92f : 1);
        // The dark copy, moved right and down, must come first so that only its rim shows beside
        // the light emblem.
        canvas.Fill(emblem.Moved(2.5f, 4), tones.Dark.Alpha(.9f));
        canvas.DrawPath(emblem, Down(-40, 40, Palette.Mix(tones.Light, Palette.White, .55f), tones.Light));
    }

    static void ClearEmblem(SKCanvas canvas, int element)
    {
        var emblem = Emblems.Of(element).Scaled(1.12f);
        // The ink line is centred on the outline and the white fill then covers its inner half,
        // which leaves about 6.5 units of ink around the emblem.
        canvas.Line(emblem, Palette.Ink, 13);
        canvas.Fill(emblem, Palette.White);
    }

    /// <summary>Bars, diagonals, waves, dots or rays.</summary>
    static void Pattern(SKCanvas canvas, int element, Tones tones)
    {
        canvas.Save();
        // The marks below run past the stone on purpose and are cut here. The Restore at the end
        // lifts the clip again, before the emblem is drawn.
        canvas.ClipPath(Outline(element), SKClipOperation.Intersect, true);
        // All marks go into one path, so half-transparent lines that meet, like the rays in the
        // middle, are painted once and do not darken each other.
        var pattern = Build(path =>
        {
            switch (element)
            {
                case 1:
                    for (var i = -4; i <= 4; i++)
                        Segment(i * 18, -80, i * 18, 80);
                    break;
                case 2:
                    // Each line goes 160 to the right and 160 up, hence 45 degrees; the one with i
                    // = 4 runs through the middle.
                    for (var i = -8; i <= 8; i++)
                        Segment(i * 20 - 80, 80, i * 20 + 80, -80);
                    break;
                case 3:
                    for (var i = -5; i <= 5; i++)
                    {
                        path.MoveTo(-80, i * 20);
                        // Eight waves of 20 units lead from -80 to 80, each an arc up and an arc
                        // down.
                        for (var j = 0; j < 8; j++)
                        {
                            path.RQuadTo(5, -9, 10, 0);
                            path.RQuadTo(5, 9, 10, 0);
                        }
                    }
                    break;
                case 4:
                    // Odd rows shift by 9, half the spacing. In C# -3 % 2 is -1, so comparing with
                    // 0 also works for negative rows.
                    for (var i = -4; i <= 4; i++)
                    for (var j = -4; j <= 4; j++)
                        path.AddCircle(i * 18 + (j % 2 == 0 ? 0 : 9), j * 16, 3.2f);
                    break;
                default:
                    for (var i = 0; i < 18; i++)
                        Segment(0, 0, 80 * MathF.Cos(i * MathF.PI / 9), 80 * MathF.Sin(i * MathF.PI / 9));
                    break;
            }

            void Segment(float x1, float y1, float x2, float y2)
            {
                path.MoveTo(x1, y1);
                path.LineTo(x2, y2);
            }
        });
        // The dots are closed shapes and get filled; the other patterns are open lines and need a
        // stroke.
        canvas.DrawPath(pattern, element == 4 ? Fill(tones.Deep.Alpha(.6f)) : Stroke(tones.Deep.Alpha(.5f), 5));
        canvas.Restore();
    }

    /// <summary>The bright core of a colour bomb.</summary>
    static void Core(SKCanvas canvas, int element, Tones tones, bool clear)
    {
        // The core follows the widest part of the outline: up by 6 in element 4, which is broad at
        // the top, and down by 4 in element 3, which is broad further down.
        float y = element switch
        {
            4 => -6,
            3 => 4,
            _ => 0,
        };
        var dark = clear ? Palette.Ink : tones.Deep;
        canvas.Fill(Oval(0, y, 41, 41), dark);
        canvas.DrawPath(Oval(0, y, 36.5f, 36.5f), Radial(-6, y - 8, 44, [Palette.White, Palette.White, tones.Light], [0, .45f, 1]));
        canvas.Fill(Emblems.Of(element).Scaled(.66f).Moved(0, y), clear ? Palette.Ink : tones.Dark);
    }

    static void CrossLight(SKCanvas canvas, Tones tones)
    {
        // The same glow with its two extents swapped makes a cross; the narrower white pair goes
        // on top.
        canvas.Glow(0, 0, 82, tones.Light, 1, 30);
        canvas.Glow(0, 0, 30, tones.Light, 1, 82);
        canvas.Glow(0, 0, 78, Palette.White, .9f, 13);
        canvas.Glow(0, 0, 13, Palette.White, .9f, 78);
    }

    static void Arrows(SKCanvas canvas, Tones tones)
    {
        // The arrow is built once pointing up and turned by 0, 90, 180 and 270 degrees. Save and
        // Restore keep the turns from adding up, and the gradient turns along, so the white end is
        // always the tip.
        for (var side = 0; side < 4; side++)
        {
            canvas.Save();
            canvas.RotateDegrees(side * 90);
            var arrow = RoundedPolygon(5, 0, -73, 21, -50, -21, -50);
            canvas.Line(arrow, tones.Deep, 7);
            canvas.DrawPath(arrow, Down(-73, -50, Palette.White, tones.Light));
            canvas.Restore();
        }
    }

    static void StarLight(SKCanvas canvas, Tones tones)
    {
        canvas.Glow(0, 0, 86, tones.Light, .95f);
        var rays = Build(path =>
        {
            for (var i = 0; i < 12; i++)
            {
                path.MoveTo(0, 0);
                // Each ray is 13 degrees wide, the first from -15 to -2 and the next from 15 to
                // 28, which leaves gaps of 17.
                foreach (var degrees in new[] { i * 30 - 15, i * 30 - 2 })
                    path.LineTo(84 * MathF.Cos(degrees * MathF.PI / 180), 84 * MathF.Sin(degrees * MathF.PI / 180));
                path.Close();
            }
        });
        canvas.DrawPath(rays, Radial(0, 0, 84, [Palette.White.Alpha(.95f), tones.Light.Alpha(.45f), tones.Light.Alpha(0)], [0, .7f, 1]));
    }

    static void Sparks(SKCanvas canvas)
    {
        // 42.4 on both axes puts each spark about 60 units from the middle, on the diagonals.
        foreach (var x in new[] { -42.4f, 42.4f })
        foreach (var y in new[] { -42.4f, 42.4f })
            canvas.Fill(Star(x, y, 12, 4, 4, 0), Palette.White);
    }
}
