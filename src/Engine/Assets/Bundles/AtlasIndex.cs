using System.Numerics;
using System.Text.Json;

namespace Orvex.Engine;

/// <summary>Reads an atlas: a list of sprites that names the picture beside it.</summary>
static class AtlasIndex
{
    sealed record Index(string Texture, float PixelsPerUnit, Entry[] Sprites);

    /// <summary>Sides come as left, top, right and bottom.</summary>
    sealed record Entry(string Name, float[] Rect, float[]? Border, float[]? Overhang, float[]? Pivot);

    static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web);

    /// <param name="standIn">Taken instead of the picture, where only names and sizes matter.</param>
    public static SpriteAtlas? Read(IAssetFiles files, string path, Texture? standIn = null)
    {
        var index = JsonSerializer.Deserialize<Index>(files.Bytes(path), json)!;
        var name = Path.GetFileNameWithoutExtension(path);
        var picture = path[..(path.LastIndexOf('/') + 1)] + index.Texture.ToLowerInvariant();
        if ((standIn ?? Texture.Decode(files.View(picture), name)) is not { } texture)
            return null;
        var sprites = index.Sprites.Select(s => new Sprite(
            texture,
            new(s.Rect[0], s.Rect[1], s.Rect[2], s.Rect[3]),
            s.Name,
            Sides(s.Border)
        )
        {
            Overhang = Sides(s.Overhang),
            Density = index.PixelsPerUnit,
            Pivot = s.Pivot is [var x, var y] ? new Vector2(x, y) : new(0.5f),
        });
        return new(texture, [.. sprites], name);
    }

    static Border Sides(float[]? sides) => sides is [var left, var top, var right, var bottom] ? new(left, bottom, right, top) : default;
}
