/// <summary>
/// What the views of tips share: they pop up beside what they explain and stay on the screen. One with a "Tail" stands clear of what was
/// tapped and points at it.
/// </summary>
public abstract class TipView : Component
{
    const float PopSeconds = 0.2f;
    const float FirstScale = 0.85f;
    const float ScreenMargin = 20;
    const float MiddleBand = 20;

    /// <summary>Between what was tapped and the tail.</summary>
    const float Gap = 12;

    /// <summary>The tail keeps so far from the tip's corners.</summary>
    const float Corner = 50;

    /// <summary>The tail's foot hides the tip's contour.</summary>
    const float Seam = 5;

    Transform? tapped;

    // Whoever placed the tip, however long its texts are and whatever shape the window takes meanwhile.
    protected override void OnLateUpdate()
    {
        if (Transform.Parent is not { } screen)
            return;
        var room = Vector2.Max((screen.Size - Transform.Size) / 2 - new Vector2(ScreenMargin), Vector2.Zero);
        if (tapped != null && Transform.Find("Tail") is { } tail)
            PointAt(tapped, tail, screen, room);
        MoveTo(Vector2.Clamp(Middle, -room, room));
    }

    Vector2 Middle => Transform.AnchoredPosition + (new Vector2(0.5f) - Transform.Pivot) * Transform.Size;

    void MoveTo(Vector2 middle) => Transform.AnchoredPosition += middle - Middle;

    /// <summary>Stands above the target, or below one in the upper third of the screen. Without room for that the tip stays where it is.</summary>
    void PointAt(Transform target, Transform tail, Transform screen, Vector2 room)
    {
        var low = screen.ToLocal(target.ToWorld(new(target.Rect.Min, 0)));
        var high = screen.ToLocal(target.ToWorld(new(target.Rect.Max, 0)));
        var way = Transform.Size.Y / 2 + tail.Size.Y + Gap;
        var (above, below) = (high.Y + way, low.Y - way);
        var isBelow = below >= -room.Y && (above > room.Y || (low.Y + high.Y) / 2 > screen.Size.Y / 6);
        var hasRoom = isBelow || above <= room.Y;
        tail.SceneObject.SetActive(hasRoom);
        if (!hasRoom)
            return;
        var x = (low.X + high.X) / 2;
        MoveTo(new(Math.Clamp(x, -room.X, room.X), isBelow ? below : above));
        var side = Transform.Size / 2 - new Vector2(Corner, Seam);
        tail.AnchoredPosition = new(Math.Clamp(x - Middle.X, -side.X, side.X), isBelow ? side.Y : -side.Y);
        tail.LocalScale = new(1, isBelow ? 1 : -1, 1);
    }

    protected void PopUp()
    {
        tapped = PointerInput.Touched?.Transform;
        Tween.StopOf(this);
        Transform.LocalScale = new(FirstScale);
        Tween.To(() => Transform.LocalScale, v => Transform.LocalScale = v, Vector3.One, PopSeconds, this).SetEase(Ease.InOutBack);
    }

    /// <summary>Fits the tip to its content and puts it at a place of the scene, but no further from the middle than so much.</summary>
    protected void Place(Vector2 position, float widest = float.MaxValue)
    {
        Layout.Rebuild(Transform);
        Transform.Position = new(position, 0);
        Transform.AnchoredPosition = Transform.AnchoredPosition with { X = Math.Clamp(Transform.AnchoredPosition.X, -widest, widest) };
    }

    /// <summary>Moves the tip up or down, off what opened it; one that is in the middle already stays.</summary>
    protected void StepTowardsMiddle(float step)
    {
        var height = Transform.AnchoredPosition.Y;
        if (MathF.Abs(height) >= MiddleBand)
            Transform.AnchoredPosition -= new Vector2(0, MathF.CopySign(step, height));
    }

    protected static void ShowUnlessEmpty(Text text, string? content)
    {
        text.SceneObject.SetActive(!string.IsNullOrEmpty(content));
        text.Content = content ?? "";
    }
}
