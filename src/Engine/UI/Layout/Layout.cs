using System.Numerics;

namespace Orvex.Engine;

/// <summary>
/// Places what changed, once a frame before drawing or at once when game code needs the result. While nothing changes nothing
/// is placed.
/// </summary>
public static class Layout
{
    const int MostPasses = 10;

    static readonly List<Transform> resized = [];
    static readonly HashSet<Transform> changed = new(ReferenceEqualityComparer.Instance);
    static readonly HashSet<LayoutRule> dirty = new(ReferenceEqualityComparer.Instance);
    static readonly List<LayoutRule> due = [];

    /// <summary>Has a rule applied anew before the next picture.</summary>
    public static void MarkDirty(LayoutRule rule) => dirty.Add(rule);

    /// <summary>What an object shows would like another size now.</summary>
    public static void MarkContent(Transform transform)
    {
        changed.Add(transform);
        if (transform.Parent is { } parent)
            changed.Add(parent);
    }

    /// <summary>Places everything below an object now, from the inside out.</summary>
    public static void Rebuild(Transform root)
    {
        for (var i = 0; i < root.ChildCount; i++)
            Rebuild(root.GetChild(i));
        foreach (var component in root.SceneObject.Components)
            if (component is LayoutRule { IsLive: true } rule)
                rule.Arrange();
    }

    /// <summary>
    /// The size that an object would like to have: what its layout element says, else what it holds or shows, else its own.
    /// </summary>
    public static Vector2 PreferredSize(Transform transform)
    {
        var obj = transform.SceneObject;
        var size =
            obj.GetComponent<LayoutGroup>() is { IsLive: true } group ? group.PreferredSize
            : obj.GetComponent<Graphic>() is { } graphic ? graphic.PreferredSize
            : transform.Size;
        if (obj.GetComponent<LayoutElement>() is { } element)
            size = new(
                element.PreferredWidth >= 0 ? element.PreferredWidth : size.X,
                element.PreferredHeight >= 0 ? element.PreferredHeight : size.Y
            );
        return size;
    }

    internal static void MarkResized(Transform transform) => resized.Add(transform);

    /// <summary>An object got, lost or reordered children, or one was switched on or off.</summary>
    internal static void MarkChildren(Transform parent) => changed.Add(parent);

    internal static void Run()
    {
        for (var pass = 0; pass < MostPasses && resized.Count + changed.Count + dirty.Count > 0; pass++)
        {
            TellResized();
            foreach (var transform in changed)
                if (!transform.IsDestroyed)
                    foreach (var component in transform.SceneObject.Components)
                        if (component is LayoutRule { IsLive: true } rule)
                            dirty.Add(rule);
            changed.Clear();
            ArrangeDirty();
        }
    }

    internal static void Clear()
    {
        resized.Clear();
        changed.Clear();
        dirty.Clear();
    }

    static void TellResized()
    {
        for (var i = 0; i < resized.Count; i++)
        {
            var transform = resized[i];
            if (transform.IsDestroyed || !transform.TakeNewSize())
                continue;
            if (transform.Parent is { } parent)
                changed.Add(parent);
            var components = transform.SceneObject.Components;
            for (var k = 0; k < components.Count; k++)
                if (components[k].IsLive)
                    Guard.Run(static c => c.OnResized(), components[k]);
        }
        resized.Clear();
    }

    /// <summary>The innermost come first, so that a group knows how large its children are.</summary>
    static void ArrangeDirty()
    {
        due.Clear();
        foreach (var rule in dirty)
            if (rule.IsLive)
                due.Add(rule);
        dirty.Clear();
        due.Sort(static (a, b) => Depth(b.Transform) - Depth(a.Transform));
        for (var i = 0; i < due.Count; i++)
            Guard.Run(static r => r.Arrange(), due[i]);
    }

    static int Depth(Transform transform) => transform.Parent is null ? 0 : Depth(transform.Parent) + 1;
}
