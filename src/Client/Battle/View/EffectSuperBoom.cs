/// <summary>The blast of a cross bomb. An arm shows only where it has a tile to reach.</summary>
public class EffectSuperBoom : Component
{
    // The template sets these.
    public SceneObject LeftObj = null!, RightObj = null!, UpObj = null!, DownObj = null!;
}
