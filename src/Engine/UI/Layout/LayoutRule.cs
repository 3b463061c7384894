using System.Numerics;

namespace Orvex.Engine;

/// <summary>Sizes or places things by a rule whenever something about them has changed. Disabled, it leaves everything as it is.</summary>
public abstract class LayoutRule : Component
{
    /// <summary>Applies the rule now.</summary>
    public abstract void Arrange();

    protected internal override void OnEnable() => Layout.MarkDirty(this);

    protected internal override void OnResized() => Layout.MarkDirty(this);
}

/// <summary>What a layout should know of its object.</summary>
public sealed class LayoutElement : Component
{
    [Stored]
    float preferredWidth = -1;

    [Stored]
    float preferredHeight = -1;

    [Stored]
    float flexible;

    [Stored]
    bool ignored;

    /// <summary>Below 0 the object's own.</summary>
    public float PreferredWidth
    {
        get => preferredWidth;
        set => Set(ref preferredWidth, value);
    }

    public float PreferredHeight
    {
        get => preferredHeight;
        set => Set(ref preferredHeight, value);
    }

    /// <summary>Share of a row's or column's spare room that it takes, compared with its neighbours'.</summary>
    public float Flexible
    {
        get => flexible;
        set => Set(ref flexible, value);
    }

    /// <summary>Stands where it stands, whatever group it is in.</summary>
    public bool Ignored
    {
        get => ignored;
        set => Set(ref ignored, value);
    }

    protected internal override void OnEnable() => Layout.MarkContent(Transform);

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (SceneObject is not null)
            Layout.MarkContent(Transform);
    }
}

/// <summary>Gives its object the size that the content needs.</summary>
public sealed class SizeFitter : LayoutRule
{
    public bool FitWidth;
    public bool FitHeight = true;

    public override void Arrange()
    {
        var wanted = Layout.PreferredSize(Transform);
        var size = Transform.Size;
        if (FitWidth && wanted.X != size.X)
        {
            Transform.Size = size with { X = wanted.X };
            // A text needs another height in another width.
            wanted = Layout.PreferredSize(Transform);
        }
        if (FitHeight)
            Transform.Size = Transform.Size with { Y = wanted.Y };
    }
}
