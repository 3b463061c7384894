namespace Orvex.Engine;

/// <summary>Where a template finds the assets it names.</summary>
public interface IAssetSource
{
    /// <summary>The asset with that path and extension in small letters; null when there is none.</summary>
    EngineObject? Find(string path, Type type);

    /// <summary>All sprites of an icon set; null when there is no such set.</summary>
    SpriteAtlas? FindAtlas(string set);
}
