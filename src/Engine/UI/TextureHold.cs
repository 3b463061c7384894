namespace Orvex.Engine;

/// <summary>Keeps the texture that a component shows alive, whatever becomes of the bundle it came from.</summary>
struct TextureHold
{
    Texture? held;

    /// <summary>Lets go of the texture before. Null holds nothing.</summary>
    public void Set(Texture? texture)
    {
        if (ReferenceEquals(texture, held))
            return;
        texture?.Hold();
        held?.Release();
        held = texture;
    }
}
