using System.Numerics;

namespace Orvex.Engine;

/// <summary>Places its children by a rule, except for inactive ones and those that want to be ignored.</summary>
public abstract class LayoutGroup : LayoutRule
{
    readonly List<Transform> children = [];

    /// <summary>Room kept free inside the own edges.</summary>
    public Border Padding;

    /// <summary>Where the children stand when there is room to spare.</summary>
    public TextAlign ChildAlign = TextAlign.UpperLeft;

    /// <summary>The size that holds all children.</summary>
    public abstract Vector2 PreferredSize { get; }

    protected Vector2 PaddingSize => new(Padding.Left + Padding.Right, Padding.Bottom + Padding.Top);

    /// <summary>The children to place. Valid until the next call.</summary>
    protected List<Transform> Children
    {
        get
        {
            children.Clear();
            for (var i = 0; i < Transform.ChildCount; i++)
                if (
                    Transform.GetChild(i) is var child
                    && child.SceneObject.ActiveSelf
                    && child.GetComponent<LayoutElement>() is not { Ignored: true }
                )
                    children.Add(child);
            return children;
        }
    }

    /// <summary>The upper left corner of a block of that size, from the own upper left corner with y down.</summary>
    protected Vector2 StartOf(Vector2 block)
    {
        var spare = Transform.Size - PaddingSize - block;
        return new Vector2(Padding.Left, Padding.Top) + spare * new Vector2((int)ChildAlign % 3, (int)ChildAlign / 3) / 2;
    }

    /// <summary>Puts a child's upper left corner at a place from the own one, y down.</summary>
    protected static void Put(Transform child, Vector2 corner)
    {
        var size = child.Size;
        var scale = new Vector2(child.LocalScale.X, child.LocalScale.Y);
        child.AnchorMin = Vector2.UnitY;
        child.AnchorMax = Vector2.UnitY;
        child.SizeDelta = size;
        child.AnchoredPosition = new(corner.X + size.X * scale.X * child.Pivot.X, -corner.Y - size.Y * scale.Y * (1 - child.Pivot.Y));
    }
}
