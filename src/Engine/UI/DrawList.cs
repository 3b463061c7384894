using System.Numerics;

namespace Orvex.Engine;

/// <summary>A rectangle that cuts off what lies outside, inside those above it.</summary>
sealed record Clip(RectMask Mask, Clip? Above)
{
    public bool Contains(Vector2 screenPoint) =>
        HitTest.ToLocal(Mask.Transform, screenPoint) is { } local && Area.Contains(local) && (Above is null || Above.Contains(screenPoint));

    public Rect Area
    {
        get
        {
            var rect = Mask.Transform.Rect;
            return new(rect.Min - Mask.Margin, rect.Size + 2 * Mask.Margin);
        }
    }
}

readonly record struct DrawItem(Drawable Drawable, float Alpha, Clip? Clip, bool Hittable);

/// <summary>What shows on the screen, in the order in which it is drawn: by sorting order, then by place in the tree.</summary>
static class DrawList
{
    readonly record struct State(int Order, float Alpha, Clip? Clip, bool Hittable, bool GroupLetsHit);

    static readonly SortedList<int, List<DrawItem>> byOrder = [];

    /// <summary>Walks the scene and calls `visit` for each visible thing, from the back to the front.</summary>
    public static IEnumerable<List<DrawItem>> Build()
    {
        foreach (var items in byOrder.Values)
            items.Clear();
        foreach (var root in Scene.Roots)
            Walk(root, new State(0, 1, null, false, true));
        return byOrder.Values;
    }

    static void Walk(Transform transform, State state)
    {
        var obj = transform.SceneObject;
        if (!obj.ActiveInScene)
            return;
        Drawable? drawable = null;
        RectMask? mask = null;
        foreach (var component in obj.Components)
        {
            if (!component.Live)
                continue;
            switch (component)
            {
                case Canvas canvas:
                    if (canvas.OverrideSorting || canvas.IsRoot)
                        state = state with { Order = canvas.SortingOrder };
                    state = state with { Hittable = obj.GetComponent<CanvasRaycaster>() is { IsLive: true } };
                    break;
                case CanvasGroup group:
                    state = group.IgnoreGroupsAbove
                        ? state with { Alpha = group.Alpha, GroupLetsHit = group.BlocksHits }
                        : state with { Alpha = state.Alpha * group.Alpha, GroupLetsHit = state.GroupLetsHit && group.BlocksHits };
                    break;
                case RectMask found:
                    mask = found;
                    break;
                case Drawable found:
                    drawable = found;
                    break;
            }
        }
        if (drawable is not null)
            Bucket(drawable.OwnOrder ?? state.Order).Add(new(drawable, state.Alpha, state.Clip, state.Hittable && state.GroupLetsHit));
        if (mask is not null)
            state = state with { Clip = new Clip(mask, state.Clip) };
        foreach (var child in transform.Children)
            Walk(child, state);
    }

    static List<DrawItem> Bucket(int order)
    {
        if (!byOrder.TryGetValue(order, out var items))
            byOrder[order] = items = [];
        return items;
    }
}

/// <summary>Finds what lies under a point of the screen.</summary>
public static class HitTest
{
    /// <summary>The topmost object that can be hit there.</summary>
    public static SceneObject? Top(Vector2 screenPoint)
    {
        foreach (var items in DrawList.Build().Reverse())
            for (var i = items.Count - 1; i >= 0; i--)
                if (IsHit(items[i], screenPoint))
                    return items[i].Drawable.SceneObject;
        return null;
    }

    /// <summary>All objects that can be hit there, the topmost first.</summary>
    public static List<SceneObject> All(Vector2 screenPoint)
    {
        var hits = new List<SceneObject>();
        foreach (var items in DrawList.Build())
            foreach (var item in items)
                if (IsHit(item, screenPoint))
                    hits.Add(item.Drawable.SceneObject);
        hits.Reverse();
        return hits;
    }

    /// <summary>A screen point in the units of an object's rectangle, around its pivot; null when the object is seen from the side.</summary>
    public static Vector2? ToLocal(Transform transform, Vector2 screenPoint)
    {
        if (!Matrix4x4.Invert(transform.LocalToWorld * Camera.ViewMatrix, out var inverse))
            return null;
        var point = Vector3.Transform(new Vector3(screenPoint, 0), inverse);
        return new(point.X, point.Y);
    }

    static bool IsHit(DrawItem item, Vector2 screenPoint)
    {
        if (!item.Hittable || item.Drawable is not Graphic { RaycastTarget: true } graphic)
            return false;
        if (ToLocal(graphic.Transform, screenPoint) is not { } local || !graphic.Transform.Rect.Contains(local))
            return false;
        if (item.Clip is { } clip && !clip.Contains(screenPoint))
            return false;
        foreach (var component in graphic.SceneObject.Components)
            if (component is IHitFilter filter && component.Live && !filter.IsHit(screenPoint))
                return false;
        return true;
    }
}
