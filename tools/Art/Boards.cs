/*
 * Yields named sprites, where a sprite couples a size with a drawing callback and, if needed,
 * Border, Overhang and Pivot. All is the way in and an iterator, so its code runs only while a
 * caller enumerates it; the callbacks pass their canvas on to the private painters below. Those
 * draw back to front, in pixels counted from the top left corner of the body, and ink or light
 * that passes the body must fit the Overhang. Element painters take their tones from
 * Palette.Elements by an index of 0 to 5.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>Grounds, frames and marks of single screens: battle, maps, talents, home.</summary>
static class Boards
{
    public static IEnumerable<(string Name, Sprite Sprite)> All()
    {
        for (var element = 0; element <= 5; element++)
        {
            // The for loop has one variable for all its rounds, and a callback that runs after the
            // loop would read 6, so each round keeps its own copy.
            var own = element;
            var suffix = element == 0 ? "neutral" : $"element-{element}";
            yield return ($"ground-{suffix}", new Sprite(160, 160, canvas => Ground(canvas, own, 160, 160, 20)) { Border = Sides.All(24) });
            // Rim strokes a path set 4 inside with ink 15 wide, so the ink reaches 3.5 past the
            // body, within the overhang of 4.
            yield return (
                $"frame-{suffix}",
                new Sprite(160, 160, canvas => Rim(canvas, own, 160, 20)) { Border = Sides.All(28), Overhang = Sides.All(4) }
            );
            yield return ($"stage-{suffix}", new Sprite(640, 240, canvas => Stage(canvas, own, 640, 240)));
            yield return ($"hall-{suffix}", new Sprite(540, 720, canvas => Hall(canvas, own, 540, 720)));
            // Only the lower corners are round, so the border is 20 at the bottom and 4 at the
            // top.
            yield return ($"strip-{suffix}", new Sprite(160, 44, canvas => Strip(canvas, own)) { Border = new Sides(24, 4, 24, 20) });
            yield return ($"class-{suffix}", new Sprite(64, 64, canvas => ClassFrame(canvas, own)));
            // The name takes the number itself, so element 0 gives ground-ring-0 and not a neutral
            // suffix.
            yield return ($"ground-ring-{element}", new Sprite(192, 64, canvas => Ring(canvas, own)) { Overhang = Sides.All(16) });
        }
        yield return ("cell", new Sprite(148, 148, canvas =>
            {
                canvas.Fill(Round(4, 4, 140, 140, 20), SKColor.Parse("#32295A"));
                canvas.Line(Round(4, 4, 140, 140, 20), Palette.Cream.Alpha(.05f), 2);
            }));
        // The Night4 band fills rows 4 to 8, and the borders of 5 leave rows 5 to 7 to stretch. A
        // taller edge thus gets a thicker band, while the ink above and below stays 4.
        yield return ("board-edge", new Sprite(8, 12, canvas =>
            {
                canvas.DrawRect(0, 0, 8, 12, Fill(Palette.Ink));
                canvas.DrawRect(0, 4, 8, 4, Fill(Palette.Night4));
            }) { Border = new Sides(3, 5, 3, 5) });
        foreach (var (name, colour) in new[] { ("green", "#4FC44A"), ("red", "#F04A36") })
            yield return ($"square-{name}", Plates.Stretch(148, 148, 30, canvas =>
                {
                    canvas.Fill(Round(6, 6, 136, 136, 18), SKColor.Parse(colour).Alpha(.28f));
                    canvas.Line(Round(6, 6, 136, 136, 18), SKColor.Parse(colour), 6);
                }));
        yield return ("corner-left", new Sprite(72, 72, canvas => Corner(canvas, false)) { Overhang = Sides.All(6) });
        yield return ("corner-right", new Sprite(72, 72, canvas => Corner(canvas, true)) { Overhang = Sides.All(6) });

        foreach (
            var (name, top, bottom) in new[]
            {
                ("gold", "#FFD35C", "#D98A1A"),
                ("silver", "#D3DDEC", "#8796B4"),
                ("copper", "#E0A06A", "#96552C"),
            }
        )
            yield return (
                $"row-{name}",
                Plates.Stretch(
                    80,
                    84,
                    26,
                    canvas =>
                        Plates.Draw(
                            canvas,
                            SKRect.Create(80, 84),
                            20,
                            new Plates.Look(SKColor.Parse(top), SKColor.Parse(bottom)) { Inset = Palette.White.Alpha(.5f), Shadow = 6 }
                        ),
                    new Sides(8, 5, 8, 15)
                )
            );

        foreach (var (name, state) in new[] { ("passed", State.Passed), ("next", State.Next), ("closed", State.Closed) })
        {
            yield return ($"level-{name}", Level(state, horned: false));
            yield return ($"boss-{name}", Level(state, horned: true));
        }
        // A radius of 48 on a height of 96 makes both ends half circles; the side borders of 48
        // keep them and leave 4 columns to stretch.
        yield return (
            "map-stretch",
            new Sprite(100, 96, canvas => canvas.Fill(Round(0, 0, 100, 96, 48), Palette.White)) { Border = new(48, 0, 48, 0) }
        );
        yield return ("map-dot", new Sprite(24, 24, canvas => Dot(canvas, SKColor.Parse("#8A84A8"))));
        yield return ("map-dot-on", new Sprite(24, 24, canvas => Dot(canvas, Palette.Amber)));

        yield return ("talent-on", new Sprite(112, 112, canvas => Talent(canvas, true)) { Overhang = Sides.All(6) });
        yield return ("talent-off", new Sprite(112, 112, canvas => Talent(canvas, false)) { Overhang = Sides.All(6) });
        foreach (var (suffix, colour) in new[] { ("", SKColor.Parse("#4B4272")), ("-open", Palette.Cream), ("-on", Palette.Amber) })
            yield return ($"talent-line{suffix}", new Sprite(20, 400, canvas => Path(canvas, "M10,4 L10,396", colour)));

        yield return ("level-sign", new Sprite(56, 56, canvas => LevelSign(canvas, "#6F63A4", "#4E4480")) { Overhang = Sides.All(5) });
        yield return ("level-sign-gold", new Sprite(56, 56, canvas => LevelSign(canvas, "#FFD35C", "#FFAE26")) { Overhang = Sides.All(5) });
        yield return (
            "level-sign-green",
            new Sprite(56, 56, canvas => LevelSign(canvas, "#6FD45C", "#3A9E36")) { Overhang = Sides.All(5) }
        );
        yield return ("round-talent", Marks.Badge("StarFourPoints", 96));
        yield return ("balloon-side", new Sprite(112, 94, canvas =>
            {
                // The tail's base at x = 22 lies 4 inside the body, which starts at 18, so the two
                // shapes overlap. Its tip at (0, 47) is the middle of the left side, where the
                // pivot is.
                var outline = Round(18, 0, 94, 94, 28).Join(RoundedPolygon(4, 22, 32, 22, 62, 0, 47));
                canvas.DrawPath(outline.Moved(3, 8), Fill(Palette.Shadow.Alpha(.35f)).Soft(5));
                canvas.Line(outline, Palette.Ink, 8);
                canvas.Card(outline, Down(0, 94, Palette.Parse("#FFFAF0", "#E9DDC6")), SKColor.Parse("#B9A98E"), 5, Palette.White, 2.6f);
            }) { Overhang = new Sides(6, 5, 14, 20), Pivot = new SKPoint(0, .5f) });
    }

    /// <summary>Behind a figure: the element's colour and its large emblem, hardly seen.</summary>
    static void Ground(SKCanvas canvas, int element, int width, int height, float radius)
    {
        var tones = Palette.Elements[element];
        var field = Round(0, 0, width, height, radius);
        canvas.DrawPath(
            field,
            Down(0, height, Palette.Mix(tones.Dark, Palette.Night3, .25f), Palette.Mix(tones.Deep, Palette.Night1, .2f))
        );
        // Element 0 is the neutral one and gets no emblem.
        if (element == 0)
            return;
        canvas.Save();
        canvas.ClipPath(field, SKClipOperation.Intersect, true);
        // The emblem is scaled first and then moved to the middle, so that the scale does not act
        // on the offset. A width of 160 gives a factor of about 2.1; the clip holds the emblem
        // within the round corners.
        canvas.Fill(Emblems.Of(element).Scaled(width / 76f).Moved(width / 2f, height / 2f), tones.Base.Alpha(.22f));
        canvas.Restore();
    }

    /// <summary>The ground of a whole window: light behind the figure, dark where words stand.</summary>
    static void Hall(SKCanvas canvas, int element, float width, float height)
    {
        var tones = Palette.Elements[element];
        canvas.DrawRect(
            0,
            0,
            width,
            height,
            Down(0, height, Palette.Mix(tones.Dark, Palette.Night2, .3f), tones.Dark, tones.Deep, Palette.Night1)
        );
        SKPoint middle = new(width / 2, height * .4f);
        canvas.Glow(middle.X, middle.Y, width * .62f, tones.Base, .8f);
        // Fourteen rays start π/7 apart, which closes the circle, and are .2 radians wide. Their
        // length of 900 passes the farthest corner, about 509 from the middle in a hall of 540 by
        // 720, and the paint has faded out at .9 of the width, 486.
        for (var i = 0; i < 14; i++)
        {
            var angle = i * MathF.PI / 7;
            canvas.DrawPath(
                Polygon(
                    middle.X,
                    middle.Y,
                    middle.X + 900 * MathF.Cos(angle),
                    middle.Y + 900 * MathF.Sin(angle),
                    middle.X + 900 * MathF.Cos(angle + .2f),
                    middle.Y + 900 * MathF.Sin(angle + .2f)
                ),
                Radial(middle.X, middle.Y, width * .9f, [tones.Light.Alpha(.28f), tones.Light.Alpha(0)])
            );
        }
        canvas.Line(Oval(middle.X, middle.Y, width * .40f, width * .40f), tones.Light.Alpha(.35f), 5);
        canvas.Line(Oval(middle.X, middle.Y, width * .36f, width * .36f), tones.Light.Alpha(.2f), 2.5f);
        // Comes last, so that the dark fade also covers the rays and rings. It starts at .62 of
        // the height, about 446 of 720.
        canvas.DrawRect(0, height * .62f, width, height * .38f, Down(height * .62f, height, Palette.Night1.Alpha(0), Palette.Night1));
    }

    /// <summary>Lies under the numbers at the foot of a card.</summary>
    static void Strip(SKCanvas canvas, int element)
    {
        var tones = Palette.Elements[element];
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, 160, 44));
        // The shape starts 24 above the picture and the clip cuts it there, which leaves a flat
        // top edge and round lower corners.
        canvas.DrawPath(Round(0, -24, 160, 68, 20), Down(0, 44, Palette.Ink.Alpha(.55f), Palette.Mix(tones.Deep, Palette.Ink, .4f)));
        canvas.Restore();
    }

    static void ClassFrame(SKCanvas canvas, int element)
    {
        var tones = Palette.Elements[element];
        canvas.Fill(Regular(32, 32, 31, 6, 30, 7), Palette.Ink);
        canvas.Card(Regular(32, 32, 26, 6, 30, 6), Down(4, 60, tones.Base, tones.Dark), tones.Deep, 4, tones.Light, 2);
    }

    /// <summary>
    /// Draws lines only, so the middle stays clear. The gradient stroke of 8 covers the centre of
    /// the ink's 15 and leaves 3.5 of ink on both sides.
    /// </summary>
    static void Rim(SKCanvas canvas, int element, float size, float radius)
    {
        var tones = Palette.Elements[element];
        canvas.Line(Round(4, 4, size - 8, size - 8, radius - 4), Palette.Ink, 15);
        canvas.DrawPath(
            Round(4, 4, size - 8, size - 8, radius - 4),
            Across(0, 0, size, size, [tones.Light, tones.Base, tones.Dark]).Outlined(8)
        );
    }

    /// <summary>A wide card: rays behind the figure on the left, quiet ground for words on the right.</summary>
    static void Stage(SKCanvas canvas, int element, float width, float height)
    {
        var tones = Palette.Elements[element];
        var field = Round(0, 0, width, height, 20);
        canvas.Save();
        canvas.ClipPath(field, SKClipOperation.Intersect, true);
        canvas.DrawRect(
            0,
            0,
            width,
            height,
            Across(0, 0, width, 0, [Palette.Mix(tones.Dark, Palette.Night3, .1f), tones.Deep, Palette.Mix(tones.Deep, Palette.Night0, .3f)])
        );
        SKPoint middle = new(width * .2f, height * .55f);
        // The rays run 500 long, but their paint is clear from 320 on. From the middle at x = 128
        // they therefore end at x = 448 and leave the right side of the 640 quiet.
        var rays = Build(path =>
        {
            for (var i = 0; i < 16; i++)
            {
                path.MoveTo(middle);
                foreach (var angle in new[] { i * MathF.PI / 8, i * MathF.PI / 8 + .2f })
                    path.LineTo(middle.X + 500 * MathF.Cos(angle), middle.Y + 500 * MathF.Sin(angle));
                path.Close();
            }
        });
        canvas.DrawPath(rays, Radial(middle.X, middle.Y, 320, [tones.Light.Alpha(.36f), tones.Light.Alpha(0)]));
        if (element > 0)
            canvas.Fill(Emblems.Of(element).Scaled(2.8f).Moved(width * .84f, height * .45f), tones.Base.Alpha(.14f));
        canvas.Restore();
    }

    /// <summary>The ring in which a fighter stands.</summary>
    static void Ring(SKCanvas canvas, int element)
    {
        var tones = Palette.Elements[element];
        // The light reaches 110 to the sides and 46 up and down from (96, 32), which is 14 past
        // each edge of the picture and inside the overhang of 16.
        canvas.Glow(96, 32, 110, tones.Light, .55f, 46);
        canvas.DrawOval(96, 32, 88, 27, Fill(Palette.Ink.Alpha(.45f)));
        canvas.DrawOval(96, 32, 88, 27, Stroke(Palette.Ink.Alpha(.7f), 9));
        canvas.DrawOval(96, 32, 88, 27, Stroke(tones.Base, 5));
        canvas.DrawOval(96, 32, 78, 22, Stroke(tones.Light.Alpha(.5f), 2));
    }

    static void Corner(SKCanvas canvas, bool right)
    {
        // Mirrors about x = 36, the middle of 72, so the arm at 8 lands at 64 and one outline
        // serves both corners.
        if (right)
            canvas.Scale(-1, 1, 36, 0);
        var corner = Svg("M8,64 L8,8 L64,8");
        canvas.Line(corner, Palette.Ink, 18);
        canvas.Line(corner, Palette.White, 9);
    }

    enum State
    {
        Passed,
        Next,
        Closed,
    }

    /// <summary>An enamel disc on a lip; a boss carries horns.</summary>
    static Sprite Level(State state, bool horned)
    {
        // The next level is larger: 66 gives a sprite of 132 in place of 100. The painter counts
        // from the disc's centre, hence its shift by the radius.
        var radius = state == State.Next ? 66 : 50;
        var (top, bottom, lip) = state switch
        {
            State.Next => ("#FFD35C", "#FFAE26", "#B2600F"),
            State.Passed => ("#6F63A4", "#4E4480", "#2B2350"),
            _ => ("#8A84A8", "#6C6690", "#453F68"),
        };
        var size = radius * 2;
        return new Sprite(size, size, canvas =>
        {
            canvas.Translate(radius, radius);
            // The glow's radius of about 125 passes the disc's box by some 59, which the overhang
            // of 64 has to hold.
            if (state == State.Next)
                canvas.Glow(0, 0, radius * 1.9f, SKColor.Parse("#FFE9A0"), .95f);
            canvas.DrawOval(0, radius * .9f, radius * 1.06f, radius * .38f, Fill(Palette.Ink.Alpha(.34f)));
            // Horns are painted before the disc, which then hides their roots.
            if (horned)
            {
                var horns = new Drawing();
                foreach (var side in new[] { -1, 1 })
                {
                    // A side of -1 mirrors the horn. The float comes first, so the division is not
                    // a whole-number one: a radius of 66 gives a scale of about 1.24, where 66 /
                    // 50 alone would be 1.
                    horns.Push(0, 8, 0, side * .94f * radius / 50, .94f * radius / 50);
                    horns.Solid(Svg("M-34,-30 C-62,-30 -74,-52 -66,-80 C-58,-62 -44,-54 -22,-52Z"), SKColor.Parse("#F2E3C4"));
                    horns.Pop();
                }
                horns.Draw(canvas, 0, 0, 1, 4.5f);
            }
            // The ink oval stands 4 above the disc, 5 out at the sides and 5 below the lip, so it
            // shows as a contour around both.
            canvas.Fill(Oval(0, 5, radius + 5, radius + 9), Palette.Ink);
            canvas.Fill(Oval(0, 9, radius, radius), SKColor.Parse(lip));
            // The shade width of 0 drops that crescent; the lip, 9 lower, gives the depth instead.
            canvas.Card(
                Oval(0, 0, radius, radius),
                Down(-radius, radius, Palette.Parse(top, bottom)),
                SKColor.Parse(lip),
                0,
                Palette.White.Alpha(.6f),
                3
            );
            canvas.Line(Oval(0, 0, radius - 9, radius - 9), state == State.Next ? Palette.White.Alpha(.7f) : Palette.Cream.Alpha(.28f), 3);
        }) { Overhang = new Sides(64, 64, 64, 64) };
    }

    static void Dot(SKCanvas canvas, SKColor colour)
    {
        canvas.Fill(Oval(12, 12, 11.5f, 11.5f), Palette.Ink);
        canvas.Card(Oval(12, 12, 8, 8), colour, 2, 1.2f);
    }

    static void Talent(SKCanvas canvas, bool on)
    {
        var (top, bottom, lip) = on ? ("#FFD35C", "#FFAE26", "#B2600F") : ("#55498A", "#3D3366", "#241C44");
        // The lip is the same hexagon 6 lower. Ink for both comes first, because the fills cover
        // its inner half and leave 4.5 outside.
        canvas.Line(Regular(56, 54, 52, 6, 30, 10).Join(Regular(56, 60, 52, 6, 30, 10)), Palette.Ink, 9);
        canvas.Fill(Regular(56, 60, 52, 6, 30, 10), SKColor.Parse(lip));
        canvas.Card(
            Regular(56, 54, 52, 6, 30, 10),
            Down(0, 108, Palette.Parse(top, bottom)),
            SKColor.Parse(lip),
            0,
            Palette.White.Alpha(on ? .8f : .3f),
            3
        );
        canvas.Fill(Regular(56, 54, 38, 6, 30, 8), Palette.Night1.Alpha(on ? .85f : .7f));
    }

    static void Path(SKCanvas canvas, string data, SKColor colour)
    {
        canvas.Line(Svg(data), Palette.Ink, 15);
        canvas.Line(Svg(data), colour, 8);
    }

    static void LevelSign(SKCanvas canvas, string top, string bottom)
    {
        // The first number rounds the corners; the others are the five points of a shield whose
        // tip is at (28, 54).
        var sign = RoundedPolygon(10, 2, 4, 54, 4, 50, 38, 28, 54, 6, 38);
        canvas.Line(sign, Palette.Ink, 9);
        canvas.Card(sign, Down(0, 54, Palette.Parse(top, bottom)), Palette.Night2, 3, Palette.White.Alpha(.6f), 2.4f);
    }
}
