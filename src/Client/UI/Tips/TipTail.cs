/// <summary>The tail of a tip. It keeps the tip clear of what was tapped, and points at that.</summary>
public sealed class TipTail : Component
{
    /// <summary>Between what was tapped and the tail.</summary>
    const float Gap = 12;

    /// <summary>The tail keeps so far from the tip's corners.</summary>
    const float Corner = 50;

    /// <summary>Its foot hides the tip's contour.</summary>
    const float Seam = 4;

    [Stored]
    SceneObject picture = null!;

    Transform? target;

    public void PointAt(SceneObject? tapped) => target = tapped?.Transform;

    protected override void OnLateUpdate()
    {
        var tip = Transform.Parent!;
        picture.SetActive(target != null && tip.Parent is { } screen && StandBeside(target, tip, screen));
    }

    /// <summary>Above the target, or below one in the upper third of the screen. Without room for that the tip stays where it is.</summary>
    bool StandBeside(Transform target, Transform tip, Transform screen)
    {
        var low = screen.ToLocal(target.ToWorld(new(target.Rect.Min, 0)));
        var high = screen.ToLocal(target.ToWorld(new(target.Rect.Max, 0)));
        var middle = (low + high) / 2;
        var half = tip.Size / 2;
        var room = screen.Size / 2 - half - new Vector2(TipView.ScreenMargin);
        var way = half.Y + Transform.Size.Y + Gap;
        var (above, below) = (high.Y + way, low.Y - way);
        var isBelow = below >= -room.Y && (above > room.Y || middle.Y > screen.Size.Y / 6);
        if (!isBelow && above > room.Y)
            return false;

        var place = new Vector2(Math.Clamp(middle.X, -room.X, room.X), isBelow ? below : above);
        tip.AnchoredPosition = place + (tip.Pivot - new Vector2(0.5f)) * tip.Size;
        var side = isBelow ? 1 : -1;
        var aside = Math.Clamp(middle.X - place.X, Corner - half.X, half.X - Corner);
        Transform.LocalPosition = new Vector3(
            (new Vector2(0.5f) - tip.Pivot) * tip.Size + new Vector2(aside, side * (half.Y - Seam + Transform.Size.Y / 2)),
            0
        );
        Transform.LocalScale = new(1, side, 1);
        return true;
    }
}
