/// <summary>Turns its object without end.</summary>
public class Rotato_OBJ : Component
{
    /// <summary>Degrees a second around each axis.</summary>
    public Vector3 rotate;

    protected override void OnUpdate() => Transform.LocalAngles += rotate * Clock.Delta;
}
