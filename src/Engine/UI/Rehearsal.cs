using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>
/// On each machine the graphics driver compiles a program for every way to draw when it first meets it, which would hold up a battle.
/// This draws in all those ways, a few a frame and beneath the start's picture.
/// </summary>
sealed class Rehearsal(Painter painter)
{
    const int Edge = 8;

    static readonly SKRect place = SKRect.Create(Edge, Edge, Edge, Edge);

    /// <summary>Its edges lie on the screen's own pixels, and need no smoothing.</summary>
    static readonly SKMatrix halved = SKMatrix.CreateScale(0.5f, 0.5f);
    static readonly SKMatrix turned = SKMatrix.CreateRotationDegrees(20, place.MidX, place.MidY);

    /// <summary>As thin as what has just begun to pop up.</summary>
    static readonly SKMatrix flat = SKMatrix.Concat(SKMatrix.CreateScale(1, 0.05f), turned);

    static readonly Color[] colors = [Color.White, Color.White.WithAlpha(0.5f), new(1, 0.5f, 0.5f), new(1, 0.5f, 0.5f, 0.5f)];
    static readonly Material?[] materials = [null, new(Shader.Named("UI/White")), new(Shader.Named("Particles/Additive"))];

    static readonly SKLattice slices = new()
    {
        XDivs = [Edge + 2, Edge + 6],
        YDivs = [Edge + 2, Edge + 6],
        Bounds = SKRectI.Create(Edge, Edge, Edge, Edge),
    };

    /// <summary>Draws on whenever it is asked for the next.</summary>
    public IEnumerator Acts()
    {
        using var picture = ClearPicture();
        // The driver treats the first few otherwise than all that follow, so those come twice.
        foreach (var draw in Pictures(picture).Concat(Letters()).Concat(Pictures(picture).Take(3)))
        {
            Show(halved, draw);
            Show(turned, draw);
            Show(flat, draw);
            yield return null;
        }
        foreach (var draw in Shapes())
        {
            Show(halved, draw);
            Show(turned, draw);
            yield return null;
        }
    }

    IEnumerable<Action<SKCanvas>> Pictures(SKImage picture)
    {
        foreach (var material in materials)
        foreach (var color in colors)
        {
            yield return canvas => canvas.DrawImage(picture, place, place, Painter.Smooth, painter.Tint(color, material));
            yield return canvas => canvas.DrawImageLattice(picture, slices, place, SKFilterMode.Linear, painter.Tint(color, material));
        }
        foreach (var additive in (bool[])[false, true])
            yield return _ =>
                painter.DrawMany(
                    picture,
                    [place, place],
                    [SKRotationScaleMatrix.Create(1, 0, Edge, Edge, 0, 0), SKRotationScaleMatrix.Create(1, 1, Edge, Edge, 0, 0)],
                    [SKColors.White, SKColors.Red],
                    additive
                );
    }

    IEnumerable<Action<SKCanvas>> Shapes()
    {
        const int Large = 600;
        using var frame = new Shape();
        frame.Add(new Rect(0, -Large, Large, Large));
        frame.Add(new Rect(Edge + 1, Edge + 1 - Large, Edge, Edge));
        using var framePath = frame.Finish();
        using var saw = new Shape();
        saw.Add([.. Enumerable.Range(0, 20).Select(static i => new Vector2(i % 2 * Large, -Large * i / 20))]);
        using var sawPath = saw.Finish();
        yield return canvas => canvas.DrawRect(SKRect.Create(Large, Large), painter.Fill(Color.White));
        yield return canvas => canvas.DrawPath(framePath, painter.Fill(Color.White));
        yield return canvas => canvas.DrawPath(sawPath, painter.Fill(Color.White));
        yield return _ =>
            painter.DrawTriangles([new(Edge, Edge), new(2 * Edge, Edge), new(Edge, 2 * Edge)], new SKColor[3], [0, 1, 2], additive: true);
    }

    /// <summary>Small letters lie ready as pictures. The largest that pop up are shapes in a large window.</summary>
    IEnumerable<Action<SKCanvas>> Letters()
    {
        if ((FontAsset.Default?.Face ?? SystemFonts.Find('o')) is not { } face)
            yield break;
        using var gradient = SKShader.CreateLinearGradient(new(0, 0), new(0, Edge), [SKColors.White, SKColors.Red], SKShaderTileMode.Clamp);
        foreach (var size in (float[])[Edge, 340 * Screen.PixelRatio])
        foreach (var shader in (SKShader?[])[null, gradient])
        {
            using var font = face.At(size, bold: false, italic: false);
            using var letter = SKTextBlob.Create("o", font)!;
            yield return Write;
            // A text with an outline fades as one picture.
            foreach (var alpha in (float[])[0.5f, 1])
                yield return canvas =>
                {
                    painter.BeginLayer(SKRect.Create(size, size), alpha);
                    Write(canvas);
                    painter.EndLayer();
                };

            void Write(SKCanvas canvas)
            {
                var paint = painter.Fill(Color.White);
                paint.Shader = shader;
                canvas.DrawText(letter, 0, size, paint);
                paint.Shader = null;
            }
        }
    }

    void Show(SKMatrix pose, Action<SKCanvas> draw)
    {
        painter.Canvas.Save();
        painter.Canvas.Concat(pose);
        draw(painter.Canvas);
        painter.Canvas.Restore();
        // What goes to the driver together gets one program for all.
        TextureMemory.Device?.Flush();
    }

    static SKImage ClearPicture()
    {
        using var pixels = new SKBitmap(3 * Edge, 3 * Edge, SKColorType.Rgba8888, SKAlphaType.Premul);
        return TextureMemory.Upload(SKImage.FromBitmap(pixels));
    }
}
