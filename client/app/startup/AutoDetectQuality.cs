using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.util;

namespace marro;

/// <summary>
/// Gives a weak device the lowest quality, unless the player has chosen one. It asks the <see cref="MemoryWatchdog"/>, which
/// must be there already.
/// </summary>
public sealed class AutoDetectQuality : Component, IOnCreated
{
    private const int Lowest = 0;

    public void OnCreated()
    {
        if (Prefs.QualityPreference < 0 && IsWeak(Finder.FindOrThrow<MemoryWatchdog>()) && QualityUtil.Apply(Lowest, applyExpensiveChanges: true))
            Prefs.QualityPreference.Set(Lowest);
    }

    private static bool IsWeak(MemoryWatchdog device) => device.IsCpuMinSpecDevice() || device.isMemoryMinSpecDevice();
}
