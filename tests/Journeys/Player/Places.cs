using System.Numerics;

namespace Kettlehelm.Journeys;

/// <summary>Where things are: on the screen, in layout pixels from its lower left corner, and in the scene's tree.</summary>
static class Places
{
    public static Rect WholeScreen => new(Vector2.Zero, Screen.Size);

    public static Rect OnScreen(this Transform transform) => transform.OnScreen(transform.Rect);

    /// <param name="area">In the object's own units.</param>
    public static Rect OnScreen(this Transform transform, Rect area)
    {
        var matrix = transform.ToScreen();
        var center = Vector2.Transform(area.Center, matrix);
        var size =
            Vector2.Abs(new Vector2(matrix.M11, matrix.M12)) * area.Width + Vector2.Abs(new Vector2(matrix.M21, matrix.M22)) * area.Height;
        return new(center - size / 2, size);
    }

    public static Matrix3x2 ToScreen(this Transform transform) => transform.LocalToWorld.Flat() * Camera.ViewMatrix.Flat();

    /// <summary>What the screen's edges and the masks above it leave of an area; null when nothing.</summary>
    public static Rect? Unmasked(this Transform transform, Rect area)
    {
        var left = area.Within(WholeScreen);
        foreach (var mask in transform.Above<Mask>())
            left = left?.Within(mask.Transform.OnScreen(mask.Area));
        return left;
    }

    public static Rect? Within(this Rect area, Rect frame)
    {
        var min = Vector2.Max(area.Min, frame.Min);
        var max = Vector2.Min(area.Max, frame.Max);
        return min.X <= max.X && min.Y <= max.Y ? new(min, max - min) : null;
    }

    /// <summary>How far an area reaches out of a frame, sideways and up or down.</summary>
    public static Vector2 Beyond(this Rect area, Rect frame) =>
        Vector2.Max(Vector2.Zero, Vector2.Max(frame.Min - area.Min, area.Max - frame.Max));

    /// <summary>The object itself and those above it, the nearest first.</summary>
    public static IEnumerable<Transform> Lineage(this Transform transform)
    {
        for (var at = transform; at is not null; at = at.Parent)
            yield return at;
    }

    /// <summary>The live components of that kind on the objects above, the nearest first.</summary>
    public static IEnumerable<T> Above<T>(this Transform transform)
        where T : class =>
        transform.Lineage().Skip(1).SelectMany(static at => at.SceneObject.Components).Where(static c => c.IsLive).OfType<T>();

    /// <summary>The window, screen, tip or service dialog that an object belongs to.</summary>
    public static Transform View(this Transform transform) =>
        transform.Lineage().First(static at => at.Parent is not { } layer || layer.Parent is { Name: "UIRoot" });

    /// <summary>On the map that the player moves and zooms, or hovering over it.</summary>
    public static bool IsOnMap(this Transform transform) =>
        GlobalConstants.ScreenMoveCtl?.TargetTf is { } map && transform.Lineage().Any(at => at == map || at.Name == "ScreenContainer");

    /// <summary>The object's name; for a window, screen or tip, its class.</summary>
    public static string PlainName(this Transform transform) =>
        (transform.Parent?.Parent is { Name: "UIRoot" } ? ClassOf(transform) : null)?.Name ?? transform.Name.Replace("(Clone)", "");

    /// <summary>The windows and screens that are open.</summary>
    public static IEnumerable<IWindow> OpenWindows() =>
        new[] { WindowManager.Navigator, ScreenManager.Navigator }
            .OfType<WindowNavigator>()
            .SelectMany(static navigator => navigator.ActiveWindows.Where(navigator.IsOpen).Select(navigator.GetWindow))
            .OfType<IWindow>();

    /// <summary>The names from its view down to the object.</summary>
    public static string PathName(this Transform transform)
    {
        var view = transform.View();
        return string.Join('/', transform.Lineage().TakeWhile(at => at != view).Append(view).Reverse().Select(PlainName));
    }

    static Type? ClassOf(Transform view) =>
        OpenWindows().FirstOrDefault(window => window.ViewRoot == view.SceneObject)?.GetType()
        ?? view.SceneObject.Components.Select(static c => c.GetType())
            .FirstOrDefault(static type => type.Name.Contains("Tip") || type.Name.StartsWith("Window", StringComparison.Ordinal));
}
