/*
 * Makes a sprite the mouse cursor, painted at the window's display scale and kept until SetCursor
 * gets another sprite, or null for the system's default.
 */
using SDL;
using Stage.Drawing;
using static SDL.SDL3;

namespace Stage.Desktop;

// The picture under the player's hand.
internal sealed unsafe partial class Window
{
    private Sprite? cursorPicture;
    private SDL_Cursor* cursor;

    /// <summary>The sprite's pivot is the point that clicks.</summary>
    public void SetCursor(Sprite? picture)
    {
        if (ReferenceEquals(picture, cursorPicture))
            return;
        DropCursor();
        // Set only after DropCursor, which clears this field.
        cursorPicture = picture;
        if (picture is null)
            return;

        var scale = SDL_GetWindowDisplayScale(Handle);
        using var pixels = SpritePixels.Of(picture, scale);
        var surface = SDL_CreateSurfaceFrom(
            pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes);
        // The pivot's Y counts from the bottom, SDL's from the top: of 32 rows, Y = 1 clicks in
        // row 0 and Y = 0 in row 31.
        cursor = SDL_CreateColorCursor(
            surface, (int)(picture.Pivot.X * (pixels.Width - 1)), (int)((1 - picture.Pivot.Y) * (pixels.Height - 1)));
        SDL_DestroySurface(surface);
        SDL_SetCursor(cursor);
    }

    private void DropCursor()
    {
        if (cursor is null)
            return;
        // The default takes over first, so that the cursor destroyed next is no longer in use.
        SDL_SetCursor(SDL_GetDefaultCursor());
        SDL_DestroyCursor(cursor);
        cursor = null;
        cursorPicture = null;
    }
}
