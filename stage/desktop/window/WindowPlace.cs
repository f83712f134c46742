namespace Stage.Desktop;

/// <summary>Where a window stands and how large it is, in pixels.</summary>
public readonly record struct WindowPlace(int Width, int Height, bool IsFullScreen, int? Left = null, int? Top = null)
{
    private const string Prefix = "window.";

    /// <summary>The whole monitor in its own size.</summary>
    public static WindowPlace WholeMonitor => new(0, 0, IsFullScreen: true);

    /// <summary>As the player left it, or the whole monitor the first time.</summary>
    internal static WindowPlace Remembered(Preferences preferences) =>
        preferences.TryGet(Prefix + "width", out int width) && preferences.TryGet(Prefix + "height", out int height)
            ? new WindowPlace(
                width,
                height,
                preferences.TryGet(Prefix + "fullscreen", out int fullScreen) && fullScreen != 0,
                preferences.TryGet(Prefix + "left", out int left) ? left : null,
                preferences.TryGet(Prefix + "top", out int top) ? top : null)
            : WholeMonitor;

    internal void Remember(Preferences preferences)
    {
        preferences.Set(Prefix + "width", Width);
        preferences.Set(Prefix + "height", Height);
        preferences.Set(Prefix + "fullscreen", IsFullScreen ? 1 : 0);
        if (Left is { } left && Top is { } top)
        {
            preferences.Set(Prefix + "left", left);
            preferences.Set(Prefix + "top", top);
        }
    }
}
