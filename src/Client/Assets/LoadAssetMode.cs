/// <summary>Where assets come from.</summary>
public enum LoadAssetMode
{
    None = 0,
    Resource = 1,
    Editor = 2,
    PackageAssetBundle = 3,

    /// <summary>Downloaded bundles first, then the ones of the package. The game always runs so.</summary>
    LocalAssetBundle = 4,
}
