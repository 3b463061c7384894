using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>How an image fills its rectangle: stretched whole, stretched between its borders, repeated, or shown in part.</summary>
public enum ImageKind
{
    Simple,
    Sliced,
    Tiled,
    Filled,
}

public enum FillMethod
{
    Horizontal,
    Vertical,
    Radial90,
    Radial180,
    Radial360,
}

/// <summary>A sprite in its object's rectangle; without one, a plain area in its colour.</summary>
public class Image : Graphic
{
    [Stored]
    Sprite? sprite;
    TextureHold hold;
    SKShader? tile;
    readonly Sector sector = new();

    public ImageKind Kind;

    /// <summary>A simple or filled sprite keeps its shape and stands in the middle of the rectangle.</summary>
    public bool KeepAspect;

    public FillMethod FillMethod;

    /// <summary>
    /// Where a fill begins. Horizontal: 0 left, 1 right. Vertical: 0 bottom, 1 top. Around a corner: 0 lower left, then
    /// clockwise. Around an edge's middle or the centre: 0 bottom, 1 left, 2 top, 3 right for half circles and 0 bottom,
    /// 1 right, 2 top, 3 left for full ones.
    /// </summary>
    public int FillOrigin;
    public bool FillClockwise = true;

    /// <summary>The part that shows, from 0 to 1.</summary>
    public float FillAmount = 1;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            sprite = value;
            Hold(sprite);
        }
    }

    /// <summary>What a control shows instead while it is pressed or switched off.</summary>
    internal Sprite? StateSprite { get; set; }

    public override Vector2 PreferredSize => sprite == null ? Vector2.Zero : sprite.Size;

    /// <summary>Takes over the sprite's natural size.</summary>
    public void SetNativeSize()
    {
        if (sprite != null)
            Transform.Size = sprite.Size;
    }

    protected internal override void OnRestored() => Hold(sprite);

    protected internal override void Draw(Painter painter)
    {
        if (ShownColor.A <= 0)
            return;
        var target = Painter.ToSkia(Transform.Rect);
        var shown = StateSprite?.Texture == null ? sprite : StateSprite;
        if (shown == null)
            DrawFilled(painter, null, target);
        else if (shown.Texture == null)
            return;
        else if (Kind == ImageKind.Sliced && !shown.Border.IsEmpty)
            DrawSliced(painter, shown, WithOverhang(shown, target, Vector2.One));
        else if (Kind == ImageKind.Filled && FillMethod == FillMethod.Horizontal && !shown.Border.IsEmpty)
            DrawBar(painter, shown, WithOverhang(shown, target, Vector2.One));
        else if (Kind == ImageKind.Tiled)
            DrawTiled(painter, shown, target);
        else
        {
            if (KeepAspect)
                target = Fit(shown.Size, target);
            DrawFilled(painter, shown, WithOverhang(shown, target, new Vector2(target.Width, target.Height) / shown.Size));
        }
    }

    internal override void LetGo()
    {
        Hold(null);
        sector.Dispose();
    }

    /// <summary>The largest rectangle of a shape in the middle of another one.</summary>
    static SKRect Fit(Vector2 shape, SKRect into)
    {
        var scale = MathF.Min(into.Width / shape.X, into.Height / shape.Y);
        var (width, height) = (shape.X * scale, shape.Y * scale);
        return SKRect.Create(into.MidX - width / 2, into.MidY - height / 2, width, height);
    }

    /// <summary>The area that the whole picture covers when the sprite itself is shown in the target at a scale.</summary>
    static SKRect WithOverhang(Sprite sprite, SKRect target, Vector2 scale)
    {
        var overhang = sprite.Overhang;
        var unit = scale / sprite.Density;
        return new(
            target.Left - overhang.Left * unit.X,
            target.Top - overhang.Top * unit.Y,
            target.Right + overhang.Right * unit.X,
            target.Bottom + overhang.Bottom * unit.Y
        );
    }

    void DrawSliced(Painter painter, Sprite shown, SKRect target)
    {
        if (shown.For(painter.PixelScale / shown.Density) is not { } copy)
            return;
        // Borders keep their natural size, so the piece is drawn in texture pixels.
        var density = shown.Density * copy.Scale;
        painter.Canvas.Save();
        painter.Canvas.Scale(1 / density);
        target = new(target.Left * density, target.Top * density, target.Right * density, target.Bottom * density);
        painter.Canvas.DrawImageLattice(copy.Image, shown.SlicesIn(copy), target, SKFilterMode.Linear, painter.Tint(ShownColor, Material));
        painter.Canvas.Restore();
    }

    /// <summary>A picture with borders keeps the shape of its ends, however long the bar is.</summary>
    void DrawBar(Painter painter, Sprite shown, SKRect target)
    {
        var width = target.Width * Math.Clamp(FillAmount, 0, 1);
        if (width <= 0)
            return;
        painter.Canvas.Save();
        if (width < target.Width)
            painter.Canvas.ClipRect(SKRect.Create(FillOrigin == 0 ? target.Left : target.Right - width, target.Top, width, target.Height));
        DrawSliced(painter, shown, target);
        painter.Canvas.Restore();
    }

    void DrawTiled(Painter painter, Sprite shown, SKRect target)
    {
        tile ??= MakeTile(shown);
        var paint = painter.Tint(ShownColor, Material);
        paint.Shader = tile;
        painter.Canvas.Save();
        painter.Canvas.Translate(target.Left, target.Bottom);
        painter.Canvas.DrawRect(0, -target.Height, target.Width, target.Height, paint);
        painter.Canvas.Restore();
    }

    static SKShader MakeTile(Sprite shown)
    {
        var copy = shown.For(scale: 1)!;
        using var piece = TextureMemory.Piece(copy.Image, SKRectI.Truncate(copy.Find(shown.Area)));
        var scale = 1 / shown.Density;
        return piece.ToShader(
            SKShaderTileMode.Repeat,
            SKShaderTileMode.Repeat,
            new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScale(scale, scale)
        );
    }

    void DrawFilled(Painter painter, Sprite? shown, SKRect target)
    {
        var amount = Kind == ImageKind.Filled ? Math.Clamp(FillAmount, 0, 1) : 1;
        if (amount <= 0)
            return;
        if (amount >= 1)
        {
            DrawPiece(painter, shown, target, new(0, 0, 1, 1));
            return;
        }
        switch (FillMethod)
        {
            case FillMethod.Horizontal:
                DrawPiece(painter, shown, target, new(FillOrigin == 0 ? 0 : 1 - amount, 0, amount, 1));
                break;
            case FillMethod.Vertical:
                DrawPiece(painter, shown, target, new(0, FillOrigin == 0 ? 1 - amount : 0, 1, amount));
                break;
            default:
                painter.Canvas.Save();
                painter.Canvas.ClipPath(
                    sector.Of(target, FillMethod, FillOrigin, FillClockwise, amount),
                    SKClipOperation.Intersect,
                    antialias: true
                );
                DrawPiece(painter, shown, target, new(0, 0, 1, 1));
                painter.Canvas.Restore();
                break;
        }
    }

    /// <summary>Draws a share of the picture (0 to 1, y down) in its place.</summary>
    void DrawPiece(Painter painter, Sprite? shown, SKRect target, Rect share)
    {
        target = SKRect.Create(
            target.Left + target.Width * share.X,
            target.Top + target.Height * share.Y,
            target.Width * share.Width,
            target.Height * share.Height
        );
        if (shown is null)
            painter.Canvas.DrawRect(target, painter.Fill(ShownColor, Material));
        else
            painter.DrawImage(
                shown,
                new(shown.Area.Min + shown.Area.Size * share.Min, shown.Area.Size * share.Size),
                target,
                ShownColor,
                Material
            );
    }

    void Hold(Sprite? shown)
    {
        tile?.Dispose();
        tile = null;
        hold.Set(IsDestroyed ? null : shown?.Texture);
    }
}
