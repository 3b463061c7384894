/// <summary>Keeps the default font supplied with the fallback font that the player's language needs.</summary>
public class DoFont
{
    const string DefaultFont = "Title_Regular SDF";
    const string OwnFallback = "OpenSans_ExtraBold SDF";
    const string Extension = ".asset";

    static readonly string[] _allFontNames =
    [
        "droidsansfallbackbold_sdf",
        "droidsansfallbackbold_sdf_1",
        "gothica1-black_sdf",
        "gothica1-medium_sdf",
        "tahomabd_sdf",
    ];

    public static readonly DoFont Instance = new();

    public string rootAssetDir = "assets/gameassets/fonts/";

    readonly bool _dofilter = false;
    FontAsset? _defAsset;

    /// <summary>Gives the default font the fallback of the current language and drops the others.</summary>
    public void AdjustFont()
    {
        Reset();
        attachOnly(
            ClientData.Instance.Language switch
            {
                "Chinese" => "DroidSansFallbackBold SDF",
                "Korean" => "GothicA1-Medium SDF",
                _ => "",
            }
        );
    }

    public void AttachAllFont()
    {
        foreach (var font in new[] { "DroidSansFallbackBold SDF", "GothicA1-Black SDF", "GothicA1-Medium SDF", "tahomabd SDF" })
            attachOnly(font);
    }

    /// <summary>The bundle name to load, or an empty text for a font bundle that is not to be loaded.</summary>
    public string FilterFont(string s)
    {
        if (!_dofilter)
            return s;
        return _allFontNames.Any(s.Contains) ? "" : s.ToLowerInvariant();
    }

    public void Reset()
    {
        if (Default is not { } font)
            return;
        foreach (var fallback in font.Fallbacks.Where(f => f != null && f.Name != OwnFallback).ToArray())
        {
            font.Fallbacks.Remove(fallback);
            AssetManager.Instance.UnloadAsset(fallback, false);
        }
    }

    FontAsset? Default => _defAsset == null ? _defAsset = FontAsset.Default = loadTMFAsset(DefaultFont) ?? FontAsset.Default : _defAsset;

    void attachOnly(string fontName)
    {
        if (fontName.Length == 0 || Default is not { } font || font.Fallbacks.Any(f => f != null && f.Name.Contains(fontName)))
            return;
        if (loadTMFAsset(fontName) is { } fallback)
            font.Fallbacks.Add(fallback);
    }

    FontAsset? loadTMFAsset(string resourceRelativeFile) =>
        AssetManager.Instance.LoadOneAssetItemWithPathAndExt<FontAsset>(rootAssetDir + resourceRelativeFile, Extension);
}
