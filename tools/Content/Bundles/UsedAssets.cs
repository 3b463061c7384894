/*
 * Passes lookups on to the source folder and records the paths that were found; BundleStep uses
 * one instance per bundle and derives the needed bundles from Paths.
 */
using Orvex.Engine;

namespace Kettlehelm.Content.Bundles;

/// <summary>Notes which assets a template asks for.</summary>
sealed class UsedAssets(SourceFolder assets) : IAssetSource
{
    public HashSet<string> Paths { get; } = [];

    public EngineObject? Find(string path, Type type) => Note(path, assets.Find(path, type));

    public SpriteAtlas? FindAtlas(string set) => Note(assets.PathOfAtlas(set), assets.FindAtlas(set));

    T? Note<T>(string path, T? asset)
        where T : EngineObject
    {
        // A missing asset has no bundle to depend on.
        if (asset != null)
            Paths.Add(path);
        return asset;
    }
}
