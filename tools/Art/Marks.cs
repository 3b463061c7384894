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
        var tones = Palette.Elements[element];
        float edge = size * .04f, side = size - edge * 2, radius = side * .2f;
        canvas.Fill(Round(0, 0, size, size, radius + edge), Palette.Ink);
        canvas.Card(Round(edge, edge, side, side, radius), Down(0, size, tones.Base.Lighter(.08f), tones.Dark), tones.Deep, side * .04f, tones.Light, side * .025f);
        canvas.Line(Round(edge + side * .08f, edge + side * .08f, side * .84f, side * .84f, radius * .7f), tones.Light.Alpha(.75f), side * .022f);
        var sign = Icon(pictogram, size / 2f, size / 2f, side * .64f);
        canvas.Fill(sign.Moved(0, side * .03f), tones.Deep.Alpha(.8f));
        canvas.Fill(sign, Palette.White);
    });

    /// <summary>The sign of a state: green helps, red harms; an element's number or any colour may stand instead.</summary>
    public static Sprite Status(string pictogram, string tone, int size) => new(size, size, canvas =>
    {
        var colour = tone switch
        {
            "good" => SKColor.Parse("#3FA44A"),
            "bad" => SKColor.Parse("#D63B3B"),
            [>= '0' and <= '5'] => Palette.Elements[tone[0] - '0'].Base,
            _ => DrawingScript.Colour(tone, DrawingStyle.Plain),
        };
        float edge = size * .09f, side = size - edge * 2, radius = side * .27f;
        canvas.Fill(Round(0, 0, size, size, radius + edge), Palette.Ink);
        canvas.Card(Round(edge, edge, side, side, radius), Down(0, size, colour.Lighter(.14f), colour), colour.Darker(.3f), side * .06f, colour.Lighter(.5f), side * .04f);
        canvas.Fill(Icon(pictogram, size / 2f, size / 2f, side * .84f), Palette.White);
    });
}
