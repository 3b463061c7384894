namespace Orvex.UI;

/// <summary>Sprites that code picks by their number.</summary>
public sealed class SpriteHolder : Component
{
    public Sprite[] sprites = [];
}
