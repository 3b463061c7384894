using System.Numerics;

namespace Orvex.Engine;

/// <summary>
/// Where an object stands: its parent, and a rectangle placed by anchors, pivot and size. Y points up.
/// An object that shows nothing has size 0; its place is then a plain point.
/// </summary>
public sealed class Transform : Component
{
    static readonly Vector2 half = new(0.5f, 0.5f);

    readonly List<Transform> children = [];
    Vector2 anchorMin = half;
    Vector2 anchorMax = half;
    Vector2 pivot = half;
    Vector2 sizeDelta;
    Vector2 anchoredPosition;
    float z;
    Vector3 eulerAngles;
    Vector3 scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity;

    Vector2 size;
    Vector2 knownSize;
    Vector2 anchor;
    Vector3 localPosition;
    Matrix4x4 world = Matrix4x4.Identity;
    bool rectDirty = true;
    bool worldDirty = true;

    public Transform? Parent { get; private set; }

    public IReadOnlyList<Transform> Children => children;

    public int ChildCount => children.Count;

    public Transform GetChild(int index) => children[index];

    public Transform Root => Parent is null ? this : Parent.Root;

    /// <summary>Place among its siblings; later ones are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (Parent is null)
            {
                Scene.MoveRoot(this, value);
                return;
            }
            var siblings = Parent.children;
            value = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[value] == this)
                return;
            siblings.Remove(this);
            siblings.Insert(value, this);
            Layout.MarkChildren(Parent);
            Scene.Changed();
        }
    }

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void SetAsFirstSibling() => SiblingIndex = 0;

    /// <summary>Corner of the parent's rectangle (0 to 1) that the lower left corner hangs on.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => SetRect(ref anchorMin, value);
    }

    /// <summary>Corner of the parent's rectangle (0 to 1) that the upper right corner hangs on.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => SetRect(ref anchorMax, value);
    }

    /// <summary>The point of the own rectangle (0 to 1) that position, rotation and scale refer to.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => SetRect(ref pivot, value);
    }

    /// <summary>Size, less what the anchors span.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => SetRect(ref sizeDelta, value);
    }

    /// <summary>The pivot's place, seen from where the anchors put it.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value)
                return;
            anchoredPosition = value;
            if (!rectDirty)
                localPosition = new Vector3(anchor + value, z);
            MarkWorld();
        }
    }

    /// <summary>Distance of the lower left corner from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>Distance of the upper right corner from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>The rectangle's size in its own units. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get
        {
            RefreshRect();
            return size;
        }
        set => SizeDelta += value - Size;
    }

    /// <summary>The rectangle around the pivot, in its own units.</summary>
    public Rect Rect => new(-Size * pivot, Size);

    public Vector3 LocalPosition
    {
        get
        {
            RefreshRect();
            return localPosition;
        }
        set
        {
            RefreshRect();
            if (localPosition == value)
                return;
            z = value.Z;
            anchoredPosition = new Vector2(value.X, value.Y) - anchor;
            localPosition = value;
            MarkWorld();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            MarkWorld();
        }
    }

    /// <summary>Rotation in degrees around x, y and z.</summary>
    public Vector3 LocalAngles
    {
        get => eulerAngles;
        set
        {
            if (eulerAngles == value)
                return;
            eulerAngles = value;
            rotation = Angles.ToRotation(value);
            MarkWorld();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            rotation = value;
            eulerAngles = Angles.FromRotation(value);
            MarkWorld();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Vector3.Transform(value, Parent.WorldToLocal);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? rotation : Parent.Rotation * rotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 WorldAngles
    {
        get => Angles.FromRotation(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>The scale with that of all parents; exact while nothing above is both turned and stretched.</summary>
    public Vector3 WorldScale => Parent is null ? scale : scale * Parent.WorldScale;

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!worldDirty)
                return world;
            world = Matrix4x4.CreateScale(scale);
            if (rotation != Quaternion.Identity)
                world *= Matrix4x4.CreateFromQuaternion(rotation);
            world.Translation = LocalPosition;
            if (Parent is not null)
                world *= Parent.LocalToWorld;
            worldDirty = false;
            return world;
        }
    }

    /// <summary>Zero when the object has no extent to convert into.</summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : default;

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 ToLocal(Vector3 worldPoint) => Vector3.Transform(worldPoint, WorldToLocal);

    /// <summary>
    /// Puts the object under another one, or at the scene's root, keeping either its place in the world or its local values.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == null)
            parent = null;
        if (ReferenceEquals(parent, Parent))
            return;
        for (var above = parent; above is not null; above = above.Parent)
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"'{Name}' can't go below itself.");
        var (position, turn, oldScale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Detach();
        Parent = parent;
        if (parent is not null)
        {
            parent.children.Add(this);
            Layout.MarkChildren(parent);
        }
        else if (!SceneObject.IsTemplate)
            Scene.AddRoot(this);
        MarkRect();
        if (keepWorld)
        {
            Rotation = turn;
            LocalScale = parent is null ? oldScale : Divide(oldScale, parent.WorldScale);
            Position = position;
        }
        Scene.Changed();
        SceneObject.RefreshActive();
    }

    /// <summary>Follows a path of child names separated by slashes. Inactive children count.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            at = at.ChildNamed(path.AsSpan()[part]);
            if (at is null)
                return null;
        }
        return at;
    }

    public bool IsBelow(Transform other)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (ReferenceEquals(at, other))
                return true;
        return false;
    }

    /// <summary>Lets all children go to the scene's root.</summary>
    public void DetachChildren()
    {
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].SetParent(null);
    }

    /// <summary>Fills the parent's rectangle.</summary>
    public void Fill()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = Vector2.Zero;
        AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Takes over placement, not the parent.</summary>
    internal void CopyFrom(Transform other)
    {
        anchorMin = other.anchorMin;
        anchorMax = other.anchorMax;
        pivot = other.pivot;
        sizeDelta = other.sizeDelta;
        anchoredPosition = other.anchoredPosition;
        z = other.z;
        eulerAngles = other.eulerAngles;
        rotation = other.rotation;
        scale = other.scale;
        MarkRect();
    }

    internal void Detach()
    {
        if (Parent is not null)
        {
            Parent.children.Remove(this);
            Layout.MarkChildren(Parent);
        }
        else if (!SceneObject.IsTemplate)
            Scene.RemoveRoot(this);
        Parent = null;
        Scene.Changed();
    }

    List<Transform> Siblings => Parent is null ? [.. Scene.Roots] : Parent.children;

    Transform? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Name))
                return child;
        return null;
    }

    void SetRect(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkRect();
    }

    /// <summary>What hangs on this rectangle must be placed anew. A clean child always has a clean parent.</summary>
    void MarkRect()
    {
        MarkWorld();
        if (rectDirty)
            return;
        rectDirty = true;
        Layout.MarkResized(this);
        foreach (var child in children)
            child.MarkRect();
    }

    /// <summary>True when the size is another one than at the last call.</summary>
    internal bool TakeNewSize()
    {
        if (Size == knownSize)
            return false;
        knownSize = size;
        return true;
    }

    void MarkWorld()
    {
        if (worldDirty)
            return;
        worldDirty = true;
        foreach (var child in children)
            child.MarkWorld();
    }

    void RefreshRect()
    {
        if (!rectDirty)
            return;
        var (parentSize, parentPivot) = Parent is null ? (Vector2.Zero, half) : (Parent.Size, Parent.pivot);
        size = parentSize * (anchorMax - anchorMin) + sizeDelta;
        anchor = parentSize * (anchorMin + (anchorMax - anchorMin) * pivot - parentPivot);
        localPosition = new Vector3(anchor + anchoredPosition, z);
        rectDirty = false;
    }

    static Vector3 Divide(Vector3 a, Vector3 b) => new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
}
