using System.Numerics;

namespace Orvex.Engine;

/// <summary>
/// Anything that shows. An object carries at most one. It draws in its own units around its pivot, with y pointing down.
/// </summary>
public abstract class Drawable : Component
{
    [Stored]
    Color color = Color.White;

    public virtual Color Color
    {
        get => color;
        set => color = value;
    }

    /// <summary>What a control does to the colour while it is pressed or switched off.</summary>
    internal Color StateTint { get; set; } = Color.White;

    /// <summary>The colour to draw in.</summary>
    private protected Color ShownColor => StateTint == Color.White ? Color : Color * StateTint;

    /// <summary>How the picture is put on the screen; null for the plain way.</summary>
    public Material? Material;

    /// <summary>The order it is sorted by when that isn't its canvas's.</summary>
    internal virtual int? OwnOrder => null;

    protected internal abstract void Draw(Painter painter);
}

/// <summary>A drawable of the user interface: fills its object's rectangle and can be hit by the pointer.</summary>
public abstract class Graphic : Drawable
{
    /// <summary>Whether the pointer can hit it.</summary>
    public bool RaycastTarget = true;

    /// <summary>The size it would like to have; layouts ask for it.</summary>
    public virtual Vector2 PreferredSize => Transform.Size;
}

/// <summary>A drawable of the stage, such as particles or a figure, that can be sorted apart from its canvas.</summary>
public abstract class Renderer : Drawable
{
    [Stored]
    int? sortingOrder;

    /// <summary>Set: sorted among the canvases by this number. Never set: drawn in its canvas's order.</summary>
    public int SortingOrder
    {
        get => sortingOrder ?? SceneObject.GetComponentAbove<Canvas>()?.SortingOrder ?? 0;
        set
        {
            if (sortingOrder == value)
                return;
            sortingOrder = value;
            Scene.Changed();
        }
    }

    internal override int? OwnOrder => sortingOrder;

    /// <summary>Gives up its own <see cref="SortingOrder"/>.</summary>
    public void SortWithCanvas()
    {
        sortingOrder = null;
        Scene.Changed();
    }
}
