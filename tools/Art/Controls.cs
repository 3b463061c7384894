/*
 * Yields the named sprites for interface parts, from bars and switches to item frames and plain
 * white shapes. All is a lazy iterator; the helpers below it either paint on the canvas of a
 * sprite or build a whole sprite where size, border or colours depend on arguments. Border values
 * are set against the drawn corners, so that only the middle stretches, and Overhang against ink
 * and shadow that pass the body. A change to a radius, line width or shadow offset therefore needs
 * a look at both.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>Bars, switches, fields, bubbles, frames and marks.</summary>
public static class Controls
{
    /// <summary>
    /// Colour stops from top to bottom; the key ends the sprite's name. Three stops spread evenly,
    /// so the repeated first colour of "lost" keeps the upper half flat.
    /// </summary>
    static readonly Dictionary<string, SKColor[]> bars = new()
    {
        ["health"] = Palette.Parse("#A8F06A", "#4FC44A", "#23904A"),
        ["enemy"] = Palette.Parse("#FF9A7A", "#F04A36", "#B02336"),
        ["power"] = Palette.Parse("#9CEBFF", "#37B4F5", "#1C6FD0"),
        ["full"] = Palette.Parse("#FFF3A8", "#FFC42C", "#E08A12"),
        ["experience"] = Palette.Parse("#FFE9A0", "#FFB72E", "#D07A1A"),
        ["violet"] = Palette.Parse("#E3A6FF", "#A352E8", "#6A2BB4"),
        ["lost"] = Palette.Parse("#FFF3DC", "#FFF3DC", "#E9DDC6"),
    };

    public static IEnumerable<(string Name, Sprite Sprite)> All()
    {
        foreach (var (suffix, height) in new[] { ("", 24), ("-small", 14) })
        {
            yield return ($"bar{suffix}-track", BarTrack(height));
            foreach (var (kind, colours) in bars)
                yield return ($"bar{suffix}-{kind}", BarFill(height, colours));
        }
        // Side borders of 7 on a width of 16 leave 2 columns to stretch; the length grows in the
        // 30 rows between 9 and 39.
        yield return (
            "scroll-track",
            new Sprite(16, 48, canvas => Plates.DrawWell(canvas, SKRect.Create(16, 48), 8, Palette.Night0))
            {
                Border = new Sides(7, 9, 7, 9),
                Overhang = Sides.All(1),
            }
        );
        yield return (
            "scroll-thumb",
            new Sprite(12, 48, canvas =>
                canvas.Card(
                    Round(0, 0, 12, 48, 6),
                    Across(0, 0, 12, 0, Palette.Parse("#8F84C4", "#6F63A4")),
                    SKColor.Parse("#4E4480"),
                    2,
                    Palette.White.Alpha(.5f),
                    1.4f
                )
            )
            {
                Border = new Sides(5, 8, 5, 8),
            }
        );
        yield return ("slider-knob", new Sprite(50, 56, SliderKnob));
        yield return ("switch-on", new Sprite(96, 52, canvas => Switch(canvas, true)) { Overhang = Sides.All(5) });
        yield return ("switch-off", new Sprite(96, 52, canvas => Switch(canvas, false)) { Overhang = Sides.All(5) });
        yield return ("check-box", new Sprite(52, 52, canvas => CheckBox(canvas, false)) { Overhang = Sides.All(3) });
        yield return ("check-box-on", new Sprite(52, 52, canvas => CheckBox(canvas, true)) { Overhang = Sides.All(3) });

        yield return ("input", Input(Palette.Cream.Alpha(.2f)));
        yield return ("input-active", Input(Palette.Amber));

        // The border of 24 has to stay above the radius of 20, or stretching would bend the round
        // corners.
        yield return ("tooltip", Paper(20, 24));
        // The tip points up. The base lies at y = 30, below the picture's 28 rows, and the lower
        // overhang is 0, so the contour of the base is cut off and the tail can join its card
        // without a line. The colour is the top one of Paper's gradient.
        yield return (
            "tooltip-pointer",
            new Sprite(44, 28, canvas => Pointer(canvas, SKColor.Parse("#FFF9EA"), RoundedPolygon(4, 4, 30, 22, 2, 40, 30)))
            {
                Overhang = new Sides(5, 5, 5, 0),
                Pivot = new SKPoint(.5f, 0),
            }
        );
        yield return ("bubble-other", Paper(20, 24));
        // The same cut on the right: the base at x = 24 lies past the width of 22. The pivot is on
        // that side, where the tail meets the bubble, and the colour lies between the two of
        // Paper.
        yield return (
            "bubble-other-pointer",
            new Sprite(22, 32, canvas => Pointer(canvas, SKColor.Parse("#FAF0DA"), RoundedPolygon(3, 24, 2, 2, 15, 24, 30)))
            {
                Overhang = new Sides(4, 4, 0, 4),
                Pivot = new SKPoint(1, .5f),
            }
        );
        yield return (
            "bubble-own",
            new Sprite(72, 72, canvas =>
                Plates.Draw(
                    canvas,
                    SKRect.Create(72, 72),
                    20,
                    new Plates.Look(SKColor.Parse("#6F63A4"), SKColor.Parse("#544A88")) { Inset = SKColors.Transparent, Shadow = 6 }
                )
            )
            {
                Border = Sides.All(26),
                Overhang = new Sides(8, 5, 8, 15),
            }
        );
        // Mirrors the other tail: the base is at x = -2, the left side has no overhang, and the
        // pivot is there. The colour lies between the two of the bubble.
        yield return (
            "bubble-own-pointer",
            new Sprite(22, 32, canvas => Pointer(canvas, SKColor.Parse("#61569A"), RoundedPolygon(3, -2, 2, 20, 15, -2, 30)))
            {
                Overhang = new Sides(0, 4, 4, 4),
                Pivot = new SKPoint(0, .5f),
            }
        );

        yield return ("balloon", Balloon("#FFFAF0", "#E9DDC6", "#B9A98E"));
        yield return ("balloon-full", Balloon("#FFE489", "#FFB72E", "#D6800F"));

        yield return ("red-dot", new Sprite(30, 30, canvas => RedMark(canvas, SKRect.Create(2, 2, 26, 26))) { Overhang = Sides.All(4) });
        // The corner radius is 19, half of 38, so the borders leave 2 columns and 2 rows to
        // stretch and a wider badge keeps its round ends.
        yield return (
            "count-badge",
            new Sprite(40, 38, canvas => RedMark(canvas, SKRect.Create(40, 38)))
            {
                Border = new Sides(19, 18, 19, 18),
                Overhang = Sides.All(4),
            }
        );
        yield return ("level-badge", new Sprite(44, 42, canvas =>
            {
                canvas.Fill(Round(-3.5f, -3.5f, 51, 49, 24.5f), Palette.Ink);
                canvas.Card(Round(0, 0, 44, 42, 21), SKColor.Parse("#FFC233"), 3, 1.6f);
            }) { Border = new Sides(21, 20, 21, 20), Overhang = Sides.All(4) });

        for (var rarity = 0; rarity <= 5; rarity++)
        {
            // A copy for the callbacks, since the loop's one variable has moved on when they run
            // later.
            var own = rarity;
            yield return (
                $"frame-{rarity}",
                new Sprite(160, 160, canvas => Frame(canvas, 160, own)) { Border = Sides.All(42), Overhang = new Sides(8, 8, 8, 16) }
            );
            yield return (
                $"frame-{rarity}-rim",
                new Sprite(160, 160, canvas => Frame(canvas, 160, own, rimOnly: true)) { Border = Sides.All(42), Overhang = Sides.All(8) }
            );
        }
        // The centre lies 1 below the middle, since a star with its point up reaches 20 upwards
        // but only about 16 downwards.
        yield return (
            "star",
            new Sprite(48, 48, canvas => Star(canvas, 24, 25, 20, SKColor.Parse("#FFC233"), .7f)) { Overhang = Sides.All(2) }
        );
        yield return (
            "star-empty",
            new Sprite(48, 48, canvas => Star(canvas, 24, 25, 20, SKColor.Parse("#4B4272"), .15f)) { Overhang = Sides.All(2) }
        );
        yield return (
            "star-strip",
            new Sprite(48, 28, canvas => canvas.Fill(Round(0, 0, 48, 28, 14), Palette.Ink)) { Border = new Sides(14, 13, 14, 13) }
        );
        yield return ("rank-step", new Sprite(40, 40, canvas => Diamond(canvas, SKColor.Parse("#FFC233"))));
        yield return ("rank-step-empty", new Sprite(40, 40, canvas => Diamond(canvas, SKColor.Parse("#4B4272"))));

        // Starts at 1, as the neutral element 0 gets no badge here.
        for (var element = 1; element <= 5; element++)
        {
            var own = element;
            yield return ($"element-{element}", new Sprite(64, 64, canvas => ElementBadge(canvas, own, 32, 32, 27)));
        }
        yield return (
            "disc",
            new Sprite(96, 96, canvas => Disc(canvas, SKColor.Parse("#FFFBEF"), SKColor.Parse("#EAD9B5"), SKColor.Parse("#B9A98E")))
            {
                Overhang = new Sides(4, 4, 4, 14),
            }
        );

        // White forms that a template tints.
        yield return ("white", new Sprite(8, 8, canvas => canvas.DrawRect(0, 0, 8, 8, Fill(SKColors.White))) { Border = Sides.All(3) });
        yield return (
            "round",
            new Sprite(48, 48, canvas => canvas.Fill(Round(0, 0, 48, 48, 20), SKColors.White)) { Border = Sides.All(22) }
        );
        yield return (
            "round-line",
            new Sprite(48, 48, canvas => canvas.Line(Round(2, 2, 44, 44, 18), SKColors.White, 4)) { Border = Sides.All(22) }
        );
        // The radius of 47 leaves a free pixel around it, so the antialiased edge is not cut.
        yield return ("circle", new Sprite(96, 96, canvas => canvas.Fill(Oval(48, 48, 47, 47), SKColors.White)));
        yield return ("ring", new Sprite(96, 96, canvas => canvas.Line(Oval(48, 48, 43, 43), SKColors.White, 6)));
        yield return ("ridge", new Sprite(850, 160, Ridge));
        yield return ("pedestal", new Sprite(520, 104, canvas =>
            {
                canvas.Fill(Oval(260, 52, 260, 52), Palette.Ink);
                canvas.Card(
                    Oval(260, 52, 254, 46),
                    Down(0, 104, Palette.Parse("#FFFAF0", "#E9DDC6")),
                    SKColor.Parse("#B9A98E"),
                    7,
                    Palette.White,
                    2
                );
            }));
        yield return ("pedestal-ring", new Sprite(420, 76, canvas => canvas.Line(Oval(210, 38, 207, 35), SKColors.White, 4)));
        yield return ("glow", new Sprite(256, 256, canvas => canvas.Glow(128, 128, 128, SKColors.White)));
        yield return ("rays", new Sprite(512, 512, Rays));
        // The borders at the top and bottom are 0, so the fade stretches over the whole height.
        yield return (
            "fade-down",
            new Sprite(8, 128, canvas => canvas.DrawRect(0, 0, 8, 128, Down(0, 128, SKColors.White.Alpha(0), SKColors.White)))
            {
                Border = new Sides(3, 0, 3, 0),
            }
        );
        yield return (
            "section-line",
            new Sprite(64, 4, canvas => canvas.Fill(Round(0, .5f, 64, 3, 1.5f), Palette.Cream.Alpha(.2f)))
            {
                Border = new Sides(4, 1, 4, 1),
            }
        );
        yield return ("shadow", new Sprite(160, 32, canvas => canvas.Fill(Oval(80, 16, 79, 15.5f), Palette.Ink)));
    }

    /// <summary>
    /// The width follows the borders: a height of 24 gives 40, with 14 at each side and 12 columns
    /// left to stretch; 14 gives 30, with 9 and again 12. The ends are rounded by half the height,
    /// 2 less than the side border, and the ink of 3 fills the overhang.
    /// </summary>
    static Sprite BarTrack(int height) => new(height + 16, height, canvas =>
        {
            canvas.Fill(Round(-3, -3, height + 22, height + 6, height / 2f + 3), Palette.Ink);
            canvas.Fill(Round(0, 0, height + 16, height, height / 2f), SKColor.Parse("#3A3158"));
        }) { Border = new Sides(height / 2 + 2, height / 2 - 1, height / 2 + 2, height / 2 - 1), Overhang = Sides.All(3) };

    /// <summary>
    /// Has the body and borders of BarTrack but no ink and no overhang, so it covers the inside of
    /// a track of equal height.
    /// </summary>
    static Sprite BarFill(int height, SKColor[] colours) => new(height + 16, height, canvas =>
        {
            var bar = Round(0, 0, height + 16, height, height / 2f);
            canvas.DrawPath(bar, Down(0, height, colours));
            canvas.Save();
            // Keeps the light stripe inside the round ends. It runs from .16 to .34 of the height,
            // for 24 from about 3.8 to 8.2.
            canvas.ClipPath(bar, SKClipOperation.Intersect, true);
            canvas.DrawRect(0, height * .16f, height + 16, height * .18f, Fill(Palette.White.Alpha(.38f)));
            canvas.Restore();
        }) { Border = new Sides(height / 2 + 2, height / 2 - 1, height / 2 + 2, height / 2 - 1) };

    static void SliderKnob(SKCanvas canvas)
    {
        // Contour first, then the lip, 6 lower than the knob and half a pixel larger, and the knob
        // last, so that the lip shows below it.
        canvas.DrawOval(25, 29, 24, 25, Stroke(Palette.Ink, 3));
        canvas.Fill(Oval(25, 31, 22.5f, 22.5f), SKColor.Parse("#B2600F"));
        canvas.Card(
            Oval(25, 25, 22, 22),
            Down(3, 47, Palette.Parse("#FFE08A", "#FFAE26")),
            SKColor.Parse("#D6800F"),
            4,
            Palette.White,
            2.2f
        );
        for (var i = -1; i <= 1; i++)
            canvas.DrawLine(25 + i * 7, 18, 25 + i * 7, 32, Stroke(SKColor.Parse("#8A4A10").Alpha(.6f), 2.6f));
    }

    static void Switch(SKCanvas canvas, bool on)
    {
        canvas.Fill(Round(-4, -4, 104, 60, 30), Palette.Ink);
        Plates.DrawWell(canvas, SKRect.Create(96, 52), 26, on ? SKColor.Parse("#2F8A42") : Palette.Night1);
        // Both places are 26 from their end of the 96, so a knob of radius 22 keeps 4 free there.
        float x = on ? 70 : 26;
        float radius = 22;
        canvas.Fill(Oval(x, 29, radius, radius), on ? SKColor.Parse("#1B5E34") : Palette.Night0);
        canvas.Card(
            Oval(x, 25, radius, radius),
            Down(0, 52, on ? Palette.Parse("#FFF8E8", "#EBD9B8") : Palette.Parse("#A59DBC", "#7F7799")),
            on ? SKColor.Parse("#8F7A55") : SKColor.Parse("#55506E"),
            4,
            Palette.White,
            2
        );
        canvas.Fill(Icon(on ? "CheckBold" : "Minus", x, 25, 25), on ? SKColor.Parse("#2F8A42") : SKColor.Parse("#4E4768"));
    }

    static void CheckBox(SKCanvas canvas, bool on)
    {
        Plates.DrawWell(canvas, SKRect.Create(52, 52), 13, on ? SKColor.Parse("#2F8A42") : Palette.Night1);
        canvas.Line(Round(0, 0, 52, 52, 13), Palette.Ink, 4);
        if (on)
            canvas.Fill(Icon("CheckBold", 26, 27, 42), Palette.Cream);
    }

    /// <summary>
    /// The line colour alone tells the idle field from the active one. Its path lies 1 inside and
    /// is 3.5 wide, so it passes the body by .75, within the overhang of 2.
    /// </summary>
    static Sprite Input(SKColor line) => new(72, 72, canvas =>
        {
            Plates.DrawWell(canvas, SKRect.Create(72, 72), 18, Palette.Night0);
            canvas.Line(Round(1, 1, 70, 70, 17), line, 3.5f);
        }) { Border = Sides.All(22), Overhang = Sides.All(2) };

    /// <summary>
    /// The shadow lies 7 lower and is blurred by 5, which is why the overhang is largest at the
    /// bottom.
    /// </summary>
    static Sprite Paper(int radius, int border) => new(64, 64, canvas =>
        {
            canvas.DrawPath(Round(0, 7, 64, 64, radius), Fill(Palette.Shadow.Alpha(.42f)).Soft(5));
            canvas.Line(Round(0, 0, 64, 64, radius), Palette.Ink, 8);
            canvas.DrawPath(Round(0, 0, 64, 64, radius), Down(0, 64, Palette.Parse("#FFF9EA", "#F1E2C4")));
        }) { Border = Sides.All(border), Overhang = new Sides(10, 5, 10, 18) };

    /// <summary>The tail of a bubble: it covers the contour of the card that it touches.</summary>
    static void Pointer(SKCanvas canvas, SKColor colour, SKPath path)
    {
        canvas.Save();
        canvas.Line(path, Palette.Ink, 8);
        canvas.Fill(path, colour);
        canvas.Restore();
    }

    static Sprite Balloon(string top, string bottom, string shade) => new(94, 112, canvas =>
        {
            // The tail's base at y = 90 lies 4 inside the body, which ends at 94, and its tip at
            // (47, 112) is centred. The gradient also ends at 94, so the tail keeps the bottom
            // colour.
            var outline = Round(0, 0, 94, 94, 28).Join(RoundedPolygon(4, 32, 90, 62, 90, 47, 112));
            canvas.DrawPath(outline.Moved(3, 8), Fill(Palette.Shadow.Alpha(.35f)).Soft(5));
            canvas.Line(outline, Palette.Ink, 8);
            canvas.Card(outline, Down(0, 94, Palette.Parse(top, bottom)), SKColor.Parse(shade), 5, Palette.White, 2.6f);
        }) { Overhang = new Sides(10, 5, 14, 20), Pivot = new SKPoint(.5f, 0) };

    static void RedMark(SKCanvas canvas, SKRect place)
    {
        // Half the height as radius makes a circle of a square place and a pill of a wider one;
        // the ink is 4 larger on all sides, and so is its radius.
        var radius = place.Height / 2;
        canvas.Fill(Round(place.Left - 4, place.Top - 4, place.Width + 8, place.Height + 8, radius + 4), Palette.Ink);
        canvas.Card(Round(place.Left, place.Top, place.Width, place.Height, radius), SKColor.Parse("#F0432F"), 3, 1.6f, .3f, .4f);
    }

    static void Star(SKCanvas canvas, float x, float y, float radius, SKColor colour, float light)
    {
        // Named through Shapes because this class's own Star would be found first. The sizes are
        // shares of the radius: 20 gives an inner radius of 10.4 and ink 7.2 wide.
        var star = Shapes.Star(x, y, radius, radius * .52f, 5, -90, radius * .16f);
        canvas.Line(star, Palette.Ink, radius * .36f);
        canvas.Card(star, colour, radius * .17f, radius * .09f, .38f, light);
    }

    static void Diamond(SKCanvas canvas, SKColor colour)
    {
        var diamond = Regular(20, 20, 17, 4, 0, 3);
        canvas.Line(diamond, Palette.Ink, 5);
        canvas.Card(diamond, colour, 3, 1.6f);
    }

    static void Disc(SKCanvas canvas, SKColor top, SKColor bottom, SKColor lip)
    {
        // Painted from back to front: a soft shadow 10 lower, ink around disc and lip, the lip 5
        // lower, then the disc.
        canvas.DrawOval(48, 58, 47, 47, Fill(Palette.Shadow.Alpha(.4f)).Soft(4));
        canvas.Line(Oval(48, 48, 46, 46).Join(Oval(48, 53, 46, 46)), Palette.Ink, 8);
        canvas.Fill(Oval(48, 53, 46, 46), lip);
        canvas.DrawOval(48, 48, 46, 46, Down(2, 94, top, bottom));
    }

    /// <summary>
    /// Draws at any place and size: shade, light and emblem grow with the radius, and only the ink
    /// stays 3.5. A radius of 27 scales the emblem by about .52.
    /// </summary>
    public static void ElementBadge(SKCanvas canvas, int element, float x, float y, float radius)
    {
        var tones = Palette.Elements[element];
        canvas.Fill(Oval(x, y, radius + 3.5f, radius + 3.5f), Palette.Ink);
        canvas.Card(
            Oval(x, y, radius, radius),
            Down(y - radius, y + radius, tones.Base.Lighter(.1f), tones.Base),
            tones.Dark,
            radius * .2f,
            tones.Light,
            radius * .1f
        );
        canvas.Fill(Emblems.Of(element).Scaled(radius / 52).Moved(x, y), Palette.White);
    }

    /// <summary>Item frame: the material tells the rarity, corner studs follow from silver on.</summary>
    static void Frame(SKCanvas canvas, float size, int rarity, bool rimOnly = false)
    {
        var tones = Palette.Materials[rarity];
        var radius = size * .17f;
        var rim = size * .07f;
        if (!rimOnly)
            canvas.DrawPath(Round(2, 8, size - 4, size, radius), Fill(Palette.Shadow.Alpha(.45f)).Soft(5));
        // The rim alone is drawn around a hole, the very shape that the full frame fills with its
        // field. For a size of 160 the hole starts at 13.2 and is 133.6 wide.
        if (rimOnly)
        {
            canvas.Save();
            canvas.ClipPath(
                Round(rim + 2, rim + 2, size - rim * 2 - 4, size - rim * 2 - 4, radius * .7f),
                SKClipOperation.Difference,
                true
            );
        }
        canvas.Line(Round(0, 0, size, size, radius), Palette.Ink, size * .05f + 3);
        var metal = rarity == 5 ? Palette.Aurora : [tones.Light, tones.Base, tones.Dark];
        canvas.DrawPath(Round(0, 0, size, size, radius), Across(0, 0, size, size, metal));
        // Darkens what lies within the rim. The field starts 2 further in, so a dark seam stays
        // between metal and field.
        canvas.Fill(Round(rim, rim, size - rim * 2, size - rim * 2, radius * .72f), Palette.Ink.Alpha(.55f));
        // Taking the clip off here leaves the studs below unclipped in both kinds of frame.
        if (rimOnly)
            canvas.Restore();
        else
            canvas.DrawPath(
                Round(rim + 2, rim + 2, size - rim * 2 - 4, size - rim * 2 - 4, radius * .7f),
                Radial(
                    size * .45f,
                    size * .4f,
                    size * .62f,
                    [Palette.Mix(Palette.Night4, tones.Base, .42f), Palette.Mix(Palette.Night2, tones.Dark, .30f)]
                )
            );
        if (rarity < 3)
            return;
        // Studs sit 8.8 inside the corners of a 160 frame. The larger ones, 12.8 for rarity 4 and
        // 5, reach with their ink 6 past the body and 23.6 into it, so they fit the overhang of 8
        // and the border of 42.
        var at = size * .055f;
        var stud = size * (rarity == 3 ? .055f : .08f);
        foreach (var x in new[] { at, size - at })
        foreach (var y in new[] { at, size - at })
        {
            var diamond = Regular(x, y, stud, 4, 0, 1.5f);
            canvas.Line(diamond, Palette.Ink, 4);
            canvas.Card(diamond, rarity == 5 ? Palette.White : tones.Light, 2, 1);
        }
    }

    /// <summary>A row of waves or hills, with a lighter crest.</summary>
    static void Ridge(SKCanvas canvas)
    {
        // Ten waves of 85 fill the 850; they start and end at y = 30 and rise to about 7.
        var outline = Build(path =>
        {
            path.MoveTo(0, 160);
            path.LineTo(0, 30);
            for (var x = 0; x < 850; x += 85)
                path.CubicTo(x + 22, -2, x + 52, 0, x + 85, 30);
            path.LineTo(850, 160);
            path.Close();
        });
        canvas.Fill(outline, SKColors.White);
        // The grey copy lies 4 lower, so a white crest stays free above it and remains lighter
        // under a tint that multiplies.
        canvas.Fill(outline.Moved(1, 4), SKColor.Parse("#DEDEDE"));
    }

    static void Rays(SKCanvas canvas)
    {
        // Twelve rays start 30 degrees apart and are 14 wide, which leaves gaps of 16.
        var rays = Build(path =>
        {
            for (var i = 0; i < 12; i++)
            {
                path.MoveTo(256, 256);
                path.LineTo(Edge(i * 30));
                path.LineTo(Edge(i * 30 + 14));
                path.Close();
            }
        });
        canvas.DrawPath(
            rays,
            Radial(256, 256, 256, [SKColors.White.Alpha(.95f), SKColors.White.Alpha(.5f), SKColors.White.Alpha(0)], [0, .4f, 1])
        );

        // Gives the point on the circle of radius 256 about the middle; 0 degrees is at the right,
        // and angles grow clockwise because y runs down.
        static SKPoint Edge(float degrees) =>
            new(256 + 256 * MathF.Cos(degrees * MathF.PI / 180), 256 + 256 * MathF.Sin(degrees * MathF.PI / 180));
    }
}
