using Stage;

namespace zyv.core.util;

/// <summary>How the game stands on the monitor: its size, and whether in a window or on the full screen.</summary>
public readonly record struct ScreenSettings(ScreenResolution Resolution, bool IsWindowed)
{
    public static ScreenSettings Current => new(ScreenResolution.Current, IsWindowed: !Host.Current.Screen.IsFullScreen);

    public override string ToString() => $"{Resolution} {(IsWindowed ? "in a window" : "on the full screen")}";
}
