/*
 * Sorts the device into a class by asking ZYVApplication for its platform, so a pretended platform
 * changes the answer too.
 */
namespace zyv.core;

/// <summary>Names and numbers go to the analytics service.</summary>
public enum DeviceType
{
    Unknown = 0,
    Handheld = 1,
    Console = 2,
    Desktop = 3,
}

public static class ZYVSystemInfo
{
    /// <inheritdoc cref="DeviceUniqueIdentifier"/>
    public static string deviceUniqueIdentifier => DeviceUniqueIdentifier.ID;

    /// <summary>
    /// A platform that none of the three tests names ends up as Unknown.
    /// </summary>
    public static DeviceType deviceType =>
        ZYVApplication.isDesktop ? DeviceType.Desktop
        : ZYVApplication.isMobilePlatform ? DeviceType.Handheld
        : ZYVApplication.isConsolePlatform ? DeviceType.Console
        : DeviceType.Unknown;
}
