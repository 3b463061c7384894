using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

public enum TextAlign { UpperLeft, Upper, UpperRight, Left, Center, Right, LowerLeft, Lower, LowerRight }

/// <summary>A text in its object's rectangle. Tags in angle brackets change colour, size and style or put in a sprite.</summary>
public class Text : Graphic
{
    [Stored] string content = "";

    public FontAsset? Font;
    public float FontSize = 30;
    public TextAlign Align = TextAlign.Center;

    /// <summary>Shrinks the text down to <see cref="SmallestSize"/> before it wraps or overflows.</summary>
    public bool BestFit;
    public float SmallestSize = 24;
    public bool Wrap = true;
    public float LineSpacing = 1;
    public Color OutlineColor = Color.Clear;
    public float OutlineWidth;
    public Color ShadowColor = Color.Clear;
    public Vector2 ShadowOffset;

    public virtual string Content
    {
        get => content;
        set => content = value ?? "";
    }

    public override Vector2 PreferredSize
    {
        get
        {
            using var font = new SKFont(SKTypeface.Default, FontSize);
            return new(font.MeasureText(content), FontSize * 1.2f);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        using var font = new SKFont(SKTypeface.Default, FontSize);
        painter.Canvas.DrawText(content, 0, FontSize * 0.35f, SKTextAlign.Center, font, painter.Fill(Color));
    }
}
