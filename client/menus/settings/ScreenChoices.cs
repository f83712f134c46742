using ravirorade.utils;
using Stage;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.util;

namespace ravirorade.settings;

/// <summary>The sizes that settings offer, each as it comes out, and the way to them.</summary>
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

    /// <summary>The words for <see cref="ZOVConstants.QualityLevels"/>.</summary>
    public static string[] QualityNames() => [.. ZOVConstants.QualityLevels.Select(static quality => L.LT($"settings.pc.graphics.{quality.Name}"))];

    /// <summary>The place of the present quality among those. A level that isn't offered shows as the first.</summary>
    public static int Quality() => ZOVConstants.QualityLevels.Index().FirstOrDefault(static entry => entry.Item.Level == Host.Current.Screen.Quality).Index;

    /// <summary>The words for such sizes.</summary>
    public static string[] Names(IEnumerable<ScreenSettings> choices) =>
        [.. choices.Select(static choice => $"{choice.Resolution.Width} x {choice.Resolution.Height}")];

    /// <summary>Does nothing if the screen is so already.</summary>
    public static void Choose(ScreenSettings wish)
    {
        if (wish != Prefs.Screen.Get())
            CommandUtil.Execute(new SetResolutionCommand(wish.Resolution.Width, wish.Resolution.Height, fullScreen: !wish.IsWindowed));
    }

    /// <summary>The full screen takes the monitor as it is, whatever size the window had. Only the list changes the monitor's mode.</summary>
    public static void Choose(bool isWindowed)
    {
        ScreenSettings now = Prefs.Screen.Get();
        if (isWindowed != now.IsWindowed)
            Choose(new ScreenSettings(isWindowed ? now.Resolution : ScreenResolution.Native, isWindowed));
    }
}
