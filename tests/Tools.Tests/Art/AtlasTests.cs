/*
 * Packs two hundred sprites of random size into one Atlas, paints it, and cuts each sprite out
 * again at the place that the atlas reports for it.
 */
using Kettlehelm.Art;
using SkiaSharp;

namespace Kettlehelm.Tests;

public sealed class AtlasTests
{
    /// <summary>Each sprite is one colour from edge to edge; any overlap or wrong place would mix two.</summary>
    [Fact]
    public void Every_sprite_keeps_its_own_pixels()
    {
        // The fixed seed gives the same sizes on each run, so a failure can be repeated.
        var random = new Random(7);
        var sprites = Enumerable
            .Range(0, 200)
            .ToDictionary(
                static number => $"sprite{number}",
                number => new Sprite(random.Next(1, 160), random.Next(1, 90), canvas => canvas.Clear(Colour(number)))
                {
                    Overhang = new Sides(random.Next(9), 0, 0, random.Next(9)),
                }
            );

        using var atlas = new Atlas(sprites);

        using var picture = atlas.Picture();
        foreach (var (name, _, area) in atlas.Places())
        {
            using var part = new SKBitmap();
            Assert.True(picture.ExtractSubset(part, area));
            // ExtractSubset cuts off what lies outside the picture, so a place that sticks out
            // comes back with a smaller size.
            Assert.Equal((name, area.Size), (name, part.Info.Size));
            Assert.All(part.Pixels.Distinct(), colour => Assert.Equal(Colour(int.Parse(name["sprite".Length..])), colour));
        }
    }

    /// <summary>
    /// Sprite 7 gets (7, 248, 90). Numbers above 255 would wrap and repeat a colour, which could
    /// hide an overlap.
    /// </summary>
    static SKColor Colour(int number) => new((byte)number, (byte)(255 - number), 90);
}
