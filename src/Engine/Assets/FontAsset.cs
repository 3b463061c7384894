namespace Orvex.Engine;

/// <summary>A font file with the fonts that step in for characters it lacks.</summary>
public sealed class FontAsset(byte[] file, string name = "") : Asset
{
    public override string Name { get; set; } = name;

    public List<FontAsset> Fallbacks { get; } = [];

    internal byte[] File { get; } = file;
}
