namespace Kettlehelm.Journeys;

/// <summary>Knows where a finger must go to press something, and why it can't.</summary>
static class Hand
{
    /// <summary>Shares of a rectangle, the middle first: a building or a round button doesn't fill its own.</summary>
    static readonly Vector2[] spots = [new(0.5f, 0.5f), new(0.5f, 0.3f), new(0.5f, 0.7f), new(0.3f, 0.5f), new(0.7f, 0.5f)];

    /// <summary>The object itself or the nearest one above it that takes taps.</summary>
    public static Transform? ReceiverOf(SceneObject? obj) =>
        obj == null
            ? null
            : obj
                .Transform.Lineage()
                .FirstOrDefault(static at => at.SceneObject.Components.Any(static c => c.IsLive && c is IPointerClick or IPointerDown));

    /// <summary>A point at which a press gets to the target, or to the button that it labels or holds; null when there is none.</summary>
    public static Vector2? Reach(Transform target)
    {
        var receiver = ReceiverOf(target.SceneObject);
        foreach (var point in SpotsOf(target).Concat(receiver?.GetComponent<Control>() is null ? [] : SpotsOf(receiver)))
        {
            if (ReceiverAt(point) is { } reached && (reached == receiver || reached.IsBelow(target)))
                return point;
        }
        return null;
    }

    /// <summary>Null also where somebody walks before a building, who would get the press.</summary>
    public static Transform? ReceiverAt(Vector2 point) =>
        ReceiverOf(HitAt(point)) is { } receiver && !(receiver.Above<HomeBuilding>().Any() && HomeFigure.At(receiver.Root, point) != null)
            ? receiver
            : null;

    public static string WhyOutOfReach(Transform target)
    {
        if (target.Unmasked(target.OnScreen()) is not { } area)
            return "is off the screen or scrolled away";
        if (ReceiverOf(target.SceneObject) == null && target.SceneObject.GetComponentBelow<IPointerDown>() is null)
            return "takes no taps";
        return HitAt(area.Center) is { } hit ? $"is covered by {hit.Transform.PathName()}" : "lets taps through";
    }

    /// <summary>A button that nobody listens to.</summary>
    public static bool IsDeaf(Transform receiver) =>
        receiver.SceneObject.Components.All(static component =>
            component switch
            {
                GameButton button => button.IsButtonEnable && !button.IsHeard && component.GetType() == typeof(GameButton),
                Button button => button.OnClick.Count == 0 && component.GetType() == typeof(Button),
                _ => !component.IsLive || component is not (IPointerClick or IPointerDown),
            }
        );

    static SceneObject? HitAt(Vector2 point) => HitTest.All(point).Find(static hit => !HandsOn(hit));

    /// <summary>The tips' blockers and the idle hint hand a press on to what lies below them.</summary>
    static bool HandsOn(SceneObject hit) =>
        hit.GetComponent<GuidePostEvent>() is not null || hit.Name == "MaskBg" && !GuideManager.Instance.IsGuide;

    static IEnumerable<Vector2> SpotsOf(Transform target) =>
        target.Unmasked(target.OnScreen()) is { } area ? spots.Select(share => area.Min + area.Size * share) : [];
}
