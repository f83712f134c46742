/*
 * Hands absolute addresses to SDL to open; a refusal is only logged.
 */
using static SDL.SDL3;

namespace Stage.Desktop;

internal sealed class SystemBrowser : IBrowser
{
    public void Open(Uri address)
    {
        if (!SDL_OpenURL(address.AbsoluteUri))
            Log.Warning($"The browser could not be opened: {SDL_GetError()}");
    }
}
