using SDL;
using static SDL.SDL3;

namespace Stage.Desktop;

// The system turns keys into text only while a field wants it: otherwise its aids to typing would open over the game and swallow keys.
internal sealed unsafe partial class Window
{
    private Rect? toldTypingPlace;

    public Rect? TypingPlace { get; set; }

    /// <summary>To call between two frames, so that the way from one field to the next ends nothing.</summary>
    public void FollowTyping()
    {
        if (TypingPlace == toldTypingPlace)
            return;
        if (TypingPlace is { } place)
        {
            var (corner, size) = (new Vector2(place.Left, Height - place.Top) / PixelDensity, place.Size / PixelDensity);
            var area = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)size.X, h = (int)size.Y };
            SDL_SetTextInputArea(Handle, &area, 0);
            if (toldTypingPlace is null)
                SDL_StartTextInput(Handle);
        }
        else
        {
            SDL_StopTextInput(Handle);
        }
        toldTypingPlace = TypingPlace;
    }
}
