namespace Kettlehelm.Journeys;

/// <summary>What a person sees in this frame.</summary>
sealed class Sight
{
    const float Faint = 0.05f;
    const float Dimming = 0.3f;

    readonly List<(Shown Shown, Rect Area)> covers;

    public Sight()
    {
        All = Drawn();
        covers =
        [
            .. All.Where(static shown => shown is { Drawable: Image { RaycastTarget: true }, Alpha: > Dimming, IsToast: false })
                .Select(static shown => (shown, shown.Transform.Unmasked(shown.Area) ?? default)),
        ];
    }

    /// <summary>Everything that is drawn, from the back to the front.</summary>
    public List<Shown> All { get; }

    /// <summary>What is on the screen, not scrolled away, and not behind another window or its dimming.</summary>
    public List<Shown> InFront => field ??= All.FindAll(IsInFront);

    /// <summary>The windows, screens and tips of which words or buttons are in front, from the back to the front.</summary>
    public IEnumerable<Transform> Views =>
        InFront
            .Where(static shown => shown.Words.Length > 0 || shown.Transform.Above<Control>().Any())
            .Select(static shown => shown.View)
            .Distinct();

    /// <summary>What takes taps, each with a point at which a tap reaches it.</summary>
    public IEnumerable<(Transform Button, Vector2 Point)> Buttons
    {
        get
        {
            var receivers = All.Select(static shown => Hand.ReceiverOf(shown.Drawable.SceneObject)).OfType<Transform>().Distinct();
            foreach (var receiver in receivers)
            {
                if (Hand.Reach(receiver) is { } point)
                    yield return (receiver, point);
            }
        }
    }

    public static List<Shown> Drawn()
    {
        var drawn = new List<Shown>();
        foreach (var layer in DrawList.Current())
        foreach (var (drawable, scope) in layer)
        {
            if (drawable.Color.A * scope.Alpha is > Faint and var alpha)
                drawn.Add(new(drawable, alpha, drawn.Count));
        }
        return drawn;
    }

    /// <summary>The texts and buttons in front, for whoever must find out what to tap.</summary>
    public override string ToString()
    {
        var buttons = Buttons.ToLookup(static each => each.Button.View(), static each => each.Button.PlainName());
        var texts = InFront
            .Where(static shown => shown.Words.Length > 0)
            .ToLookup(static shown => shown.View, static shown => $"\"{shown.Words}\"");
        return string.Join(
            '\n',
            Views.Reverse().Select(view => $"  {view.PlainName()}\n    reads {Few(texts[view])}\n    takes taps on {Few(buttons[view])}")
        );

        static string Few(IEnumerable<string> all) => string.Join(", ", all.Distinct().Take(60));
    }

    bool IsInFront(Shown shown) =>
        shown.Transform.ToScreen().GetDeterminant() != 0
        && shown.Transform.Unmasked(shown.Area) is { Center: var center }
        && !covers.Exists(cover =>
            cover.Shown.Order > shown.Order && cover.Area.Contains(center) && (cover.Shown.View != shown.View || IsCurtain(cover.Area))
        );

    /// <summary>Only what hides a whole view lies over its other parts; all else stands between them.</summary>
    static bool IsCurtain(Rect area) => Places.WholeScreen.Beyond(area) == default;
}
