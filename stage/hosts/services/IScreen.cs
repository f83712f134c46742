namespace Stage;

/// <summary>A size that the monitor can show on its whole area. Two with the same size differ by their rate.</summary>
public readonly record struct ScreenMode(int Width, int Height, float RefreshRate);

/// <summary>The window or the whole screen that the game fills. All sizes are pixels.</summary>
public interface IScreen
{
    int Width { get; }

    int Height { get; }

    /// <summary>0 when the device doesn't tell.</summary>
    float Dpi { get; }

    bool IsFullScreen { get; }

    /// <summary>The part that no cut-out or rounded corner hides. A window is safe all over.</summary>
    Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>What the monitor offers for the full screen; its own size is the last.</summary>
    IReadOnlyList<ScreenMode> FullScreenModes { get; }

    /// <summary>0 to 2; higher looks better and costs more.</summary>
    int Quality { get; set; }

    /// <summary>At the lowest <see cref="Quality"/> there are no particles and no soft shadows.</summary>
    bool IsPlain => Quality <= 0;

    /// <summary>A new picture waits for the monitor, so that it never tears. Only a graphics card can do that.</summary>
    bool WaitsForVerticalSync { get; set; }

    /// <summary>Keeps the monitor on while nobody touches anything.</summary>
    bool StaysAwake { get; set; }

    /// <summary>
    /// Where the caret is while the player types; the system shows its own aids to typing beside it. With none, keys bring no text.
    /// </summary>
    Rect? TypingPlace { get; set; }

    /// <summary>Whether a keyboard is drawn on the screen, over the game. No desktop has one.</summary>
    bool IsKeyboardVisible { get; }

    bool ShowsCursor { get; set; }

    /// <summary>Whether a window would come out at this size: the desktop has room for it and its frame, and it isn't too small to read.</summary>
    bool CanBeWindow(int width, int height);

    /// <summary>In force one frame later.</summary>
    void Resize(int width, int height, bool fullScreen);

    /// <summary>None for the system's own arrow.</summary>
    void SetCursor(Sprite? picture);
}
