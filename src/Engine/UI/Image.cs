using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

public enum ImageKind { Simple, Sliced, Tiled, Filled }

public enum FillMethod { Horizontal, Vertical, Radial90, Radial180, Radial360 }

/// <summary>A sprite in its object's rectangle; without one, a plain area in its colour.</summary>
public class Image : Graphic
{
    [Stored] Sprite? sprite;
    Texture? held;

    public ImageKind Kind;
    public bool KeepAspect;
    public FillMethod FillMethod;

    /// <summary>Where a fill begins: 0 left, bottom or the first corner; 1 the opposite side, and so on around.</summary>
    public int FillOrigin;
    public bool FillClockwise = true;
    public float FillAmount = 1;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            sprite = value;
            Hold();
        }
    }

    public override Vector2 PreferredSize => sprite == null ? Vector2.Zero : sprite.Size;

    /// <summary>Takes over the sprite's natural size.</summary>
    public void SetNativeSize()
    {
        if (sprite != null)
            Transform.Size = sprite.Size;
    }

    protected internal override void OnCreate() => Hold();

    protected internal override void OnDestroy()
    {
        sprite = null;
        Hold();
    }

    protected internal override void Draw(Painter painter)
    {
        var target = Painter.ToSkia(Transform.Rect);
        if (sprite == null)
        {
            painter.Canvas.DrawRect(target, painter.Fill(Color));
            return;
        }
        painter.DrawImage(sprite.Texture, sprite.Area, WithOverhang(sprite, target), Color, Material);
    }

    /// <summary>The area that the whole picture covers; a sliced one keeps the width of its overhang.</summary>
    SKRect WithOverhang(Sprite sprite, SKRect target)
    {
        var (overhang, unit) = (sprite.Overhang, new Vector2(1 / sprite.Density));
        if (Kind != ImageKind.Sliced)
            unit *= new Vector2(target.Width, target.Height) / sprite.Size;
        return new(target.Left - overhang.Left * unit.X, target.Top - overhang.Top * unit.Y, target.Right + overhang.Right * unit.X, target.Bottom + overhang.Bottom * unit.Y);
    }

    /// <summary>Keeps the shown texture alive, whatever becomes of the bundle it came from.</summary>
    void Hold()
    {
        var shown = sprite?.Texture;
        if (ReferenceEquals(shown, held))
            return;
        shown?.Hold();
        held?.Release();
        held = shown;
    }
}
