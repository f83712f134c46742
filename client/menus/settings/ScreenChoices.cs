using Stage;
using zyv.core.util;

namespace ravirorade.settings;

/// <summary>The sizes that the settings offer. Each comes out as it is listed.</summary>
internal static class ScreenChoices
{
    // A monitor may report no size but its own.
    private static readonly ScreenResolution[] CommonWindows =
        [new(1024, 640), new(1280, 720), new(1280, 800), new(1440, 900), new(1600, 900), new(1920, 1080), new(1920, 1200), new(2560, 1440), new(3200, 1800)];

    /// <summary>Of the window, or else of the full screen. What the screen is now is always among them.</summary>
    public static List<ScreenSettings> All()
    {
        var now = ScreenSettings.Current;
        var modes = ScreenResolution.FullScreens.Where(ScreenResolutionUtil.DefaultFilterWithNative);
        var sizes = now.IsWindowed ? modes.Union(CommonWindows).Where(static size => Host.Current.Screen.CanBeWindow(size.Width, size.Height)) : modes;
        return [.. sizes.Select(size => new ScreenSettings(size, now.IsWindowed)).Union([now]).OrderBy(static choice => choice.Resolution)];
    }
}
