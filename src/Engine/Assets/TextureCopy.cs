using SkiaSharp;

namespace Orvex.Engine;

/// <summary>
/// The pixels of a texture in one of its sizes: whole, or halved for a small window; or those of one sprite. They are unpacked only
/// while <see cref="TextureMemory"/> has room for them.
/// </summary>
sealed class TextureCopy(Func<SKImage> unpack, float scale, SKPointI corner = default)
{
    SKImage? image;

    /// <summary>Its pixels for one of the whole texture.</summary>
    public float Scale { get; } = scale;

    /// <summary>Where a place on the texture lies in the copy.</summary>
    public SKRect Find(Rect area) =>
        new((area.X - corner.X) * Scale, (area.Y - corner.Y) * Scale, (area.Max.X - corner.X) * Scale, (area.Max.Y - corner.Y) * Scale);

    /// <summary>The number of the last frame that showed it.</summary>
    public long LastShown { get; private set; }

    public long Bytes => image is null ? 0 : image.Info.BytesSize64;

    /// <summary>The pixels, for this frame only.</summary>
    public SKImage Image
    {
        get
        {
            LastShown = TextureMemory.Frame;
            if (image is null)
            {
                image = TextureMemory.Upload(unpack());
                TextureMemory.Add(this);
            }
            return image;
        }
    }

    public void PutAway()
    {
        TextureMemory.Remove(this);
        image?.Dispose();
        image = null;
    }
}
