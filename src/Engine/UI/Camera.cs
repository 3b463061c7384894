using System.Numerics;

namespace Orvex.Engine;

/// <summary>Looks straight at the scene; decides which piece of the world fills the screen.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> active = [];

    /// <summary>Half the height of the visible piece of the world.</summary>
    public float OrthographicSize = 5;

    /// <summary>The enabled cameras in the order in which they were enabled.</summary>
    public static IReadOnlyList<Camera> Active => active;

    /// <summary>World units to layout pixels of the first enabled camera; without any, one unit is one pixel around the middle.</summary>
    internal static Matrix4x4 ViewMatrix =>
        active.Count > 0 ? active[0].WorldToScreenMatrix : Matrix4x4.CreateTranslation(new Vector3(Screen.Size / 2, 0));

    public Matrix4x4 WorldToScreenMatrix
    {
        get
        {
            var position = Transform.Position;
            return Matrix4x4.CreateTranslation(-position.X, -position.Y, 0)
                * Matrix4x4.CreateScale(Screen.Height / (2 * OrthographicSize))
                * Matrix4x4.CreateTranslation(new Vector3(Screen.Size / 2, 0));
        }
    }

    public Vector2 WorldToScreen(Vector3 world)
    {
        var point = Vector3.Transform(world, WorldToScreenMatrix);
        return new(point.X, point.Y);
    }

    /// <summary>The world point in the plane z = 0 under a screen point.</summary>
    public Vector3 ScreenToWorld(Vector2 screen)
    {
        Matrix4x4.Invert(WorldToScreenMatrix, out var inverse);
        var world = Vector3.Transform(new Vector3(screen, 0), inverse);
        return world with { Z = 0 };
    }

    protected internal override void OnEnable() => active.Add(this);

    protected internal override void OnDisable() => active.Remove(this);
}
