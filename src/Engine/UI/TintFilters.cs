using SkiaSharp;

namespace Orvex.Engine;

/// <summary>Keeps the colour filters made for tints. A running colour makes ever new ones, so a full collection begins anew.</summary>
sealed class TintFilters(Func<Color, SKColorFilter> make)
{
    const int Most = 256;

    readonly Dictionary<Color, SKColorFilter> filters = [];

    public SKColorFilter For(Color tint)
    {
        if (filters.TryGetValue(tint, out var filter))
            return filter;
        if (filters.Count == Most)
            Clear();
        return filters[tint] = make(tint);
    }

    public void Clear()
    {
        foreach (var filter in filters.Values)
            filter.Dispose();
        filters.Clear();
    }
}
