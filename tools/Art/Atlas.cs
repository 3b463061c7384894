using System.Text.Json;
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>Sprites packed into one picture.</summary>
public sealed class Atlas : IDisposable
{
    // Wide enough that a sprite drawn small takes nothing in from its neighbours.
    const int Gap = 12;
    const int Widest = 4096;

    sealed record Entry(string Name, Sprite Sprite, SKBitmap Picture)
    {
        public SKPointI Place { get; set; }
    }

    readonly List<Entry> entries;
    readonly SKSizeI size;

    public Atlas(IReadOnlyDictionary<string, Sprite> sprites)
    {
        if (sprites.Values.Select(sprite => sprite.Density).Distinct().Count() > 1)
            throw new FormatException("The sprites of an atlas must share one density");
        entries = sprites.AsParallel().Select(pair => new Entry(pair.Key, pair.Value, pair.Value.Render())).ToList();
        entries.Sort(
            (a, b) => a.Picture.Height != b.Picture.Height ? b.Picture.Height - a.Picture.Height : string.CompareOrdinal(a.Name, b.Name)
        );
        size = Pack();
    }

    public void Dispose() => entries.ForEach(entry => entry.Picture.Dispose());

    /// <summary>Where each sprite lies in the picture.</summary>
    public IEnumerable<(string Name, Sprite Sprite, SKRectI Area)> Places() =>
        entries.Select(entry => (entry.Name, entry.Sprite, SKRectI.Create(entry.Place, entry.Picture.Info.Size)));

    /// <summary>The picture, which the caller disposes.</summary>
    public SKBitmap Picture()
    {
        var sheet = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear();
        using var copy = new SKPaint { BlendMode = SKBlendMode.Src };
        foreach (var entry in entries)
        {
            var place = SKRect.Create(entry.Place, entry.Picture.Info.Size);
            using var image = SKImage.FromBitmap(entry.Picture);
            // One pixel of bleed keeps edges firm when the sprite is scaled.
            canvas.DrawImage(image, SKRect.Inflate(place, 1, 1), SKSamplingOptions.Default, null);
            canvas.DrawImage(image, place, SKSamplingOptions.Default, copy);
        }
        return sheet;
    }

    /// <summary>Rows from the tallest to the lowest, in the width that wastes least.</summary>
    SKSizeI Pack()
    {
        var best = new SKSizeI(int.MaxValue, 1);
        var widest = entries.Max(entry => entry.Picture.Width) + Gap * 2;
        foreach (
            var width in new[] { 128, 256, 384, 512, 768, 1024, 1536, 2048, 3072, Widest }
                .Where(width => width >= widest)
                .DefaultIfEmpty(widest)
        )
        {
            var height = Place(width);
            if (height > width * 2 && width < Widest)
                continue;
            if ((long)width * height < (long)best.Width * best.Height)
                best = new SKSizeI(width, height);
        }
        Place(best.Width);
        return best;
    }

    int Place(int width)
    {
        var x = Gap;
        var y = Gap;
        var row = 0;
        foreach (var entry in entries)
        {
            if (x + entry.Picture.Width + Gap > width)
            {
                x = Gap;
                y += row + Gap;
                row = 0;
            }
            entry.Place = new SKPointI(x, y);
            x += entry.Picture.Width + Gap;
            row = Math.Max(row, entry.Picture.Height);
        }
        return y + row + Gap;
    }

    /// <summary>
    /// Where each sprite lies, as a JSON file. A rect is x, y, width, height from the upper left corner; border and overhang
    /// are left, top, right, bottom; the pivot is a share from the sprite's lower left corner.
    /// </summary>
    /// <param name="texture">Name of the picture's file.</param>
    public byte[] Index(string texture)
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream, new JsonWriterOptions { Indented = true, NewLine = "\n" }))
        {
            json.WriteStartObject();
            json.WriteString("texture", texture);
            json.WriteNumber("pixelsPerUnit", entries[0].Sprite.Density);
            json.WriteStartArray("sprites");
            foreach (var entry in entries.OrderBy(entry => entry.Name, StringComparer.Ordinal))
            {
                var sprite = entry.Sprite;
                json.WriteStartObject();
                json.WriteString("name", entry.Name);
                Write(json, "rect", entry.Place.X, entry.Place.Y, entry.Picture.Width, entry.Picture.Height);
                // Counted from the edges of the picture, unlike the sprite's own.
                if (sprite.Border != default)
                    Write(json, "border", sprite.Border + sprite.Overhang);
                if (sprite.Overhang != default)
                    Write(json, "overhang", sprite.Overhang);
                if (sprite.Pivot != new SKPoint(.5f, .5f))
                    Write(json, "pivot", sprite.Pivot.X, sprite.Pivot.Y);
                json.WriteEndObject();
            }
            json.WriteEndArray();
            json.WriteEndObject();
        }
        return stream.ToArray();
    }

    static void Write(Utf8JsonWriter json, string name, Sides sides) => Write(json, name, sides.Left, sides.Top, sides.Right, sides.Bottom);

    static void Write(Utf8JsonWriter json, string name, params float[] numbers)
    {
        json.WriteStartArray(name);
        foreach (var number in numbers)
            json.WriteNumberValue(MathF.Round(number, 4));
        json.WriteEndArray();
    }
}
