using Stage;
using zyv.core;
using zyv.core.platformdependent;

namespace marro.src.platform;

/// <summary>
/// Tells a phone from a tablet by the size of the screen, once. Even the smallest window is larger than a phone, so on a
/// desktop the platform is "Tablet", and never "Desktop".
/// </summary>
[PlatformUtil]
public sealed class VornPlatformUtil : IPlatformUtil
{
    public const uint UNINITIALIZED = PlatformUtil.UNINITIALIZED;
    public const uint TABLET = 1;
    public const uint PHONE = 2;
    public const uint DESKTOP = 3;
    public const uint SWITCH = 4;
    public const uint DEFAULT = TABLET;

    private const float LargestPhoneInches = 6.5f;

    private uint currentPlatform = UNINITIALIZED;

    public string[] Platforms { get; } = ["Uninitialized", "Tablet", "Phone", "Desktop", "Switch"];

    public uint CurrentPlatform
    {
        get => currentPlatform == UNINITIALIZED ? currentPlatform = DecideByScreen() : currentPlatform;
        set
        {
            currentPlatform = value;
            ZYVPlayerPrefs.SetInt("PreviewPlatform", (int)value);
        }
    }

    public uint DefaultPlatform => DEFAULT;

    public string CurrentPlatformAsString => Platforms[CurrentPlatform];

    private static uint DecideByScreen()
    {
        var inches = PlatformUtil.GetDiagonalScreenSize();
        var platform = inches > LargestPhoneInches ? TABLET : PHONE;
        Log.Info(FormattableString.Invariant($"[Platform] Diagonal android screen size {inches}"));
        Log.Info($"[Platform] Selecting platform {platform}");
        return platform;
    }
}
