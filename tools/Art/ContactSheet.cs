/*
 * Paints the given sprites with their names onto one PNG, in two passes. Write first sets the
 * places from left to right in rows, because the sheet's height is known only after the last row;
 * then it renders the sprites and draws them there. Both passes take their sizes from SizeOf, so
 * places and pictures agree.
 */
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>Lays the sprites of an atlas out beside their names, so that people can judge them.</summary>
public static class ContactSheet
{
    const int Width = 1500;
    const int Margin = 16;
    const int Caption = 24;
    const int Stretched = 230;

    public static void Write(string file, IReadOnlyDictionary<string, Sprite> sprites)
    {
        var places = new List<(string Name, Sprite Sprite, SKPoint Place)>();
        float x = Margin;
        float y = Margin;
        float row = 0;
        using var font = Fonts.Bold(14);
        foreach (var (name, sprite) in sprites)
        {
            var size = SizeOf(sprite);
            var width = Math.Max(size.Width, font.MeasureText(name)) + Margin;
            // The widest picture, 1468 plus a margin of 16, ends at exactly 1500 when it starts a
            // row, so it does not wrap again.
            if (x + width > Width)
            {
                x = Margin;
                y += row + Caption + Margin;
                row = 0;
            }
            places.Add((name, sprite, new SKPoint(x, y)));
            x += width;
            row = Math.Max(row, size.Height);
        }
        using var sheet = new SKBitmap(Width, (int)(y + row + Caption + Margin));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColor.Parse("#6A5F92"));
        using var text = Brushes.Fill(Palette.Cream);
        foreach (var (name, sprite, place) in places)
        {
            var size = SizeOf(sprite);
            using var picture = sprite.Render();
            using var image = SKImage.FromBitmap(picture);
            if (sprite.Border == default)
                canvas.DrawImage(image, SKRect.Create(place, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), null);
            else
                canvas.DrawImageNinePatch(image, Middle(sprite), SKRect.Create(place, size), SKFilterMode.Linear, null);
            canvas.DrawText(name, place.X, place.Y + size.Height + 16, SKTextAlign.Left, font, text);
        }
        // The file needs a folder in its path; a bare file name makes CreateDirectory throw.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>Sprites that are sliced show in a usual width, large ones smaller than they are.</summary>
    static SKSizeI SizeOf(Sprite sprite)
    {
        var size = sprite.PictureSize;
        // Multiplying before dividing keeps the ratio in whole numbers: 1600 by 400 becomes 1468
        // by 367.
        if (size.Width > Width - Margin * 2)
            return new SKSizeI(Width - Margin * 2, size.Height * (Width - Margin * 2) / size.Width);
        return sprite.Border == default ? size : new SKSizeI(Math.Max(size.Width, Stretched), size.Height);
    }

    /// <summary>
    /// The centre that may stretch, in picture pixels. Borders count from the sprite's body, so the
    /// overhang is added: a border of 28 and an overhang of 4 start the centre at 32.
    /// </summary>
    static SKRectI Middle(Sprite sprite)
    {
        var border = sprite.Border;
        var overhang = sprite.Overhang;
        var size = sprite.PictureSize;
        return new SKRectI(
            border.Left + overhang.Left,
            border.Top + overhang.Top,
            size.Width - border.Right - overhang.Right,
            size.Height - border.Bottom - overhang.Bottom
        );
    }
}
