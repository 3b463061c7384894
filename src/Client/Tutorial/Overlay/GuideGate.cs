using System.Numerics;

/// <summary>
/// The mask's hole is a rectangle, and neighbours of the target reach into it. This lies under the hole and lets only those touches
/// through that the target would get, and none for a smaller button that lies on it.
/// </summary>
public class GuideGate : Component, IHitFilter
{
    bool isLookingBelow;

    /// <summary>Without one, all touches pass.</summary>
    public Transform? Target { get; set; }

    public bool IsHit(Vector2 screenPoint)
    {
        if (Target == null || isLookingBelow)
            return false;
        isLookingBelow = true;
        var top = HitTest.All(screenPoint).Find(hit => !hit.Transform.IsBelow(Transform.Parent!));
        isLookingBelow = false;
        return top == null || !top.Transform.IsBelow(Target) && !Target.IsBelow(top.Transform) || IsAside(top);
    }

    /// <summary>It belongs to another button of the target than the first, which the guide means.</summary>
    bool IsAside(SceneObject hit) =>
        PointerInput.HandlerOf<IPointerClick>(hit)?.GetComponent<GameButton>() is { } button
        && button.Transform.IsBelow(Target!)
        && Target!.SceneObject.GetComponentBelow<GameButton>() != button;
}
