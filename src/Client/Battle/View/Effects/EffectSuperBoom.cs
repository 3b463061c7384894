/// <summary>The blast of a cross bomb. An arm shows only where it has a tile to reach.</summary>
public class EffectSuperBoom : Component
{
    // The template sets these.
    public SceneObject LeftObj = null!;
    public SceneObject RightObj = null!;
    public SceneObject UpObj = null!;
    public SceneObject DownObj = null!;
}
