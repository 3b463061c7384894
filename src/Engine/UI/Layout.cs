namespace Orvex.Engine;

/// <summary>Places its children by a rule.</summary>
public abstract class LayoutGroup : Component
{
    /// <summary>Places the children now.</summary>
    public abstract void Arrange();

    protected internal override void OnEnable() => Layout.MarkDirty(this);

    protected internal override void OnResized() => Layout.MarkDirty(this);
}

/// <summary>Places what changed, once a frame before drawing or at once when game code needs the result.</summary>
public static class Layout
{
    static readonly List<Transform> resized = [];
    static readonly HashSet<LayoutGroup> dirty = new(ReferenceEqualityComparer.Instance);

    /// <summary>Has the group placed anew before the next picture.</summary>
    public static void MarkDirty(LayoutGroup group) => dirty.Add(group);

    /// <summary>Places everything below an object now, from the inside out.</summary>
    public static void Rebuild(Transform root)
    {
        foreach (var child in root.Children)
            Rebuild(child);
        foreach (var component in root.SceneObject.Components)
            if (component is LayoutGroup { IsLive: true } group)
                group.Arrange();
    }

    internal static void MarkResized(Transform transform) => resized.Add(transform);

    internal static void Run()
    {
        for (var i = 0; i < resized.Count; i++)
            if (!resized[i].IsDestroyed)
                foreach (var component in resized[i].SceneObject.Components.ToArray())
                    if (component.IsLive)
                        Guard.Run(component.OnResized);
        resized.Clear();
        foreach (var group in dirty.Where(static g => g.IsLive).OrderByDescending(static g => Depth(g.Transform)).ToArray())
            Guard.Run(group.Arrange);
        dirty.Clear();
    }

    static int Depth(Transform transform) => transform.Parent is null ? 0 : Depth(transform.Parent) + 1;
}
