using Stage;
using Stage.Desktop;
using zyv.core.util;

namespace Tricks;

/// <summary>
/// Opens the window as the player left it. The values are those of <c>Prefs.Screen</c>, read here from the bare file: settings
/// need a host, and the host needs its window first.
/// </summary>
internal static class RememberedWindow
{
    public static WindowPlace In(Preferences preferences)
    {
        ScreenPrefsDefinition.GetKeys(ScreenPrefsDefinition.KEY, out var sizeKey, out var windowedKey);
        ScreenResolutionPrefDefinition.GetKeys(sizeKey, out var widthKey, out var heightKey);
        return preferences.TryGet(widthKey, out int width) && preferences.TryGet(heightKey, out int height)
            && preferences.TryGet(windowedKey, out int windowed)
                ? new WindowPlace(width, height, IsFullScreen: windowed == 0).AsItWasMeant(preferences)
                : WindowPlace.WholeMonitor;
    }
}
