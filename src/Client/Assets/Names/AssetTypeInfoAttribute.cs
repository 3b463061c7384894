/// <summary>Where the assets of a type lie, with {0} for the name, and their extension.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class AssetTypeInfoAttribute(string assetPath, string extension) : Attribute
{
    public string AssetPath { get; set; } = assetPath;

    public string Extension { get; set; } = extension;
}
