/// <summary>Fades its object on its way under what hangs from the top of the screen.</summary>
public sealed class FadesAtTop : Component
{
    /// <summary>So far below the screen's top its middle begins to fade.</summary>
    public float From;

    /// <summary>So far below it nothing is left.</summary>
    public float To;

    CanvasGroup group = null!;

    protected override void OnCreate() => group = EngineUtil.TouchComponent<CanvasGroup>(SceneObject);

    protected override void OnLateUpdate()
    {
        var screen = Transform.Root;
        var depth = screen.Rect.Max.Y - screen.ToLocal(Transform.ToWorld(new(Transform.Rect.Center, 0))).Y;
        group.Alpha = Math.Clamp((depth - To) / (From - To), 0, 1);
    }
}
