using System.Collections;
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

    /// <summary>Its edges lie between the screen's pixels.</summary>
    static readonly SKMatrix scaled = SKMatrix.CreateScale(0.9f, 0.9f);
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
        // Software drivers have other programs for a width that is a power of two.
        using var odd = ClearPicture(3 * Edge - 1);
        using var even = ClearPicture(4 * Edge);
        using var star = Star();
        foreach (var picture in (SKImage[])[odd, even])
        {
            foreach (var material in materials)
            foreach (var color in colors)
            {
                ShowImage(SKMatrix.Identity);
                ShowImage(scaled);
                ShowImage(turned);
                Show(scaled, canvas => canvas.DrawImageLattice(picture, slices, place, SKFilterMode.Linear, painter.Tint(color, material)));
                yield return null;

                void ShowImage(SKMatrix pose) =>
                    Show(pose, canvas => canvas.DrawImage(picture, place, place, Painter.Smooth, painter.Tint(color, material)));
            }
            foreach (var additive in (bool[])[false, true])
            {
                ShowMany(scaled);
                ShowMany(turned);
                yield return null;

                void ShowMany(SKMatrix pose) =>
                    Show(pose, _ =>
                        painter.DrawMany(
                            picture,
                            [place, place],
                            [SKRotationScaleMatrix.Create(1, 0, Edge, Edge, 0, 0), SKRotationScaleMatrix.Create(1, 1, Edge, Edge, 0, 0)],
                            [SKColors.White, SKColors.Red],
                            additive
                        )
                    );
            }
        }
        foreach (var color in colors)
        {
            Show(flat, canvas => canvas.DrawImage(odd, place, place, Painter.Smooth, painter.Tint(color)));
            Show(scaled, canvas =>
            {
                canvas.ClipRect(place, SKClipOperation.Intersect, antialias: true);
                canvas.Concat(turned);
                canvas.DrawImage(odd, place, place, Painter.Smooth, painter.Tint(color));
            });
            yield return null;
        }
        foreach (var draw in Shapes(star).Concat(Letters()))
        {
            Show(scaled, draw);
            Show(turned, draw);
            yield return null;
        }
    }

    IEnumerable<Action<SKCanvas>> Shapes(SKPath star)
    {
        yield return canvas => canvas.DrawRect(place, painter.Fill(Color.White));
        yield return canvas => canvas.DrawPath(star, painter.Fill(Color.White));
        yield return _ => painter.DrawBand(star, new(0, 0), new(Edge, 0), Color.White, Color.Clear, additive: false);
        yield return _ => painter.DrawBand(star, new(0, 0), new(Edge, 0), Color.White, Color.Clear, additive: true);
        yield return canvas =>
        {
            painter.BeginLayer(place, 0.5f);
            canvas.DrawRect(place, painter.Fill(Color.White));
            painter.EndLayer();
        };
    }

    /// <summary>Small letters lie ready as pictures, those that pop up large are shapes.</summary>
    IEnumerable<Action<SKCanvas>> Letters()
    {
        if ((FontAsset.Default?.Face ?? SystemFonts.Find('o')) is not { } face)
            yield break;

        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Edge), [SKColors.White, SKColors.Red], SKShaderTileMode.Clamp);
        foreach (var size in (int[])[Edge, 50 * Edge])
        {
            using var font = face.At(size, bold: false, italic: false);
            using var letter = SKTextBlob.Create("o", font)!;
            yield return canvas => canvas.DrawText(letter, place.Left, place.Bottom, painter.Fill(Color.White));
            yield return canvas =>
            {
                var paint = painter.Fill(Color.White);
                paint.Style = SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = 2;
                canvas.DrawText(letter, place.Left, place.Bottom, paint);
            };
            yield return canvas =>
            {
                var paint = painter.Fill(Color.White);
                paint.Shader = shader;
                canvas.DrawText(letter, place.Left, place.Bottom, paint);
                paint.Shader = null;
            };
        }
    }

    void Show(SKMatrix pose, Action<SKCanvas> draw)
    {
        painter.Canvas.Save();
        painter.Canvas.Concat(pose);
        draw(painter.Canvas);
        painter.Canvas.Restore();
    }

    static SKImage ClearPicture(int width)
    {
        using var pixels = new SKBitmap(width, 3 * Edge - 1, SKColorType.Rgba8888, SKAlphaType.Premul);
        return TextureMemory.Upload(SKImage.FromBitmap(pixels));
    }

    static SKPath Star()
    {
        using var shape = new Shape();
        shape.Add(new(Edge, -Edge), new(2 * Edge, -1.5f * Edge), new(Edge, -2 * Edge), new(1.5f * Edge, -1.5f * Edge));
        return shape.Finish();
    }
}
