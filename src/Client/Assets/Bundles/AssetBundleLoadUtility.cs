namespace Orvex.Assets;

/// <summary>
/// How an asset's path becomes the name of its bundle, and its name in there. Only the letters A to Z have small forms here.
/// </summary>
public static class AssetBundleLoadUtility
{
    public const string manifestAssetBundle = "assetbundles";
    public const string manifestAssetName = "AssetBundleManifest";
    const string AssetRoot = "assets/";

    public static string ResourcesRelativeFileToAssetBundleName(string relativeFile) =>
        ToLower(CustomStartsWith(relativeFile, AssetRoot) ? $"{relativeFile}.bundle" : $"assets/resources/{relativeFile}.bundle")
            .Replace(' ', '_');

    public static string RelativeFileToAssetName(string relativeFile, string ext) =>
        CustomStartsWith(relativeFile, AssetRoot) ? ToLower($"{relativeFile}{ext}") : $"assets/resources/{relativeFile}{ext}";

    public static string RelativeFileToAssetBundleName(string relativeFile)
    {
        var name = ToLower(relativeFile).Replace(' ', '_');
        var point = name.LastIndexOf('.');
        return $"{(point > 0 ? name[..point] : name)}.bundle";
    }

    public static string NormalizePath(string path) => ToLower(path).Replace('\\', '/');

    public static string GetAtlasAssetBundleName(string atlas) => ToLower($"assets/gameassets/atlas/{atlas}.bundle");

    public static string GetRemoteAtlasAssetBundleName(string atlas) => ToLower($"assets/gameassets_add/atlas/{atlas}.bundle");

    /// <summary>Whether one of the two begins with the other.</summary>
    public static bool CustomStartsWith(string a, string b) =>
        a.StartsWith(b, StringComparison.Ordinal) || b.StartsWith(a, StringComparison.Ordinal);

    /// <summary>Whether one of the two ends with the other.</summary>
    public static bool CustomEndsWith(string a, string b) =>
        a.EndsWith(b, StringComparison.Ordinal) || b.EndsWith(a, StringComparison.Ordinal);

    /// <summary>Gives a material the shader that the game itself has under that name.</summary>
    public static void FixShaders(EngineObject? asset, Type type)
    {
        if (type == typeof(Material) && asset is Material material && ShaderManager.FindShader(material.Shader.Name) is { } shader)
            material.Shader = shader;
    }

    /// <summary>Objects need no repair.</summary>
    public static void FixShaders(SceneObject obj, bool withChildren) { }

    /// <summary>Small letters for A to Z; other languages' rules would break paths.</summary>
    public static string ToLower(string text) => string.Create(text.Length, text, static (target, source) =>
        {
            for (var i = 0; i < source.Length; i++)
                target[i] = char.IsAsciiLetterUpper(source[i]) ? (char)(source[i] | 32) : source[i];
        });
}
