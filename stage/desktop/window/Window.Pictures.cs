/*
 * Hands sprites to the system as mouse cursor and window icon. Both are painted into a bitmap and
 * wrapped in a surface, which can go at once because SDL copies its pixels. Only the cursor is
 * held on to, until SetCursor gets another sprite or null.
 */
using SDL;
using SkiaSharp;
using Stage.Drawing;
using static SDL.SDL3;

namespace Stage.Desktop;

// Pictures that the system shows for us: the cursor and the window's icon.
internal sealed unsafe partial class Window
{
    private const float IconSide = 128;

    private Sprite? cursorPicture;
    private SDL_Cursor* cursor;

    public bool IsKeyboardVisible => false;

    public bool ShowsCursor
    {
        get => SDL_CursorVisible();
        set => _ = value ? SDL_ShowCursor() : SDL_HideCursor();
    }

    /// <summary>The sprite's pivot is the point that clicks.</summary>
    public void SetCursor(Sprite? picture)
    {
        if (ReferenceEquals(picture, cursorPicture))
            return;
        DropCursor();
        cursorPicture = picture;
        if (picture is null)
            return;

        var scale = SDL_GetWindowDisplayScale(Handle);
        using var pixels = SpritePixels.Of(picture, scale);
        var surface = SurfaceOver(pixels);
        // The cast cuts fractions off: in 32 columns a pivot X of 0.5 gives 15.5 and clicks in
        // column 15.
        cursor = SDL_CreateColorCursor(
            surface, (int)(picture.Pivot.X * (pixels.Width - 1)), (int)((1 - picture.Pivot.Y) * (pixels.Height - 1)));
        SDL_DestroySurface(surface);
        SDL_SetCursor(cursor);
    }

    public void SetIcon(Sprite picture)
    {
        // Scales by width alone: a sprite 64 wide is painted at 2, and its height follows.
        using var pixels = SpritePixels.Of(picture, IconSide / picture.Area.Width);
        var surface = SurfaceOver(pixels);
        SDL_SetWindowIcon(Handle, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>
    /// The surface borrows the bitmap's memory, so destroy it before the bitmap goes.
    /// </summary>
    private static SDL_Surface* SurfaceOver(SKBitmap pixels) =>
        SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes);

    private void DropCursor()
    {
        if (cursor is null)
            return;
        SDL_SetCursor(SDL_GetDefaultCursor());
        SDL_DestroyCursor(cursor);
        cursor = null;
        // Forgotten too, or SetCursor would take the same sprite for one still shown.
        cursorPicture = null;
    }
}
