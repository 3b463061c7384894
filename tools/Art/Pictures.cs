using SkiaSharp;
using static Kettlehelm.Art.Brushes;

namespace Kettlehelm.Art;

/// <summary>
/// Large pictures: a place, who stands there, lights and shades. The files of content/art/pictures list them from back to front.
/// </summary>
public sealed class Pictures(string folder, DrawingScript drawings, Scenery scenery, IReadOnlyDictionary<string, HeroLook> heroes)
{
    const float Contour = 3.2f;
    const float SceneDensity = .6f;

    /// <param name="density">Pixels of one layout unit; what shows behind other things can do with few.</param>
    public Sprite Draw(string name, int width, int height, float density = 1)
    {
        var file = Path.Combine(folder, "pictures", name + ".txt");
        if (!File.Exists(file))
            throw new FormatException($"No picture is called {name}");
        return Draw(file, width, height, density, part: 0);
    }

    /// <summary>The backdrop of a told scene: what lies behind and what stands in front, each as large as the screen.</summary>
    public (Sprite Back, Sprite Front) Scene(string file) =>
        (Draw(file, 1080, 1920, SceneDensity, part: 0), Draw(file, 1080, 1920, SceneDensity, part: 1));

    /// <param name="part">Which of the parts that lines "front" separate.</param>
    Sprite Draw(string file, int width, int height, float density, int part) =>
        new((int)(width * density), (int)(height * density), canvas =>
        {
            canvas.Scale(density);
            var at = 0;
            Layer.Each(file, layer =>
            {
                if (layer.Kind == "front")
                    at++;
                else if (at == part)
                    Draw(canvas, layer, width, height);
            });
        }) { Density = density };

    void Draw(SKCanvas canvas, Layer layer, float width, float height)
    {
        var n = layer.Numbers;
        var mirrored = layer.Names.Contains("mirrored");
        switch (layer.Kind)
        {
            case "place":
                Place(canvas, layer, width, height);
                break;
            case "glow":
                canvas.Glow(n[0], n[1], n[2], layer.Colours[0], n[3], layer.Number(4));
                break;
            case "shade":
                canvas.DrawRect(0, Math.Min(n[0], n[1]), width, Math.Abs(n[1] - n[0]), Down(n[0], n[1], layer.Colours));
                break;
            case "tint":
                canvas.DrawRect(0, 0, width, height, new SKPaint { Color = layer.Colours[0], BlendMode = SKBlendMode.Multiply });
                break;
            case "fade":
                Fade(canvas, width, height, sides: n[0], foot: n[1]);
                break;
            case "thing":
                var thing = drawings.Draw(layer.Names[0], new DrawingStyle { Element = (int)layer.Number(3) });
                Stand(canvas, thing, n, mirrored, Palette.FarInk);
                break;
            // Built in: it stands on no ground and throws no shadow.
            case "piece":
                drawings.Draw(layer.Names[0], DrawingStyle.Plain).Draw(canvas, n[0], n[1], n[2], Contour, mirrored, Palette.Ink);
                break;
            case "hero":
                var look = heroes[layer.Names[0]];
                if (n.Length == 8)
                    look = look with { Arms = new ArmPose(n[3], n[4], n[5], n[6], n[7]) };
                Stand(canvas, HeroFigure.Draw(drawings, look), n, mirrored, Palette.Ink);
                break;
            default:
                throw new FormatException($"Unknown word {layer.Kind}");
        }
    }

    /// <summary>A battlefield seen from so near that its horizon lies at the given height.</summary>
    void Place(SKCanvas canvas, Layer layer, float width, float height)
    {
        var file = Path.Combine(folder, "backdrops", layer.Names[0] + ".txt");
        var horizon = layer.Numbers[0];
        var scale = layer.Numbers[1];
        // "bare" leaves out what stands there, which the picture's edge would cut.
        Predicate<string>? isWanted = layer.Names.Contains("bare") ? static kind => kind != "prop" : null;
        canvas.Save();
        canvas.Translate((width - Scenery.Width * scale) / 2, horizon - Scenery.Horizon * scale);
        canvas.Scale(scale);
        scenery.Draw(canvas, file, sky: true, isWanted);
        scenery.Draw(canvas, file, sky: false, isWanted);
        canvas.Restore();
        // Below the battlefield nothing is drawn: night closes the picture.
        var bottom = horizon + (Scenery.Height - Scenery.Horizon) * scale;
        if (bottom < height)
            canvas.DrawRect(0, bottom, width, height - bottom, Fill(Palette.Night0));
    }

    /// <summary>Lets what is there run out over these shares of the width and the height, so that it can lie on any ground.</summary>
    static void Fade(SKCanvas canvas, float width, float height, float sides, float foot)
    {
        using var across = Across(
            0,
            0,
            width,
            0,
            [SKColors.Empty, SKColors.White, SKColors.White, SKColors.Empty],
            [0, sides, 1 - sides, 1]
        );
        using var down = Down(height * (1 - foot), height, SKColors.White, SKColors.Empty);
        across.BlendMode = down.BlendMode = SKBlendMode.DstIn;
        canvas.DrawRect(0, 0, width, height, across);
        canvas.DrawRect(0, 0, width, height, down);
    }

    static void Stand(SKCanvas canvas, Drawing figure, float[] place, bool mirrored, SKColor ink)
    {
        canvas.DrawOval(place[0] + 8 * place[2], place[1], 52 * place[2], 11 * place[2], Fill(Palette.Ink.Alpha(.32f)));
        figure.Draw(canvas, place[0], place[1], place[2], Contour, mirrored, ink);
    }
}
