/// <summary>The small movements of the battle's views. A transform has one at a time.</summary>
public static class Motions
{
    /// <summary>Jumps to a size and settles back.</summary>
    public static void Pop(this Transform transform, float size, float seconds = 0.24f)
    {
        Tween.StopOf(transform);
        transform.SetScale(size);
        _ = new Tween(seconds, t => transform.SetScale(float.Lerp(size, 1, t)), transform);
    }

    /// <summary>From where it stands when the tween starts.</summary>
    public static Tween MoveTo(this Transform transform, Vector2 place, float seconds) =>
        Tween
            .To(
                () => new(transform.AnchoredPosition, 0),
                at => transform.AnchoredPosition = new(at.X, at.Y),
                new Vector3(place, 0),
                seconds,
                transform
            )
            .SetEase(Ease.Linear);

    public static void SetScale(this Transform transform, float size) => transform.LocalScale = new(size, size, 1);

    /// <summary>The point of a bent way that leans towards <paramref name="bend"/>.</summary>
    public static Vector3 Curve(Vector3 from, Vector3 bend, Vector3 to, float t) =>
        Vector3.Lerp(Vector3.Lerp(from, bend, t), Vector3.Lerp(bend, to, t), t);
}
