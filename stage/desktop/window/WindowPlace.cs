namespace Stage.Desktop;

/// <summary>How large a window is, in pixels, and where it stands; without a position, where the player left it.</summary>
/// <remarks>Size and full screen are settings of the game, which remembers them. The rest is in the host's <see cref="WindowMemory"/>.</remarks>
public readonly record struct WindowPlace(int Width, int Height, bool IsFullScreen, int? Left = null, int? Top = null)
{
    /// <summary>The whole monitor in its own size.</summary>
    public static WindowPlace WholeMonitor => new(0, 0, IsFullScreen: true);

    /// <summary>All the room that the desktop has for a window.</summary>
    public static WindowPlace Maximised => new() { IsMaximised = true };

    public bool IsMaximised { get; private init; }

    internal bool HasSize => Width > 0 && Height > 0;

    /// <summary>
    /// For the size and mode that the game has stored. Pixels that were only the monitor's give way to what the player chose:
    /// the monitor may be another one today.
    /// </summary>
    public WindowPlace AsItWasMeant(Preferences preferences) => new WindowMemory(preferences) switch
    {
        { HasOwnMode: false } when IsFullScreen => WholeMonitor,
        { IsMaximised: true } when !IsFullScreen => Maximised,
        _ => this,
    };
}
