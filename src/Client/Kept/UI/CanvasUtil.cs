/// <summary>Converts between the screen, the world and the units of a rectangle.</summary>
public static class CanvasUtil
{
    /// <summary>
    /// Without a camera, the world's X and Y are taken as screen coordinates as they stand.
    /// </summary>
    public static Vector2 WorldToLocalInRect(Transform rectTran, Vector3 worldPos, Camera? camera) =>
        ToLocal(rectTran, camera == null ? new(worldPos.X, worldPos.Y) : camera.WorldToScreen(worldPos), "WorldToLocalInRect failed!");

    public static Vector2 ScreenToLocalInRect(Transform rectTran, Vector3 screenPos, Camera? camera) =>
        ToLocal(rectTran, new(screenPos.X, screenPos.Y), "ScreenToLocalInRect failed!");

    public static Vector3 ScreenToWorldInRect(Transform rectTran, Vector3 screenPos, Camera? camera)
    {
        // The local point gets depth 0, so the result lies in the rectangle's own plane.
        if (HitTest.ToLocal(rectTran, new(screenPos.X, screenPos.Y)) is { } local)
            return rectTran.ToWorld(new(local, 0));
        LogHub.Error("ScreenToWorldInRect failed!");
        return Vector3.Zero;
    }

    /// <summary>
    /// Zero is also a valid local point, so a caller cannot tell failure from the result; only the
    /// log shows it.
    /// </summary>
    static Vector2 ToLocal(Transform rectTran, Vector2 screenPos, string failure)
    {
        if (HitTest.ToLocal(rectTran, screenPos) is { } local)
            return local;
        LogHub.Error(failure);
        return Vector2.Zero;
    }
}
