/*
 * Reads and writes the system's clipboard through SDL, with null read as empty text.
 */
using static SDL.SDL3;

namespace Stage.Desktop;

internal sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
