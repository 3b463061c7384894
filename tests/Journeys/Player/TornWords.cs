using SkiaSharp;

namespace Kettlehelm.Journeys;

/// <summary>Finds words of which a part lies under something that the same window draws later.</summary>
sealed class TornWords
{
    /// <summary>So much of a letter is noticed.</summary>
    const float Letter = 0.4f;

    /// <summary>What is hidden but for this is hidden on purpose, such as a price under "Sold out".</summary>
    const float Rest = 0.05f;

    /// <summary>Through a veil that is thinner, letters can be read.</summary>
    const byte Dense = 180;

    /// <summary>These lie over words only until the next tap, or for a moment.</summary>
    static readonly HashSet<string> passing =
    [
        "Hand", // points at a hero who can cast
        "HeroTip", // tells of a fighter who is held
        "hurtTextGroup", // the numbers that fly up from those who are hit
        "EffectGroup", // what strikes a fighter
        "commonAttItemGroup", // the troops that fly at the enemies
        "BattleRound", // announces a wave, or a duel's last minute
        "EndSign", // announces the end of a battle
        "Limit", // tells how long a duel lasts, at its beginning
        "ServerSelect", // a list that drops down
    ];

    readonly Painter painter = new();

    /// <summary>What was found of a text that hasn't changed since, nor what lies over it.</summary>
    readonly Dictionary<(int Text, string Words, Rect Area, string Above), string?> known = [];

    /// <param name="isMoving">What never comes to rest has no place to judge.</param>
    public IEnumerable<string> Faults(Sight sight, Func<Drawable, bool> isMoving) =>
        sight
            .InFront.Where(shown => shown is { Words.Length: > 0, IsToast: false } && !isMoving(shown.Drawable) && Stays(shown))
            .Select(text => FaultOf(text, sight))
            .OfType<string>();

    string? FaultOf(Shown text, Sight sight)
    {
        if (text.Transform.Unmasked(text.Area) is not { Width: > 0, Height: > 0 } area)
            return null;
        var list = text.Transform.Above<ScrollRect>().FirstOrDefault()?.Content;
        var covers = sight.All.FindAll(other => other.Order > text.Order && LiesOver(other, text, area, list));
        if (covers.Count == 0)
            return null;
        var above = string.Join(',', covers.Select(static cover => (cover.Drawable.InstanceId, cover.Area, cover.Alpha)));
        var key = (text.Drawable.InstanceId, text.Words, area, above);
        return known.TryGetValue(key, out var fault) ? fault : known[key] = Judge(text, area, covers);
    }

    /// <param name="list">What is scrolled from it under something else can be scrolled back.</param>
    static bool LiesOver(Shown other, Shown text, Rect area, Transform? list) =>
        other.View == text.View
        && other.Drawable is Image or Text
        // A word in several layers has an edge, or shows that it is chosen.
        && other.Words != text.Words
        && other.Transform.Unmasked(other.Area)?.Within(area) is { Width: > 0, Height: > 0 }
        && (list is null || other.Transform.IsBelow(list))
        && Stays(other);

    /// <summary>What lies on a map moves with it.</summary>
    static bool Stays(Shown shown) => !shown.Transform.IsOnMap() && !shown.Transform.Lineage().Any(static at => passing.Contains(at.Name));

    string? Judge(Shown text, Rect area, List<Shown> covers)
    {
        var hidden = HiddenShare(text, area, [.. covers.Select(static cover => cover.Drawable)]);
        var letters = hidden * text.Words.Length;
        return letters > Letter && hidden < 1 - Rest
            ? $"{text.Transform.PathName()} \"{text.Words}\" lies under {covers[^1].Transform.PathName()}, which hides {letters:0.#} letters"
            : null;
    }

    float HiddenShare(Shown text, Rect area, HashSet<Drawable> covers)
    {
        using var letters = Draw(area, it => it == text.Drawable);
        using var above = Draw(area, covers.Contains);
        var ink = letters.GetPixelSpan();
        var veil = above.GetPixelSpan();
        var (all, hidden) = (0, 0);
        for (var alpha = letters.BytesPerPixel - 1; alpha < ink.Length; alpha += letters.BytesPerPixel)
        {
            all += ink[alpha];
            hidden += veil[alpha] > Dense ? ink[alpha] : 0;
        }
        return all == 0 ? 0 : (float)hidden / all;
    }

    /// <param name="area">In layout pixels.</param>
    SKBitmap Draw(Rect area, Predicate<Drawable> which)
    {
        var picture = new SKBitmap(new SKImageInfo((int)MathF.Ceiling(area.Width), (int)MathF.Ceiling(area.Height), SKColorType.Rgba8888));
        picture.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(-area.X, area.Max.Y - Screen.Height);
        painter.DrawSome(canvas, (int)Screen.Width, (int)Screen.Height, which);
        return picture;
    }
}
