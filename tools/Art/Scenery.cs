/*
 * Paints battlefields from files of layers. Sky, Ground, Wing and View return sprites whose
 * closures call Draw, which goes through the layers of the file and paints one half of them: those
 * behind the horizon or those before it. DrawFar and DrawNear tell by their result whether they
 * know a kind, and IsFar and IsNear list the kinds of the other half, so that these are passed
 * over and a misspelt one is a fault. A new kind therefore needs both a case and an entry in the
 * matching list.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>
/// Battlefields. All are built alike: a sky with a low light and hazy skylines, ground with a way that runs to the board,
/// things at both sides. The files of content/art/backdrops list the layers from back to front.
/// </summary>
public sealed class Scenery(DrawingScript drawings)
{
    /// <summary>
    /// Layers are placed in units of this field, 1080 by 884, with y pointing down. Wing and View
    /// move or scale the canvas and leave the layers' numbers alone.
    /// </summary>
    public const int Width = 1080;
    public const int Height = 884;

    /// <summary>The width of what the widest window sees at either side.</summary>
    public const int Wings = 210;

    /// <summary>Where the ground begins.</summary>
    public const int Horizon = 372;

    /// <summary>The sky of a place, as wide as the battle.</summary>
    public Sprite Sky(string file) => new(Width, Horizon + 80, canvas =>
        {
            // The sprite is 452 high, 80 more than the horizon, so the sky goes on behind the edge
            // of the ground. The shade comes last and darkens all layers alike.
            Draw(canvas, file, sky: true);
            Shade(canvas, sky: true, Width);
        });

    /// <summary>Everything before the sky; what stands on the horizon reaches into it.</summary>
    public Sprite Ground(string file) => new(Width, Height, canvas =>
        {
            Draw(canvas, file, sky: false);
            Shade(canvas, sky: false, Width);
        });

    /// <summary>
    /// What a window wider than the battle sees beside it: the mirrored land without the things that stand on it. Those that stand at
    /// the edge reach in.
    /// </summary>
    public Sprite Wing(string file, bool sky, bool isLeft) => new(Wings, sky ? Horizon + 80 : Height, canvas =>
        {
            // Two passes: first the mirrored land, then the single things unmirrored. The singles
            // thus lie over the land here, whatever their order in the file.
            canvas.Save();
            // Together with the scale of -1 this mirrors at the edge of the battle. At the left x
            // lands on 210 - x, so the battle's edge 0 meets the wing's right side; at the right
            // it lands on 1080 - x, so 1080 meets the wing's left side.
            canvas.Translate(isLeft ? Wings : Width, 0);
            canvas.Scale(-1, 1);
            Draw(canvas, file, sky, static kind => !IsSingle(kind));
            canvas.Restore();
            canvas.Save();
            // Now only a shift: the left wing sees x from -210 to 0, the right one from 1080 to
            // 1290. A prop at -50 stands at 160 in the left wing.
            canvas.Translate(isLeft ? Wings : -Width, 0);
            Draw(canvas, file, sky, IsSingle);
            canvas.Restore();
            // After the restore, so that the shade is laid in the wing's own measures and
            // continues that of the middle.
            Shade(canvas, sky, Wings);
        });

    /// <summary>A small view of the whole place.</summary>
    public Sprite View(string file, int width, int height) => new(width, height, canvas =>
        {
            // The larger scale fills the view and lets the rest run over. A view of 520 by 300
            // takes .48 from the width and shows 1080 by 623 units; the horizon is to lie at .52
            // of that height, so the picture moves up by 372 - 324 = 48.
            var scale = Math.Max(width / (float)Width, height / (float)Height);
            // Clipped before the scale is set, so the corner radius counts in units of the view.
            canvas.ClipPath(Round(0, 0, width, height, 18), SKClipOperation.Intersect, true);
            canvas.Scale(scale);
            // The horizon lies in the middle, the way too.
            canvas.Translate((width / scale - Width) / 2, -Math.Clamp(Horizon - height / scale * .52f, 0, Height - height / scale));
            Draw(canvas, file, sky: true);
            Draw(canvas, file, sky: false);
        });

    /// <summary>Draws the sky or all that lies before it.</summary>
    /// <param name="isWanted">Whether a kind of layer is drawn; all of them without it.</param>
    public void Draw(SKCanvas canvas, string file, bool sky, Predicate<string>? isWanted = null)
    {
        // The file is gone through at every call, and the order of its layers is the order of
        // painting.
        Layer.Each(file, layer =>
        {
            // Without a predicate the result is null, not false, and the layer is drawn.
            if (isWanted?.Invoke(layer.Kind) == false)
                return;
            // "far" moves and scales the canvas; saving around each layer keeps that from the
            // next.
            canvas.Save();
            // The first call does the painting. If it doesn't know the kind, the list of the other
            // half decides: "hills" in the sky pass is passed over, a word in neither list throws.
            if (sky ? !DrawFar(canvas, layer) && !IsNear(layer.Kind) : !DrawNear(canvas, layer) && !IsFar(layer.Kind))
                throw new FormatException($"Unknown word {layer.Kind}");
            canvas.Restore();
        });
    }

    /// <summary>The buttons above and the board below stand on a darker edge.</summary>
    static void Shade(SKCanvas canvas, bool sky, int width)
    {
        // The sky darkens towards its top, fading out at 190; the ground darkens over its last
        // 150, from 734 down to 884.
        if (sky)
            canvas.DrawRect(0, 0, width, 190, Down(0, 190, Palette.Night0.Alpha(.72f), Palette.Night0.Alpha(0)));
        else
            canvas.DrawRect(0, Height - 150, width, 150, Down(Height - 150, Height, Palette.Night0.Alpha(0), Palette.Night0.Alpha(.55f)));
    }

    /// <summary>There is one of it, so it mustn't be seen twice.</summary>
    static bool IsSingle(string kind) => kind is "sun" or "rays" or "peak" or "rainbow" or "far" or "prop" or "glow";

    /// <summary>
    /// Must name the same kinds as the cases of DrawFar. One left out here would be painted with
    /// the sky and then throw in the pass for the ground.
    /// </summary>
    static bool IsFar(string kind) =>
        kind
            is "sky"
                or "sun"
                or "rays"
                or "stars"
                or "clouds"
                or "city"
                or "blocks"
                or "ridge"
                or "peak"
                or "far"
                or "trunks"
                or "canopy"
                or "rainbow";

    /// <summary>
    /// The counterpart for DrawNear, needed by the pass for the sky.
    /// </summary>
    static bool IsNear(string kind) =>
        kind
            is "hills"
                or "ground"
                or "water"
                or "way"
                or "edges"
                or "dashes"
                or "planks"
                or "slabs"
                or "rails"
                or "puddles"
                or "tufts"
                or "prop"
                or "glow"
                or "shafts"
                or "fall"
                or "crack";

    /// <summary>
    /// What a number means depends on its place and on the kind. Those read through layer.Number
    /// with a second value may be left out of the file.
    /// </summary>
    bool DrawFar(SKCanvas canvas, Layer layer)
    {
        var n = layer.Numbers;
        var c = layer.Colours;
        switch (layer.Kind)
        {
            case "sky":
                // Five stops, so the layer needs five colours; the last is reached at the horizon.
                canvas.DrawRect(0, -Height, Width, Height + Horizon + 80, Across(0, 0, 0, Horizon, c, [0, .34f, .64f, .86f, 1]));
                return true;
            case "sun":
                // The glow goes first, so that the disc stands clear on top of it.
                canvas.Glow(n[0], n[1], 420, c[1], layer.Number(3, .75f));
                canvas.Fill(Oval(n[0], n[1], n[2], n[2]), c[0]);
                return true;
            case "rays":
                Skyline.Rays(canvas, n[0], n[1], n[2], (int)n[3], c[0]);
                return true;
            case "stars":
                Dots(canvas, (int)n[0], 7, 90, 290, 1.2f, 3.2f, c[0]);
                return true;
            case "clouds":
                Skyline.Clouds(canvas, c[0], layer.Number(0, 1));
                return true;
            case "city":
                Skyline.City(canvas, Horizon + n[0], c[0], (int)n[1], n[2], n[3], n[4]);
                return true;
            case "blocks":
                Skyline.Blocks(canvas, c[0], c[1], (int)n[0]);
                return true;
            case "ridge":
                Skyline.Ridge(canvas, Horizon + n[0], n[1], (int)n[2], n[3], c);
                return true;
            case "peak":
                Skyline.Peak(canvas, n[0], n[1], n[2], c[0], c[1]);
                return true;
            case "trunks":
                Skyline.Trunks(canvas, (int)n[0], n[1], n[2], c[0]);
                return true;
            case "canopy":
                Skyline.Canopy(canvas, c);
                return true;
            case "rainbow":
                // Bands from the outside in, their radii 15 apart. The stroke of 15.5 makes
                // neighbours overlap by half a unit, so that no gap shows between them.
                for (var i = 0; i < c.Length; i++)
                    canvas.DrawOval(n[0], n[1], n[2] - i * 15, n[2] - i * 15, Stroke(c[i], 15.5f));
                return true;
            case "far":
                // A thing far away: only its outline, in the colour of the haze.
                var thing = drawings.Draw(layer.Names[0]);
                // The height counts from the horizon: 0 stands on it, a negative number above it.
                canvas.Translate(n[0], Horizon + n[1]);
                // The optional fourth number multiplies the width alone, so -1 mirrors the thing.
                canvas.Scale(layer.Number(3, 1) * n[2], n[2]);
                // The thing is first painted whole into a layer of its own, and the filter then
                // lays the haze over it where it is opaque. Filtering part by part would let
                // overlaps show through a half transparent haze.
                using (var haze = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(c[0], SKBlendMode.SrcATop) })
                {
                    canvas.SaveLayer(haze);
                    thing.DrawColours(canvas);
                    // Closes the haze layer only; Draw undoes the shift and the scale.
                    canvas.Restore();
                }
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Works like DrawFar for what lies before the sky, with the same rules for numbers and result.
    /// </summary>
    bool DrawNear(SKCanvas canvas, Layer layer)
    {
        var n = layer.Numbers;
        var c = layer.Colours;
        switch (layer.Kind)
        {
            case "hills":
                canvas.DrawPath(Land.Hills(n[0]), Down(Horizon - 40, Horizon + 90, c));
                return true;
            case "ground":
                // Four stops from the horizon to the foot, so four colours are needed.
                canvas.DrawPath(Land.Ground(layer.Number(0)), Across(0, Horizon, 0, Height, c, [0, .2f, .6f, 1]));
                return true;
            case "water":
                // Without a number the water is given 386, 14 below the horizon.
                Land.Water(canvas, c, layer.Number(0, Horizon + 14));
                return true;
            case "way":
                canvas.DrawPath(Land.Way(layer.Number(0)), Down(Horizon, Height, c));
                return true;
            case "edges":
                Land.Edges(canvas, c[0], layer.Number(0));
                return true;
            case "dashes":
                Land.Dashes(canvas, c[0]);
                return true;
            case "planks":
                Land.Planks(canvas, c, layer.Number(0));
                return true;
            case "slabs":
                Land.Slabs(canvas, c[0], layer.Number(0));
                return true;
            case "rails":
                Land.Rails(canvas, c);
                return true;
            case "puddles":
                Land.Puddles(canvas, c, (int)n[0]);
                return true;
            case "tufts":
                Land.Tufts(canvas, (int)n[0], (int)n[1], n[2], c);
                return true;
            case "crack":
                Land.Cracks(canvas, (int)n[0], c);
                return true;
            case "glow":
                canvas.Glow(n[0], n[1], n[2], c[0], n[3], layer.Number(4));
                return true;
            case "shafts":
                Land.Shafts(canvas, c[0]);
                return true;
            case "fall":
                Dots(canvas, (int)n[0], 5, 0, Height, n[1], n[2], c[0]);
                return true;
            case "prop":
                // The fifth number is the element, cut to a whole one.
                var thing = drawings.Draw(layer.Names[0], new DrawingStyle { Element = (int)layer.Number(4) });
                // The shadow goes under the thing and grows with it: at scale 1 it is 92 wide and
                // 20 high, its middle 6 to the right of the foot.
                canvas.DrawOval(n[0] + 6 * n[2], n[1], 46 * n[2], 10 * n[2], Fill(Palette.Ink.Alpha(.26f)));
                // Only the sign of the fourth number counts here: below 0 mirrors the prop, and
                // its size comes from the third alone.
                thing.Draw(canvas, n[0], n[1], n[2], 3.4f, layer.Number(3, 1) < 0, Palette.FarInk);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Scatters dots over the full width between top and bottom. The seed is fixed, so stars lie in
    /// the same places in the battle, its wings and its small view.
    /// </summary>
    static void Dots(SKCanvas canvas, int count, int seed, float top, float bottom, float smallest, float largest, SKColor colour)
    {
        var random = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            // A radius, not a width. The random numbers are drawn in the order size, x, y,
            // opacity; another order would move every dot.
            var size = smallest + random.NextSingle() * (largest - smallest);
            canvas.DrawOval(
                random.NextSingle() * Width,
                top + random.NextSingle() * (bottom - top),
                size,
                size,
                Fill(colour.Alpha(colour.Alpha / 255f * (.5f + random.NextSingle() * .5f)))
            );
        }
    }
}
