/*
 * Looks for two faults of depth in a Sight: a view from behind a full-screen window that is drawn
 * over it, and a receiver behind a dimmed ground that still gets taps. The first compares draw
 * order with place in the tree, the second probes 25 points through Hand.
 */
using Orvex.UI;

namespace Kettlehelm.Journeys;

/// <summary>Finds what lies behind and can be seen or tapped all the same.</summary>
static class Depth
{
    const float Dimming = 0.3f;
    const float Opaque = 0.95f;

    static readonly float[] shares = [0.1f, 0.3f, 0.5f, 0.7f, 0.9f];

    public static IEnumerable<string> Faults(Sight sight) => OverWindow(sight).Concat(ThroughDimming(sight)).Distinct();

    static IEnumerable<string> OverWindow(Sight sight)
    {
        var window = WindowManager
            .Navigator?.ActiveWindows.Where(WindowManager.IsOpen)
            .Select(WindowManager.Navigator.GetWindow)
            .OfType<UIWindow>()
            .LastOrDefault(static window => window.GetIsFullScreen)
            ?.ViewRoot?.Transform;
        // A window with nothing of its own in the sight has no order to compare, so it yields no
        // faults.
        return window is null || sight.All.Find(shown => shown.View == window) is not { } ground
            ? []
            : sight
                .InFront.Where(shown => shown.Order > ground.Order && LiesBehind(shown.View, window) && !IsReward(shown))
                .Select(shown => $"{shown.View.PlainName()} lies over {window.PlainName()}");
    }

    /// <summary>Rewards fly to their counters over everything.</summary>
    static bool IsReward(Shown shown) => shown.Transform.Lineage().Any(static at => at.Name == "ResourceHarveContainer");

    /// <summary>
    /// The sibling index decides only under a shared parent; views in equal layers under different
    /// parents don't count as behind.
    /// </summary>
    static bool LiesBehind(Transform view, Transform window) =>
        LayerOf(view) < LayerOf(window) || view.Parent == window.Parent && view.SiblingIndex < window.SiblingIndex;

    static LayerType LayerOf(Transform view) => Enum.TryParse<LayerType>(view.Parent?.Name, out var layer) ? layer : LayerType.TopLayer;

    static IEnumerable<string> ThroughDimming(Sight sight)
    {
        if (sight.All.FindLast(IsDimming) is not { } dimming)
            yield break;
        foreach (var point in shares.SelectMany(static x => shares.Select(y => Screen.Size * new Vector2(x, y))))
        {
            // A receiver that draws nothing gives a null order, which makes the comparison false.
            // One reached at several points repeats its sentence, and Faults drops the repeats.
            if (
                Hand.ReceiverAt(point) is { } reached
                && sight.All.FindLast(shown => shown.Transform.IsBelow(reached))?.Order < dimming.Order
            )
                yield return $"{reached.PathName()} can be tapped through {dimming.Transform.PathName()}";
        }
    }

    /// <summary>
    /// Beyond is zero only when the picture leaves no part of the screen uncovered.
    /// </summary>
    static bool IsDimming(Shown shown) =>
        shown is { Drawable: Image { Color: { R: < 0.2f, G: < 0.2f, B: < 0.2f } }, Alpha: > Dimming and < Opaque }
        && Places.WholeScreen.Beyond(shown.Transform.OnScreen()) == default;
}
