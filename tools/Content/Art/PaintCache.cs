/*
 * Finds painted files in two steps, since what goes into a picture is known only after painting
 * it. GetOrPaint first looks up the ingredient names stored for the recipe, then the files under a
 * key made from the current texts of those ingredients. If anything is missing, it paints and
 * stores both.
 */
using System.Text;
using Kettlehelm.Art;
using Orvex.Engine;

namespace Kettlehelm.Content.Art;

/// <summary>Keeps painted files while their recipe and the drawings, looks and backdrops that went into them stay the same.</summary>
public sealed class PaintCache(ContentCache cache, Studio studio)
{
    const string Lists = "ingredients";
    const string Files = "painted";

    /// <param name="paint">Makes as many files as <paramref name="count"/> says.</param>
    public byte[][] GetOrPaint(string recipe, int count, Func<byte[][]> paint)
    {
        if (cache.Find(Lists, [recipe], typeof(Studio)) is { } list)
        {
            var known = Encoding.UTF8.GetString(list).Split('\n', StringSplitOptions.RemoveEmptyEntries);
            // OfType drops the misses, so a single missing file makes the count differ and all are
            // painted again.
            byte[][] kept =
            [
                .. Enumerable.Range(0, count).Select(file => cache.Find(Files, Key(recipe, file, known), typeof(Studio))).OfType<byte[]>(),
            ];
            if (kept.Length == count)
                return kept;
        }
        byte[][] painted = [];
        var ingredients = Ingredients.Of(() => painted = paint());
        foreach (var (file, bytes) in painted.Index())
            cache.Store(Files, Key(recipe, file, ingredients), bytes, typeof(Studio));
        cache.Store(Lists, [recipe], Encoding.UTF8.GetBytes(string.Join('\n', ingredients)), typeof(Studio));
        return painted;
    }

    /// <summary>
    /// An ingredient without a text counts by its name alone.
    /// </summary>
    object[] Key(string recipe, int file, string[] ingredients) =>
        [PackedPixels.Mark, recipe, file, .. ingredients.Select(name => studio.TextOf(name) is { } text ? $"{name}\n{text}" : name)];
}
