namespace Orvex.Engine;

/// <summary>
/// What the objects above decide for the drawables below them: how much of them shows, what cuts them off, whether the
/// pointer reaches them. One for each canvas, group and mask.
/// </summary>
sealed class DrawScope(DrawScope? above, CanvasGroup? group, Mask? mask, bool hasRaycaster)
{
    /// <summary>Set when this is a mask's scope.</summary>
    public Mask? Mask { get; } = mask;

    /// <summary>The scope of the next mask outside this one.</summary>
    public DrawScope? OuterMask { get; } = above?.InnerMask;

    /// <summary>The scope of the innermost mask around what is inside; null when nothing cuts it.</summary>
    public DrawScope? InnerMask => Mask is null ? OuterMask : this;

    /// <summary>Share that the groups leave of a drawable's alpha.</summary>
    public float Alpha { get; private set; } = 1;

    /// <summary>Whether the pointer may hit what is inside.</summary>
    public bool IsHittable { get; private set; }

    bool groupsLetHit = true;

    /// <summary>Takes over what the groups say now; those above must have done so before.</summary>
    public void Refresh()
    {
        (Alpha, groupsLetHit) = above is null || group is { IgnoreGroupsAbove: true } ? (1, true) : (above.Alpha, above.groupsLetHit);
        if (group is not null)
        {
            Alpha = Alpha * group.Alpha;
            groupsLetHit = groupsLetHit && group.BlocksHits;
        }
        IsHittable = hasRaycaster && groupsLetHit;
    }
}

readonly record struct DrawItem(Drawable Drawable, DrawScope Scope);

/// <summary>
/// What shows on the screen, in the order in which it is drawn: by sorting order, then by place in the tree. It is only
/// collected anew when the scene has changed.
/// </summary>
static class DrawList
{
    static readonly SortedList<int, List<DrawItem>> byOrder = [];
    static readonly List<DrawScope> scopes = [];
    static int collectedAt = -1;

    /// <summary>The visible things, from the back to the front.</summary>
    public static IList<List<DrawItem>> Current()
    {
        if (collectedAt != Scene.Version)
            Collect();
        foreach (var scope in scopes)
            scope.Refresh();
        return byOrder.Values;
    }

    static void Collect()
    {
        collectedAt = Scene.Version;
        scopes.Clear();
        foreach (var items in byOrder.Values)
            items.Clear();
        var outside = Enter(null, null, null, false);
        for (var i = 0; i < Scene.Roots.Count; i++)
            Walk(Scene.Roots[i], 0, outside, false);
    }

    static void Walk(Transform transform, int order, DrawScope scope, bool hasRaycaster)
    {
        var obj = transform.SceneObject;
        if (!obj.ActiveInScene)
            return;
        Drawable? drawable = null;
        Mask? mask = null;
        var components = obj.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Canvas { Live: false })
                return;
            if (!components[i].Live)
                continue;
            switch (components[i])
            {
                case Canvas canvas:
                    if (canvas.OverrideSorting || canvas.IsRoot)
                        order = canvas.SortingOrder;
                    hasRaycaster = obj.GetComponent<CanvasRaycaster>() is { IsLive: true };
                    scope = Enter(scope, null, null, hasRaycaster);
                    break;
                case CanvasGroup group:
                    scope = Enter(scope, group, null, hasRaycaster);
                    break;
                case Mask found:
                    mask = found;
                    break;
                case Drawable found:
                    drawable = found;
                    break;
            }
        }
        if (drawable is not null && mask is not ShapeMask { ShowsShape: false })
            Bucket(drawable.OwnOrder ?? order).Add(new(drawable, scope));
        if (mask is not null)
            scope = Enter(scope, null, mask, hasRaycaster);
        for (var i = 0; i < transform.ChildCount; i++)
            Walk(transform.GetChild(i), order, scope, hasRaycaster);
    }

    static DrawScope Enter(DrawScope? above, CanvasGroup? group, Mask? mask, bool hasRaycaster)
    {
        var scope = new DrawScope(above, group, mask, hasRaycaster);
        scopes.Add(scope);
        return scope;
    }

    static List<DrawItem> Bucket(int order)
    {
        if (!byOrder.TryGetValue(order, out var items))
            byOrder[order] = items = [];
        return items;
    }
}
