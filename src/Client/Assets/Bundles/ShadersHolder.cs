/// <summary>Lists the shaders that the bundles' assets use.</summary>
public class ShadersHolder : Component
{
    public Shader[] List = [];
}
