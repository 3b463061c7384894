namespace Orvex.Engine;

/// <summary>A font file with the fonts that step in for characters it lacks. After them come those of the machine.</summary>
public sealed class FontAsset(byte[] file, string name = "") : Asset
{
    FontFace? face;
    bool opened;

    /// <summary>The font of texts that have none of their own.</summary>
    public static FontAsset? Default { get; set; }

    public override string Name { get; set; } = name;

    public List<FontAsset> Fallbacks { get; } = [];

    /// <summary>Null when the file is no font.</summary>
    internal FontFace? Face
    {
        get
        {
            if (opened)
                return face;
            opened = true;
            face = FontFace.FromBytes(file);
            if (face is null)
                LogHub.Error($"'{Name}' is no font.");
            return face;
        }
    }

    /// <summary>The first face that has the character; null when neither the game nor the machine knows it.</summary>
    internal FontFace? FaceWith(int character)
    {
        if (Face is { } own && own.Has(character))
            return own;
        foreach (var fallback in Fallbacks)
            if (fallback.Face is { } found && found.Has(character))
                return found;
        return SystemFonts.Find(character);
    }
}
