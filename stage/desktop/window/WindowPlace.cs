namespace Stage.Desktop;

/// <summary>How large a window is, in pixels, and where it stands; without a position, where the player left it.</summary>
/// <remarks>Size and full screen are settings of the game, which remembers them. Only the position is the host's business.</remarks>
public readonly record struct WindowPlace(int Width, int Height, bool IsFullScreen, int? Left = null, int? Top = null)
{
    private const string LeftKey = "window.left";
    private const string TopKey = "window.top";

    /// <summary>The whole monitor in its own size.</summary>
    public static WindowPlace WholeMonitor => new(0, 0, IsFullScreen: true);

    internal bool HasSize => Width > 0 && Height > 0;

    internal WindowPlace WithPositionFrom(Preferences preferences) =>
        Left is null && preferences.TryGet(LeftKey, out int left) && preferences.TryGet(TopKey, out int top)
            ? this with { Left = left, Top = top }
            : this;

    internal void RememberPosition(Preferences preferences)
    {
        if (Left is not { } left || Top is not { } top)
            return;
        preferences.Set(LeftKey, left);
        preferences.Set(TopKey, top);
    }
}
