/*
 * Draws a pair of eyes with brows onto a Drawing from a mood word and the colours "hair" and
 * "eye", both of which must be present. Draw decides for each eye between Closed and Open, and
 * MoodOf supplies the measures for the open one. Everything is added as flat pieces or plain
 * lines, so none of it counts for the contour, and later pieces cover earlier ones.
 */
using SkiaSharp;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>Eyes and brows: they carry a hero's mood.</summary>
static class Eyes
{
    /// <param name="Lids">How far the upper lids slant; positive: the outer corners stand higher.</param>
    /// <param name="Open">From the middle of the eye to the lower lid.</param>
    readonly record struct Mood(float Lids, float Open, float Brows, float BrowDrop);

    static readonly SKColor white = SKColor.Parse("#FFFAF0");

    /// <summary>
    /// Unknown words get the calm default, and so does "wink" for the eye that stays open.
    /// </summary>
    static Mood MoodOf(string eyes) =>
        eyes switch
        {
            "fierce" => new(5, 10.5f, 5.5f, 2.5f),
            "sad" => new(-4, 10.5f, -4, 0),
            "sly" => new(2.5f, 7.5f, 1.2f, 0),
            "wide" => new(0, 12.5f, -2, 0),
            _ => new(0, 10.5f, 1.2f, 0),
        };

    public static void Draw(Drawing drawing, string mood, IReadOnlyDictionary<string, SKColor> colours)
    {
        var brow = Palette.Mix(colours["hair"], SKColor.Parse("#2A1830"), .45f);
        var iris = colours["eye"];
        // The second value is the sign that mirrors slants, so one set of measures serves both
        // eyes.
        foreach (var (x, outer) in new[] { (-9.5f, 1), (23.5f, -1) })
        {
            // "happy" closes both eyes, "wink" only the one at 23.5.
            if (mood == "happy" || mood == "wink" && outer < 0)
                Closed(drawing, x, brow);
            else
                Open(drawing, x, outer, MoodOf(mood), iris, brow);
        }
    }

    static void Closed(Drawing drawing, float x, SKColor brow)
    {
        drawing.Line(Arc(x - 8, 6, x - 5, -5, x + 5, -5, x + 8, 6), Palette.Ink, 4.2f);
        drawing.Line(Arc(x - 8, -11, x - 3, -15, x + 3, -15, x + 8, -11), brow, 4);
    }

    static void Open(Drawing drawing, float x, int outer, Mood mood, SKColor iris, SKColor brow)
    {
        const float y = 3;
        var slant = mood.Lids * outer;
        // Y grows downwards. For "fierce" at the left eye the slant is 5, so left is -6.5 and
        // right -0.5: the outer corner stands higher. The other eye's sign swaps the two.
        var left = y - 6.5f - slant * .6f;
        var right = y - 6.5f + slant * .6f;
        var low = y + mood.Open;
        var eye = Build(path =>
        {
            path.MoveTo(x - 9, left + 1);
            path.CubicTo(x - 5, left - 4, x + 5, right - 4, x + 9, right + 1);
            path.CubicTo(x + 9.5f, y + mood.Open * .8f, x + 5, low, x, low);
            path.CubicTo(x - 5, low, x - 9.5f, y + mood.Open * .8f, x - 9, left + 1);
            path.Close();
        });
        drawing.Flat(eye, white);
        // Iris and pupil are cut to the eye's outline, so they do not spill over the lids when a
        // mood narrows it.
        drawing.Flat(eye.Common(Oval(x + 1.4f, y + 1.5f, 6.6f, 8.4f)), iris.Darker(.28f));
        drawing.Flat(eye.Common(Oval(x + 1.4f, y + 4, 5.2f, 5.2f)), iris.Lighter(.25f));
        drawing.Flat(eye.Common(Oval(x + 1.4f, y + 1.2f, 3.3f, 4.8f)), Palette.Ink);
        drawing.Flat(Oval(x - 1, y - 2.2f, 2.5f, 2.5f), Palette.White);
        // Comes after the fills to cover their upper edge, and reaches one unit past the eye on
        // both sides.
        drawing.Line(Arc(x - 10, left + 2, x - 5, left - 4.5f, x + 5, right - 4.5f, x + 10, right + 2), Palette.Ink, 4.2f);

        var browY = y - 17.5f + mood.BrowDrop;
        // For "fierce" at the left eye this is 3.3, so the brow runs from -15.3 down to -8.7
        // towards the nose.
        var browSlant = mood.Brows * outer * .6f;
        drawing.Line(
            Build(path =>
            {
                path.MoveTo(x - 8.5f, browY - browSlant);
                path.LineTo(x + 8.5f, browY + browSlant);
            }),
            brow,
            5
        );
    }

    /// <summary>
    /// An open curve, meant for stroking. The middle points only pull at it: the closed lid, with
    /// ends at 6 and pulls at -5, peaks at -2.25.
    /// </summary>
    static SKPath Arc(float x1, float y1, float x2, float y2, float x3, float y3, float x4, float y4) =>
        Build(path =>
        {
            path.MoveTo(x1, y1);
            path.CubicTo(x2, y2, x3, y3, x4, y4);
        });
}
