/// <summary>Finds shaders by name and changes the look of whole pieces of the interface.</summary>
public static class ShaderManager
{
    const string HolderPath = "assets/gameassets/firstload/shadersholder";
    const string PlainAlpha = "_PLAIN_ALPHA";

    static readonly string[] shaderNames =
    [
        "",
        ShaderNames.ImageGray,
        "UI/White",
        "Skeleton/Skeleton Fill2",
        "UI/BlendImageEffect",
        "Skeleton/Skeleton Fill2",
        "Skeleton/SkeletonGraphic",
        ShaderNames.ImageGray,
        ShaderNames.ImageGrayAndColor,
        "Particles/Additive",
    ];

    static Dictionary<string, Shader>? shaderHolder;

    /// <summary>Learns the shaders that only the bundles have. The engine's own need no warming up.</summary>
    public static void InitShaders()
    {
        var holder = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(HolderPath, ".prefab");
        if (holder == null || holder.GetComponent<ShadersHolder>() is not { } shaders)
            return;
        shaderHolder = [];
        foreach (var shader in shaders.List)
            shaderHolder.TryAdd(shader.Name, shader);
    }

    public static Shader? FindShader(string name)
    {
        var shader = Find(name);
        if (shader is null)
            LogHub.Error($"###shader not find {name}");
        return shader;
    }

    /// <summary>Gives every visible picture and figure on and below the node a material of its own with that look.</summary>
    public static void SetEffect(SceneObject node, ShaderType type)
    {
        if (type is < ShaderType.None or >= ShaderType.Count)
            return;
        var shader = Find(shaderNames[(int)type]);
        foreach (var graphic in node.GetComponentsBelow<Drawable>())
        {
            if (graphic is Text or Particles or Trail)
                continue;
            graphic.Material = shader is null ? null : new Material(shader);
            if (type is ShaderType.ColorFill or ShaderType.ColorGraphic)
                graphic.Material.IfAlive()?.SetKeyword(PlainAlpha, true);
        }
    }

    static Shader? Find(string name) => Shader.Find(name) ?? shaderHolder?.GetValueOrDefault(name);
}
