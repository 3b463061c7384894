/*
 * Builds the enamel pieces of the interface as named sprites, from buttons and panels to wells,
 * cards and tabs. All yields each name with its sprite, and Recipes files them under these names
 * in one dictionary, so no name may come up twice. Small factories such as Plate, Button and Well
 * fix the size, the border and the overhang, and hand the sprite a closure that paints when it is
 * drawn. Most plates end in Draw, which takes the rectangle of the face without its lip; Card and
 * Tab paint themselves. Whatever is painted beyond a sprite's width and height has to be covered
 * by its overhang.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>Enamel road signs: the plates, buttons, signs and wells that windows are made of.</summary>
public static class Plates
{
    /// <summary>How a plate looks; a lip makes it something to press.</summary>
    public sealed record Look(SKColor Top, SKColor Bottom)
    {
        /// <summary>
        /// The colour of the thin line inside the edge, given with its opacity.
        /// </summary>
        public SKColor Inset { get; init; } = Palette.White.Alpha(.28f);
        /// <summary>
        /// Distance of the inset line from the edge of the face; Draw takes it off the radius too,
        /// so the face must be wider and higher than twice this.
        /// </summary>
        public float InsetAt { get; init; } = 7;
        /// <summary>
        /// Height of the strip below the face. Zero means none, and then LipColour isn't used.
        /// Plate cuts it to a whole number for the sprite's height, while Draw takes it as it is,
        /// so keep it whole.
        /// </summary>
        public float Lip { get; init; }
        public SKColor LipColour { get; init; }
        /// <summary>
        /// Sets drop and softness together: Draw lowers the shadow by .7 of it and softens it by .6
        /// of it. Zero paints no shadow.
        /// </summary>
        public float Shadow { get; init; } = 10;
    }

    /// <summary>
    /// Colours of a button or sign. Inset is the opacity of a white line here, whereas in Look it
    /// is a whole colour.
    /// </summary>
    public readonly record struct ButtonColours(SKColor Top, SKColor Bottom, SKColor Lip, float Inset)
    {
        /// <summary>Under the pointer. Any paler, and a violet one would look disabled.</summary>
        public ButtonColours Lighter => this with { Top = Top.Lighter(.14f), Bottom = Bottom.Lighter(.12f) };

        /// <summary>
        /// A text that SKColor can't parse throws, and since the tables below are static, the whole
        /// class then fails to initialise.
        /// </summary>
        public static ButtonColours Parse(string top, string bottom, string lip, float inset) =>
            new(SKColor.Parse(top), SKColor.Parse(bottom), SKColor.Parse(lip), inset);
    }

    /// <summary>
    /// The keys become part of the sprite names, and All compares them with "disabled" to choose
    /// the flat button. A new entry gives six more sprites.
    /// </summary>
    public static readonly Dictionary<string, ButtonColours> Buttons = new()
    {
        ["primary"] = ButtonColours.Parse("#FFD35C", "#FFAE26", "#B2600F", .55f),
        ["neutral"] = ButtonColours.Parse("#6F63A4", "#4E4480", "#2B2350", .28f),
        ["confirm"] = ButtonColours.Parse("#86DB5F", "#45B045", "#1E6B3A", .28f),
        ["danger"] = ButtonColours.Parse("#FF8468", "#E8432F", "#8E1F30", .28f),
        ["disabled"] = ButtonColours.Parse("#A59DBC", "#7F7799", "#4E4768", .28f),
    };

    /// <summary>
    /// Each entry gives a flat plate, a sign with two bolts and a board with four. Their inset
    /// opacities differ from those of the buttons.
    /// </summary>
    static readonly Dictionary<string, ButtonColours> signs = new()
    {
        ["night"] = ButtonColours.Parse("#6F63A4", "#4E4480", "#2B2350", .35f),
        ["red"] = ButtonColours.Parse("#F0604A", "#C4303A", "#7C1C2C", .35f),
        ["amber"] = ButtonColours.Parse("#FFD35C", "#FFAE26", "#A8560F", .45f),
        ["green"] = ButtonColours.Parse("#6FCF56", "#35983F", "#1B5E34", .35f),
        ["grey"] = ButtonColours.Parse("#8D87A6", "#69628A", "#3A3558", .3f),
        // Takes any colour.
        ["white"] = ButtonColours.Parse("#FFFFFF", "#D6D2E2", "#77728C", .3f),
    };

    static readonly (string Side, string Top, string Bottom)[] warSides =
    [
        ("own", "#2C74AC", "#1C4F80"),
        ("self", "#C97A14", "#9A5410"),
        ("enemy", "#962C48", "#6A1C3A"),
        ("lacking", "#6B6488", "#4E4768"),
    ];

    /// <summary>
    /// Runs lazily and builds new sprites at every enumeration, so keep the result instead of
    /// asking again.
    /// </summary>
    public static IEnumerable<(string Name, Sprite Sprite)> All()
    {
        foreach (var (kind, colours) in Buttons)
        {
            // Large buttons are 112 high with radius 26, small ones 76 with radius 18; the width
            // is 80 for both. The flat form applies to the resting sprite of "disabled".
            yield return ($"button-{kind}", Button(colours, 112, 26, pressed: false, kind == "disabled"));
            yield return ($"button-{kind}-pressed", Button(colours, 112, 26, pressed: true));
            yield return ($"button-{kind}-hover", Button(colours.Lighter, 112, 26, pressed: false));
            yield return ($"button-small-{kind}", Button(colours, 76, 18, pressed: false, kind == "disabled"));
            yield return ($"button-small-{kind}-pressed", Button(colours, 76, 18, pressed: true));
            yield return ($"button-small-{kind}-hover", Button(colours.Lighter, 76, 18, pressed: false));
        }
        // The ring runs outside the button: its path starts at -7, and half of the stroke of 5
        // adds 2.5, so it reaches 9.5 beyond the edge. Hence the overhang of 10. Its 96 by 112
        // goes with the height of the large button.
        yield return (
            "button-focus",
            Stretch(96, 112, 34, canvas => canvas.DrawPath(Round(-7, -7, 110, 126, 33), Stroke(Palette.White, 5)), Sides.All(10))
        );

        yield return ("panel", Panel(32));
        yield return ("panel-small", Panel(22));
        // The look of Panel on a larger plate. A bolt's centre lies 21 from the edge and its dark
        // ground reaches 8.5 further down, so the border of 44 holds it whole.
        yield return (
            "panel-bolts",
            Plate(
                140,
                140,
                32,
                new Look(Palette.Night3.Darker(.12f), Palette.Night2)
                {
                    Inset = Palette.Cream.Alpha(.13f),
                    InsetAt = 10,
                    Shadow = 18,
                },
                44,
                CornerBolts
            )
        );
        yield return (
            "paper",
            Plate(
                96,
                96,
                26,
                new Look(SKColor.Parse("#FFFBEF"), SKColor.Parse("#F1E2C4")) { Inset = SKColor.Parse("#BFD0DC"), InsetAt = 8 },
                32
            )
        );

        yield return ("plate", Plate(88, 88, 22, new Look(Palette.Night3, Palette.Night2) { Inset = Palette.Cream.Alpha(.16f) }, 28));
        foreach (var (kind, colours) in signs)
        {
            // The look of the sign; plate and board below change a few of its values and keep the
            // colours.
            var look = new Look(colours.Top, colours.Bottom)
            {
                Inset = Palette.White.Alpha(colours.Inset),
                Lip = 7,
                LipColour = colours.Lip,
                Shadow = 8,
            };
            // Without a lip the sprite is as high as its face, and the lip colour carried along
            // has no effect.
            yield return ($"plate-{kind}", Plate(88, 88, 22, look with { Lip = 0 }, 28));
            // The face is 67 high and the lip adds 7, so the sprite is 74 high. The bolts sit on
            // the middle of the face, at 33.5, because the size handed over leaves out the lip.
            yield return ($"sign-{kind}", Plate(108, 67, 20, look, 38, (canvas, size) =>
                {
                    Bolt(canvas, 21, size.Height / 2, 5);
                    Bolt(canvas, size.Width - 21, size.Height / 2, 5);
                }));
            yield return ($"board-{kind}", Plate(132, 132, 28, look with { Lip = 14, InsetAt = 9, Shadow = 14 }, 40, CornerBolts));
        }
        foreach (var (side, top, bottom) in warSides)
        {
            var look = new Look(SKColor.Parse(top), SKColor.Parse(bottom))
            {
                Inset = Palette.White.Alpha(.22f),
                InsetAt = 6,
                Shadow = 6,
            };
            yield return ($"plate-war-{side}", Plate(80, 80, 18, look, 26));
        }
        // Starts at 1: element 0, which drawings use when none is named, gets no board or card
        // here.
        for (var element = 1; element <= 5; element++)
        {
            var tones = Palette.Elements[element];
            yield return (
                $"board-element-{element}",
                Plate(
                    132,
                    132,
                    28,
                    new Look(tones.Base, tones.Dark)
                    {
                        Inset = tones.Light.Alpha(.7f),
                        InsetAt = 9,
                        Lip = 14,
                        LipColour = tones.Deep,
                        Shadow = 14,
                    },
                    40,
                    CornerBolts
                )
            );
            yield return ($"card-element-{element}", Card(tones));
        }
        yield return ("card-neutral", Card(new Tones(SKColor.Parse("#A79CD8"), SKColor.Parse("#7A6FB0"), Palette.Night4, Palette.Night2)));

        yield return ("well", Well(64, 64, 18, Palette.Night1, 22));
        yield return ("well-dark", Well(64, 64, 18, Palette.Night0, 22));
        yield return ("well-light", Well(64, 64, 22, SKColor.Parse("#2F2752"), 26));
        // The radius is half the height, 27 of 54, so the ends are half circles. The border takes
        // up the full height, and 6 of the width of 60 remain between the sides.
        yield return ("pill", Well(60, 54, 27, Palette.Night0.Alpha(.78f), 27, line: true));
        yield return ("pill-small", Well(44, 40, 20, Palette.Night0.Alpha(.82f), 20, line: true));
        yield return (
            "toast",
            Plate(96, 76, 38, new Look(Palette.Night2, Palette.Night1) { Inset = Palette.Cream.Alpha(.13f), InsetAt = 8 }, 38)
        );
        yield return (
            "toast-amber",
            Plate(96, 76, 38, new Look(Palette.Night2, Palette.Night1) { Inset = Palette.Amber, InsetAt = 7 }, 38)
        );

        yield return (
            "row",
            Plate(
                80,
                84,
                20,
                new Look(SKColor.Parse("#52478A"), SKColor.Parse("#41376F")) { Inset = Palette.Cream.Alpha(.14f), Shadow = 6 },
                26
            )
        );
        yield return (
            "row-ready",
            Plate(
                80,
                84,
                20,
                new Look(SKColor.Parse("#6F63A4"), SKColor.Parse("#544A88")) { Inset = Palette.Cream.Alpha(.2f), Shadow = 6 },
                26
            )
        );
        yield return (
            "row-done",
            Plate(
                80,
                84,
                20,
                new Look(SKColor.Parse("#372E5E"), SKColor.Parse("#2F2752")) { Inset = Palette.Cream.Alpha(.07f), Shadow = 4 },
                26
            )
        );
        // The stroke stays inside: the path runs from 4 to 76, and half of 5 brings it to 1.5 and
        // 78.5 of 80, so no overhang is needed.
        yield return ("outline", Stretch(80, 80, 32, canvas => canvas.DrawPath(Round(4, 4, 72, 72, 26), Stroke(Palette.White, 5))));
        // Has the size and the border of the rows above, so that it lies over them exactly.
        yield return ("row-mark", Stretch(80, 84, 26, canvas => canvas.DrawPath(Round(5, 5, 70, 74, 16), Stroke(Palette.Amber, 4))));

        yield return ("tab", Tab(chosen: false));
        yield return ("tab-chosen", Tab(chosen: true));
    }

    /// <summary>A plate with ink contour, inset line, light rim and shadow.</summary>
    public static void Draw(SKCanvas canvas, SKRect place, float radius, Look look)
    {
        // Paints from back to front, so the order of the steps matters: shadow, contour, lip,
        // face, inset line.
        var x = place.Left;
        var y = place.Top;
        var width = place.Width;
        var height = place.Height;
        // The shadow starts from the foot of the lip, not of the face. With a lip of 14 and a
        // shadow of 14 it lies 23.8 lower than the face, and it is 2 narrower at both sides.
        if (look.Shadow > 0)
            canvas.DrawPath(
                Round(x + 2, y + look.Lip + look.Shadow * .7f, width - 4, height, radius),
                Fill(Palette.Shadow.Alpha(.42f)).Soft(look.Shadow * .6f)
            );
        // One contour goes round face and lip together. The fills that follow cover its inner
        // half, so drawing it later would eat into the plate.
        canvas.Line(Round(x, y, width, height + look.Lip, radius), Palette.Ink, 8);
        // The lip is the face's own shape moved down; the face then covers all of it but the strip
        // at the foot.
        if (look.Lip > 0)
            canvas.Fill(Round(x, y + look.Lip, width, height, radius), look.LipColour);
        canvas.Card(
            Round(x, y, width, height, radius),
            Down(y, y + height, look.Top, look.Bottom),
            look.Bottom.Darker(.22f),
            0,
            look.Top.Lighter(.55f),
            look.Lip > 0 ? 2.6f : 2
        );
        // Taking the distance off the radius keeps the line parallel to the edge round the
        // corners: radius 22 at 7 gives 15. It doesn't fall below 3, so that small radii still
        // give a rounded line.
        var inset = look.InsetAt;
        canvas.Line(Round(x + inset, y + inset, width - inset * 2, height - inset * 2, Math.Max(3, radius - inset)), look.Inset, 2.5f);
    }

    /// <summary>
    /// A round head on a larger dark disc that lies 1.5 lower. The lowest point is therefore radius
    /// + 3 below the centre, which matters when placing one near an edge.
    /// </summary>
    public static void Bolt(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Fill(Oval(x, y + 1.5f, radius + 1.5f, radius + 1.5f), Palette.Ink.Alpha(.6f));
        canvas.Card(Oval(x, y, radius, radius), SKColor.Parse("#C9C4D6"), 2, 1.2f);
        // The slot rises to the right, as y points down: at radius 5 it runs from 2.5 left and 1.5
        // below to 2.5 right and 1.5 above.
        canvas.DrawLine(x - radius * .5f, y + radius * .3f, x + radius * .5f, y - radius * .3f, Stroke(Palette.Ink.Alpha(.6f), 1.6f));
    }

    /// <summary>A sunken field.</summary>
    public static void DrawWell(SKCanvas canvas, SKRect place, float radius, SKColor colour)
    {
        var field = Round(place.Left, place.Top, place.Width, place.Height, radius);
        canvas.Fill(field, colour);
        // The clip keeps the shade inside the field. It has to be lifted before the edge line, or
        // the outer half of that line would be lost.
        canvas.Save();
        canvas.ClipPath(field, SKClipOperation.Intersect, true);
        // With the inverse fill, everything outside the moved shape is painted. Inside the clip
        // that leaves a strip 3 wide at the left and 5 high at the top, which reads as the shadow
        // of the rim.
        var rest = field.Moved(3, 5);
        rest.FillType = SKPathFillType.InverseWinding;
        canvas.Fill(rest, Palette.Night0.Alpha(.75f));
        canvas.Restore();
        canvas.Line(field, Palette.Cream.Alpha(.07f), 2);
    }

    /// <summary>
    /// A sprite with the same border at all sides. The overhang is zero unless given, so a drawing
    /// that leaves the rectangle must name it.
    /// </summary>
    public static Sprite Stretch(int width, int height, int border, Action<SKCanvas> draw, Sides overhang = default) =>
        new(width, height, draw) { Border = Sides.All(border), Overhang = overhang };

    /// <summary>A plate that fills its rectangle down to the lip.</summary>
    static Sprite Plate(int width, int height, float radius, Look look, int border, Action<SKCanvas, SKSize>? extra = null)
    {
        // The lip is added to the height of the sprite and to its lower border, so that it stays
        // whole within that border.
        var lip = (int)look.Lip;
        return new Sprite(width, height + lip, canvas =>
        {
            // The height goes in without the lip, since Draw adds the lip below by itself.
            Draw(canvas, SKRect.Create(width, height), radius, look);
            // Comes last, so bolts lie over the inset line; it is told the size of the face alone.
            extra?.Invoke(canvas, new SKSize(width, height));
        }) { Border = new Sides(border, border, border, border + lip), Overhang = ShadowOf(look.Shadow) };
    }

    /// <summary>
    /// The border goes 8 beyond the rounding: 40 for radius 32 and 30 for radius 22.
    /// </summary>
    static Sprite Panel(int radius) =>
        Plate(
            120,
            120,
            radius,
            new Look(Palette.Night3.Darker(.12f), Palette.Night2)
            {
                Inset = Palette.Cream.Alpha(.13f),
                InsetAt = 10,
                Shadow = 18,
            },
            radius + 8
        );

    /// <summary>
    /// Pressed is asked before flat and wins over it.
    /// </summary>
    static Sprite Button(ButtonColours colours, int height, float radius, bool pressed, bool flat = false)
    {
        // The rectangle holds plate and lip; pressed or disabled, the plate sinks into it.
        float lip =
            pressed ? 3
            : flat ? 6
            : 10;
        // Lowering the plate by what the lip loses keeps the foot in place. At height 112 the face
        // is 102: at rest 0 + 102 + 10, flat 4 + 102 + 6, pressed 7 + 102 + 3.
        var sunk = 10 - lip;
        var look = new Look(
            pressed ? Palette.Mix(colours.Top, colours.Bottom, .85f) : colours.Top,
            pressed ? colours.Bottom.Darker(.12f) : colours.Bottom
        )
        {
            Inset = Palette.White.Alpha(colours.Inset),
            Lip = lip,
            LipColour = colours.Lip,
            Shadow = pressed ? 4 : 8,
        };
        // 33 for the large button and 25 for the small one, which leaves 14 and 30 of the width of
        // 80 between the borders.
        var border = (int)radius + 7;
        return new Sprite(80, height, canvas => Draw(canvas, SKRect.Create(0, sunk, 80, height - 10), radius, look))
        {
            // Border and overhang allow for the full lip and for the shadow at rest in every
            // state, although the pressed one has less of both. So the states can replace one
            // another without a shift.
            Border = new Sides(border, border, border, border + 10),
            Overhang = ShadowOf(8),
        };
    }

    /// <summary>
    /// The overhang of 2 is the outer half of the ink line of 4; without that line the thin light
    /// edge needs less.
    /// </summary>
    static Sprite Well(int width, int height, float radius, SKColor colour, int border, bool line = false) => new(width, height, canvas =>
        {
            DrawWell(canvas, SKRect.Create(width, height), radius, colour);
            if (line)
                canvas.Line(Round(0, 0, width, height, radius), Palette.Ink, 4);
        }) { Border = new Sides(border, border, border, border), Overhang = Sides.All(2) };

    /// <summary>The ground on which a hero or an offer stands: a thick frame in its colour, darker towards the foot.</summary>
    static Sprite Card(Tones tones) => new(120, 160, canvas =>
        {
            // Doesn't go through Draw, but keeps its order: shadow, contour, then the body over
            // the inner half of the contour.
            canvas.DrawPath(Round(2, 8, 116, 160, 22), Fill(Palette.Shadow.Alpha(.42f)).Soft(6));
            canvas.Line(Round(0, 0, 120, 160, 22), Palette.Ink, 8);
            canvas.Card(
                Round(0, 0, 120, 160, 22),
                Down(0, 160, tones.Light, tones.Base, tones.Base),
                tones.Dark,
                3,
                tones.Light.Lighter(.4f),
                2
            );
            // The field lies 8 inside the body and so leaves a frame 8 wide. Its gradient spans
            // exactly its own height, from 8 to 152.
            canvas.DrawPath(Round(8, 8, 104, 144, 15), Down(8, 152, Palette.Mix(tones.Dark, tones.Base, .25f), tones.Dark, tones.Deep));
        }) { Border = new Sides(28, 28, 28, 28), Overhang = ShadowOf(12) };

    /// <summary>
    /// Both states have the same size and border, so choosing a tab moves only the painted top
    /// edge, by 6, and nothing beside it.
    /// </summary>
    static Sprite Tab(bool chosen) => new(80, 62, canvas =>
        {
            // The chosen tab stands 6 higher and grows out of the page below it.
            float top = chosen ? 0 : 6;
            var outline = Build(path =>
            {
                path.MoveTo(0, 62);
                path.LineTo(0, top + 18);
                path.QuadTo(0, top, 18, top);
                path.LineTo(62, top);
                path.QuadTo(80, top, 80, top + 18);
                path.LineTo(80, 62);
                path.Close();
            });
            // The clip ends at 62, the foot, so the contour has no line there and the tab stays
            // open to what lies below. The 8 spare at the other sides leave room for the contour,
            // which is also why the lower overhang is 0.
            canvas.Save();
            canvas.ClipRect(new SKRect(-8, -8, 88, 62));
            canvas.Line(outline, Palette.Ink, 8);
            canvas.Card(
                outline,
                chosen
                    ? Down(0, 62, SKColor.Parse("#FFFBEF"), SKColor.Parse("#F7EAD0"))
                    : Down(0, 62, Palette.Night4, Palette.Night4.Darker(.2f)),
                Palette.Ink,
                0,
                chosen ? Palette.White : Palette.Cream.Alpha(.35f),
                2.4f
            );
            canvas.Restore();
        }) { Border = new Sides(22, 26, 22, 4), Overhang = new Sides(4, 4, 4, 0) };

    static void CornerBolts(SKCanvas canvas, SKSize size)
    {
        // Four bolts, 21 in from the edges of the face: at 21 and 111 on a board of 132.
        foreach (var x in new[] { 21, size.Width - 21 })
        foreach (var y in new[] { 21, size.Height - 21 })
            Bolt(canvas, x, y, 5.5f);
    }

    /// <summary>Room for the contour at all sides and for a shadow that falls down.</summary>
    static Sides ShadowOf(float shadow)
    {
        // 1.2 is twice the softness of .6 that Draw uses, and 1.9 adds the drop of .7; change them
        // together. The last 4 are for the contour. A shadow of 8 gives 10 at the sides, 5 above
        // and 20 below.
        var soft = (int)MathF.Ceiling(shadow * 1.2f);
        return new Sides(Math.Max(5, soft), 5, Math.Max(5, soft), (int)MathF.Ceiling(shadow * 1.9f) + 4);
    }
}
