/// <summary>Paths of assets by name, for loading by path and extension.</summary>
public static class ResourcePath
{
    /// <summary>
    /// The extension is left out because loading takes it separately: "Shop" gives
    /// "Assets/GameAssets/GameUIPrefab/Shop", to go with ".prefab".
    /// </summary>
    public static string GetUITemplatePath(string name) => $"Assets/GameAssets/GameUIPrefab/{name}";

    public static string GetEffectForBattlePath(string name) => $"Assets/GameAssets/EffectForBattle/{name}";

    public static string GetEffectForUIPath(string name) => $"Assets/GameAssets/EffectForUI/{name}";

    public static string GetSoundPath(string name) => $"Assets/GameAssets/Sound/{name}";

    public static string GetMusicPath(string name) => $"Assets/GameAssets/Music/{name}";

    public static string GetIconObjectDictionaryPath(string name) => $"Assets/GameAssets/IconObjectDictionary/{name}";

    /// <summary>
    /// The folders repeat those in AssetType's attributes, so a moved folder must be changed in
    /// both places.
    /// </summary>
    public static string GetSkeletonPath(string name) => $"Assets/GameAssets/Skeleton/{name}";
}
