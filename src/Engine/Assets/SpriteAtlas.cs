/*
 * Keeps the sprites of a set with the texture they share, and finds them through an index by name
 * that is built once, at construction.
 */
namespace Orvex.Engine;

/// <summary>The sprites of one icon set, drawn on one texture.</summary>
public sealed class SpriteAtlas(Texture texture, IReadOnlyList<Sprite> sprites, string name = "") : Asset
{
    /// <summary>
    /// Two sprites of one name make the constructor throw.
    /// </summary>
    readonly Dictionary<string, Sprite> byName = sprites.ToDictionary(static s => s.Name);

    public override string Name { get; set; } = name;

    public Texture Texture { get; } = texture;

    public IReadOnlyList<Sprite> Sprites { get; } = sprites;

    public Sprite? Find(string sprite) => byName.GetValueOrDefault(sprite);

    internal override void DestroySelf()
    {
        base.DestroySelf();
        Texture.Release();
    }
}
