using localization;
using Stage;
using zyv.core;
using zyv.core.platformdependent;
using zyv.core.util;

namespace vorn.analytics;

/// <summary>What events tell of the device. No name in it leads to its owner.</summary>
internal static class ReportedDevice
{
    // No device tells it here.
    private const int GraphicsId = 0;

    /// <summary>What its own clock shows, whatever the time zone, in milliseconds since 1970.</summary>
    public static long LocalTime => Host.Current.Time.GetLocalNow().DateTime.ToUnixTimeMilliseconds();

    public static int Quality => Host.Current.Screen.Quality;

    /// <summary>A model, or on a computer what is in it.</summary>
    public static string Generation => ZYVApplication.isMobilePlatform ? Facts.Model : $"{Facts.Processor} & {Facts.Graphics} ({GraphicsId})";

    private static DeviceFacts Facts => Host.Current.Device;

    /// <summary>Density and diagonal count only where they decide how a hand reaches over the screen.</summary>
    public static void AddScreen(Dictionary<string, object?> data)
    {
        var screen = ScreenResolution.Current;
        data.Add("screenWidth", screen.Width);
        data.Add("screenHeight", screen.Height);
        data.Add("screenDpi", ZYVApplication.isMobilePlatform ? Density : -1);
        data.Add("screenDiagonalInches", ZYVApplication.isMobilePlatform ? PlatformUtil.GetDiagonalScreenSize() : -1);
    }

    public static void AddHardware(Dictionary<string, object?> data)
    {
        data.Add("device_id", DeviceUniqueIdentifier.ID);
        data.Add("os", Facts.System);
        data.Add("memory_size", Facts.SystemMemoryInMegabytes);
        data.Add("device_type", ZYVSystemInfo.deviceType);
        data.Add("device_model", Facts.Model);
        data.Add("language", TextLocalization.SystemLocale);
        data.Add("client_version", ClientVersion.Version);
    }

    private static float Density => Host.Current.Screen.Dpi is > 0 and var known ? known : -1;
}
