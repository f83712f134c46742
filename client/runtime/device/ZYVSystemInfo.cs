namespace zyv.core;

public static class ZYVSystemInfo
{
    /// <inheritdoc cref="DeviceUniqueIdentifier"/>
    public static string deviceUniqueIdentifier => DeviceUniqueIdentifier.ID;
}
