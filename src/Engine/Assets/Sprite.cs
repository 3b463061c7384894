using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>Widths of the edges that keep their size when a sprite is stretched, in pixels.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsEmpty => Left == 0 && Bottom == 0 && Right == 0 && Top == 0;

    /// <summary>Reads "all", "sides top-and-bottom" or "left top right bottom".</summary>
    public static Border Parse(string text)
    {
        var n = Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), static part =>
            float.Parse(part, CultureInfo.InvariantCulture)
        );
        return n.Length switch
        {
            1 => new(n[0], n[0], n[0], n[0]),
            2 => new(n[0], n[1], n[0], n[1]),
            4 => new(n[0], n[3], n[2], n[1]),
            _ => throw new FormatException($"'{text}' names no edges."),
        };
    }
}

/// <summary>A named piece of a texture.</summary>
/// <param name="texture">Held as long as a drawable shows the sprite.</param>
/// <param name="area">The piece in pixels from the texture's upper left corner, y pointing down.</param>
public sealed class Sprite(Texture texture, Rect area, string name = "", Border border = default) : Asset
{
    TextureCopy? own;
    (TextureCopy? Copy, SKLattice Cut) slices;

    public override string Name { get; set; } = name;

    public Texture Texture { get; } = texture;

    public Rect Area { get; } = area;

    public Border Border { get; } = border;

    /// <summary>How far contour, glow and shadow reach beyond the object's rectangle, in pixels.</summary>
    public Border Overhang { get; init; }

    /// <summary>0 to 1 from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>Texture pixels of one canvas unit.</summary>
    public float Density { get; init; } = 1;

    /// <summary>Its natural size on a canvas, without the overhang.</summary>
    public Vector2 Size => (Area.Size - new Vector2(Overhang.Left + Overhang.Right, Overhang.Bottom + Overhang.Top)) / Density;

    /// <summary>The copy to draw from; null once nobody holds the texture any more.</summary>
    /// <param name="scale">How large it will be drawn: the screen's pixels for one of its own.</param>
    internal TextureCopy? For(float scale)
    {
        var copy = Texture.For(scale);
        return copy is { Scale: 1 } ? own ??= Texture.Cut(Area) ?? copy : copy;
    }

    /// <summary>What a very large sprite is drawn from, so that only what can be seen takes time and memory; else null.</summary>
    internal TexturePiece[]? Pieces { get; } = texture.Split(area);

    /// <summary>The sprite cut along its borders, in a copy of its texture.</summary>
    internal SKLattice SlicesIn(TextureCopy copy)
    {
        if (slices.Copy != copy)
            slices = (copy, Cut(copy));
        return slices.Cut;
    }

    /// <summary>A sprite over a whole texture.</summary>
    public static Sprite Of(Texture texture) => new(texture, new(0, 0, texture.Width, texture.Height), texture.Name);

    SKLattice Cut(TextureCopy copy)
    {
        var middle = copy.Find(
            new(
                Area.Min + new Vector2(Border.Left, Border.Top),
                Area.Size - new Vector2(Border.Left + Border.Right, Border.Top + Border.Bottom)
            )
        );
        var whole = SKRectI.Round(copy.Find(Area));
        return new()
        {
            XDivs = Middle(middle.Left, middle.Right, whole.Left, whole.Right),
            YDivs = Middle(middle.Top, middle.Bottom, whole.Top, whole.Bottom),
            Bounds = whole,
        };

        // What is stretched must hold nothing of the corners, and not vanish. Where it has no room, as in the small copy of a thin line,
        // all is stretched.
        static int[] Middle(float from, float to, int start, int end)
        {
            var first = (int)MathF.Ceiling(from);
            var last = Math.Max((int)to, first + 1);
            return last <= end ? [first, last] : [start];
        }
    }
}

/// <summary>A text file.</summary>
public sealed class TextAsset(string text, string name = "") : Asset
{
    public override string Name { get; set; } = name;

    public string Text { get; } = text;
}

/// <summary>A file that the engine doesn't interpret.</summary>
public sealed class BinaryAsset(byte[] bytes, string name = "") : Asset
{
    public override string Name { get; set; } = name;

    public byte[] Bytes { get; } = bytes;
}
