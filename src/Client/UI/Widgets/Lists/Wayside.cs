/// <summary>Shows its picture at the foot of the list around it while the rows leave enough room.</summary>
public sealed class Wayside : Component
{
    /// <summary>What stands by a road 1080 wide is so high, with some air above it; its light may reach behind the rows.</summary>
    const float Room = 400;

    /// <summary>So much of the road before it may lie below the list's foot.</summary>
    const float Foreground = 60;

    [Stored]
    Transform picture = null!;

    ScrollRect list = null!;

    protected override void OnCreate() => list = SceneObject.GetComponentAbove<ScrollRect>()!;

    protected override void OnEnable() => list.OnValueChanged.Add(Show);

    protected override void OnDisable() => list.OnValueChanged.Remove(Show);

    /// <summary>The road is as wide as the list.</summary>
    void Show(Vector2 _)
    {
        var view = Transform.Parent!.Size;
        var scale = view.X / picture.Size.X;
        picture.LocalScale = new(scale, scale, 1);
        var missing = Room * scale - (view.Y - list.Content!.Size.Y);
        picture.AnchoredPosition = new(0, -Math.Max(0, missing));
        picture.SceneObject.SetActive(missing <= Foreground * scale);
    }
}
