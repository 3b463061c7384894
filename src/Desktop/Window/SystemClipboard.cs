using Orvex.Engine;
using static SDL.SDL3;

namespace Kettlehelm;

/// <summary>What the player copied, here or in another program.</summary>
sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
