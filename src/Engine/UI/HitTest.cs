using System.Numerics;

namespace Orvex.Engine;

/// <summary>Finds what lies under a point of the screen.</summary>
public static class HitTest
{
    /// <summary>The topmost object that can be hit there.</summary>
    public static SceneObject? Top(Vector2 screenPoint) => Hits(screenPoint).FirstOrDefault();

    /// <summary>All objects that can be hit there, the topmost first.</summary>
    public static List<SceneObject> All(Vector2 screenPoint) => [.. Hits(screenPoint)];

    /// <summary>
    /// A screen point in the units of an object's rectangle, around its pivot; null when the object is seen from the side.
    /// </summary>
    public static Vector2? ToLocal(Transform transform, Vector2 screenPoint) =>
        Matrix3x2.Invert(transform.LocalToWorld.Flat() * Camera.ViewMatrix.Flat(), out var inverse)
            ? Vector2.Transform(screenPoint, inverse)
            : null;

    static IEnumerable<SceneObject> Hits(Vector2 screenPoint)
    {
        var layers = DrawList.Current();
        for (var layer = layers.Count - 1; layer >= 0; layer--)
        for (var i = layers[layer].Count - 1; i >= 0; i--)
            if (IsHit(layers[layer][i], screenPoint))
                yield return layers[layer][i].Drawable.SceneObject;
    }

    static bool IsHit(DrawItem item, Vector2 screenPoint)
    {
        if (!item.Scope.IsHittable || item.Drawable is not Graphic { RaycastTarget: true } graphic)
            return false;
        if (ToLocal(graphic.Transform, screenPoint) is not { } local || !graphic.Transform.Rect.Contains(local))
            return false;
        for (var scope = item.Scope.InnerMask; scope is not null; scope = scope.OuterMask)
            if (ToLocal(scope.Mask!.Transform, screenPoint) is not { } inMask || !scope.Mask.Area.Contains(inMask))
                return false;
        foreach (var component in graphic.SceneObject.Components)
            if (component is IHitFilter filter && component.Live && !filter.IsHit(screenPoint))
                return false;
        return true;
    }
}
