/*
 * Paints small icons and cards as sprites: each method hands a new Sprite its pixel size and a
 * callback that draws on the canvas. Within a callback the order of calls is the stacking order,
 * from the dark ground up to the pictogram or star, so moving a call changes what covers what.
 * Skill, Status, Emboss and Badge reckon every measure as a share of the size, while Medal and
 * Tarot scale the canvas first and then use fixed layout units. The methods keep no state and do
 * not call each other; colours come mainly from Palette.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>Small enamel signs with a pictogram: skills and states of a fighter.</summary>
static class Marks
{
    /// <summary>The sign of a skill in the colour of its element.</summary>
    public static Sprite Skill(string pictogram, int element, int size) => new(size, size, canvas =>
        {
            // The element must be 0 to 5, the indices of Palette.Elements; any other number
            // throws.
            var tones = Palette.Elements[element];
            // At size 100 the edge is 4, the side 92 and the radius 18.4; the ink beneath gets
            // 22.4, radius plus edge, so its border stays equally wide round the corners.
            var edge = size * .04f;
            var side = size - edge * 2;
            var radius = side * .2f;
            canvas.Fill(Round(0, 0, size, size, radius + edge), Palette.Ink);
            canvas.Card(
                Round(edge, edge, side, side, radius),
                Down(0, size, tones.Base.Lighter(.08f), tones.Dark),
                tones.Deep,
                side * .04f,
                tones.Light,
                side * .025f
            );
            // Inset by 8% of the side all round, since .08 + .84 + .08 = 1; change the three
            // shares together or the frame slips off centre.
            canvas.Line(
                Round(edge + side * .08f, edge + side * .08f, side * .84f, side * .84f, radius * .7f),
                tones.Light.Alpha(.75f),
                side * .022f
            );
            var sign = Icon(pictogram, size / 2f, size / 2f, side * .64f);
            canvas.Fill(sign.Moved(0, side * .03f), tones.Deep.Alpha(.8f));
            canvas.Fill(sign, Palette.White);
        });

    /// <summary>The sign of a state: green helps, red harms; an element's number or any colour may stand instead.</summary>
    public static Sprite Status(string pictogram, string tone, int size) => new(size, size, canvas =>
        {
            // The list pattern takes only a text of exactly one character: "3" gives
            // Elements[3].Base, while "12" goes on to DrawingScript.Colour. Its upper bound must
            // match the last index of Palette.Elements.
            var colour = tone switch
            {
                "good" => SKColor.Parse("#3FA44A"),
                "bad" => SKColor.Parse("#D63B3B"),
                [>= '0' and <= '5'] => Palette.Elements[tone[0] - '0'].Base,
                _ => DrawingScript.Colour(tone, DrawingStyle.Plain),
            };
            var edge = size * .09f;
            var side = size - edge * 2;
            var radius = side * .27f;
            canvas.Fill(Round(0, 0, size, size, radius + edge), Palette.Ink);
            // Only one colour is known here, not four tones, so the lighter and darker steps are
            // mixed from it.
            canvas.Card(
                Round(edge, edge, side, side, radius),
                Down(0, size, colour.Lighter(.14f), colour),
                colour.Darker(.3f),
                side * .06f,
                colour.Lighter(.5f),
                side * .04f
            );
            canvas.Fill(Icon(pictogram, size / 2f, size / 2f, side * .84f), Palette.White);
        });

    /// <summary>A cream sign with its shade, to lie on cloth.</summary>
    public static Sprite Emboss(string pictogram, int size) => new(size, size, canvas =>
        {
            // At size 100 the shade is centred on 53, 54 and the cream sign on 49, 48, so the
            // shade shows to the lower right.
            canvas.Fill(Icon(pictogram, size * .53f, size * .54f, size * .9f), Palette.Ink.Alpha(.45f));
            canvas.Fill(Icon(pictogram, size * .49f, size * .48f, size * .9f), Palette.Cream);
        });

    /// <summary>A cream disc with a dark pictogram, as heroes carry for their class and family.</summary>
    public static Sprite Badge(string pictogram, int size) => new(size, size, canvas =>
        {
            var middle = size / 2f;
            var radius = middle * .88f;
            canvas.Fill(Oval(middle, middle, middle, middle), Palette.Ink);
            // At size 100 this disc ends near 95 and the cream one above it near 90, which leaves
            // a brown rim at the foot only.
            canvas.Fill(Oval(middle, middle + radius * .06f, radius, radius * .97f), SKColor.Parse("#B9A98E"));
            canvas.DrawPath(
                Oval(middle, middle - radius * .03f, radius, radius * .95f),
                Down(0, size, Palette.Parse("#FFFBEF", "#EAD9B5"))
            );
            canvas.Line(Oval(middle, middle - radius * .03f, radius * .84f, radius * .8f), SKColor.Parse("#5FB4E8"), size * .025f);
            canvas.Fill(Icon(pictogram, middle, middle, size * .56f), SKColor.Parse("#22357A"));
        });

    /// <summary>Medal of a rank from 1 to 15: the material climbs every three ranks, the chevrons within.</summary>
    public static Sprite Medal(int rank, int size) => new(size, size, canvas =>
        {
            // Whole-number division: ranks 1 to 3 give 1, 4 to 6 give 2, and 13 to 15 give 5. The
            // cap keeps higher ranks inside Palette.Materials.
            var tier = Math.Min((rank - 1) / 3 + 1, 5);
            var tones = Palette.Materials[tier];
            // From here on everything is laid out on a field of 128 by 128, whatever the size.
            canvas.Scale(size / 128f);
            var wings = Svg(
                "M64,30 C30,10 10,22 4,44 C14,42 18,48 18,54 C26,54 30,60 30,66 C40,68 52,66 64,60 C76,66 88,68 98,66 C98,60 102,54 110,54 C110,48 114,42 124,44 C118,22 98,10 64,30Z"
            );
            var shield = Svg("M26,22 C48,12 80,12 102,22 C106,62 94,96 64,116 C34,96 22,62 26,22Z");
            // Wings begin at rank 7 and go down first, so that the shield covers their middle.
            if (tier >= 3)
            {
                canvas.Line(wings, Palette.Ink, 9);
                canvas.Card(wings, tones.Base, 5, 2);
            }
            canvas.Line(shield, Palette.Ink, 10);
            canvas.Card(
                shield,
                tier == 5 ? Across(20, 12, 108, 116, Palette.Aurora) : Down(12, 116, tones.Light, tones.Base),
                tones.Dark,
                7,
                Palette.White,
                3
            );
            // The shield is moved to the origin before it shrinks and then back, one unit higher,
            // so the smaller field stays centred and leaves a rim.
            canvas.Fill(shield.Moved(-64, -64).Scaled(.78f).Moved(64, 63), Palette.Mix(tones.Deep, Palette.Night2, .4f));
            // Rank 8 gives 7 % 3 = 1, hence two chevrons, at 88 and 71; each further one sits 17
            // units higher.
            for (var i = 0; i <= (rank - 1) % 3; i++)
                canvas.Line(Svg("M44,0 L64,-13 L84,0").Moved(0, 88 - i * 17), tones.Light, 8);
            var star = Shapes.Star(64, 38, 12, 5.6f, 5);
            canvas.Fill(star, Palette.Amber);
        });

    /// <summary>A card of fate: a sign between two lines.</summary>
    public static Sprite Tarot(string pictogram, int element, int height) => new((int)(height * .66f), height, canvas =>
        {
            var tones = Palette.Elements[element];
            // In units the card is 300 high and 198 wide (300 × .66), so 99, 150 is its centre and
            // the small stars at 46 and 254 lie equally far from it.
            canvas.Scale(height / 300f);
            canvas.Line(Round(5, 5, 188, 290, 22), Palette.Ink, 10);
            canvas.Card(Round(5, 5, 188, 290, 22), Down(0, 300, tones.Dark, tones.Deep), tones.Deep, 6, tones.Light, 3);
            canvas.Line(Round(19, 19, 160, 262, 14), SKColor.Parse("#FFE08A"), 4);
            canvas.Glow(99, 150, 92, tones.Light, .7f);
            canvas.Fill(Shapes.Star(99, 150, 74, 50, 12, 0, 4), SKColor.Parse("#FFE08A").Alpha(.25f));
            canvas.Fill(Icon(pictogram, 99, 153, 104), tones.Deep);
            canvas.Fill(Icon(pictogram, 99, 149, 104), Palette.Cream);
            foreach (var y in new[] { 46f, 254f })
                canvas.Fill(Shapes.Star(99, y, 13, 5, 4, 0), SKColor.Parse("#FFE08A"));
        });
}
