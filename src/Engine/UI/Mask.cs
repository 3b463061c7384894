using System.Numerics;

namespace Orvex.Engine;

/// <summary>Hides a part of everything below its object.</summary>
public abstract class Mask : Component
{
    /// <summary>What stays visible, in the object's units.</summary>
    internal virtual Rect Area => Transform.Rect;
}

/// <summary>Hides everything below its object that lies outside its rectangle.</summary>
public class RectMask : Mask
{
    /// <summary>Grows the visible rectangle on all sides.</summary>
    public Vector2 Margin;

    internal override Rect Area => new(base.Area.Min - Margin, base.Area.Size + 2 * Margin);
}

/// <summary>Shows what is below its object only where the object's own graphic is, as strongly as that is.</summary>
public class ShapeMask : Mask
{
    [Stored]
    bool showsShape = true;

    /// <summary>Off: the graphic only cuts and isn't seen itself.</summary>
    public bool ShowsShape
    {
        get => showsShape;
        set
        {
            showsShape = value;
            Scene.Changed();
        }
    }
}
