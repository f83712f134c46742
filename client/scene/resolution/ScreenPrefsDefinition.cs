/*
 * Keeps the size of the screen and the window switch as one preference, spread over three stored
 * values. The static TryGet, Store and DeleteKey each get their keys from GetKeys and leave the
 * size to ScreenResolutionPrefDefinition. createSetting hands these three to the setting, together
 * with Default rather than the empty value that the base constructor receives.
 */
using zyv.core.settings;
using zyv.core.settings.playerPrefs;
using zyv.core.settings.playerPrefs.definitions;

namespace zyv.core.util;

/// <summary>
/// The screen as the player left it, stored as width, height and a switch. No namespace goes into its keys: the window opens
/// before any configuration is read.
/// </summary>
public sealed class ScreenPrefsDefinition : PrefDefinition<ScreenSettings>
{
    public const string KEY = "video.screen";

    private readonly ScreenSettings? givenDefault;

    /// <summary>By default the whole monitor, in its own size.</summary>
    public ScreenPrefsDefinition(ISetting<string>? namespaceSetting)
        : base(KEY, isAccountSetting: false, default, namespaceSetting: namespaceSetting)
    {
    }

    public ScreenPrefsDefinition(ScreenSettings defaultValue, ISetting<string>? namespaceSetting) : this(namespaceSetting) =>
        givenDefault = defaultValue;

    public ScreenPrefsDefinition(ScreenResolution resolution, bool isWindowed, ISetting<string>? namespaceSetting)
        : this(new ScreenSettings(resolution, isWindowed), namespaceSetting)
    {
    }

    /// <summary>
    /// Evaluated at each read rather than stored: without a given default, it asks the monitor for
    /// its size at that moment.
    /// </summary>
    protected override ScreenSettings Default => givenDefault ?? new ScreenSettings(ScreenResolution.Native, IsWindowed: false);

    /// <summary>
    /// "video.screen" gives "video.screen.resolution" and "video.screen.windowed". The first is
    /// only a stem, to which the size adds its own ".x" and ".y".
    /// </summary>
    public static void GetKeys(string key, out string rezKey, out string isWinKey) =>
        (rezKey, isWinKey) = ($"{key}.resolution", $"{key}.windowed");

    public static bool TryGet(string key, out ScreenSettings value)
    {
        value = default;
        GetKeys(key, out var rezKey, out var isWinKey);
        // All three stored values must be there. If one is missing, the caller gets false and an
        // empty value, never a mixture.
        if (!ScreenResolutionPrefDefinition.TryGet(rezKey, out var resolution) || !PrefStorage.TryGetBool(isWinKey, out var isWindowed))
            return false;
        value = new ScreenSettings(resolution, isWindowed);
        return true;
    }

    public static void Store(string key, ScreenSettings value)
    {
        GetKeys(key, out var rezKey, out var isWinKey);
        ScreenResolutionPrefDefinition.Store(rezKey, value.Resolution);
        PrefStorage.SetBool(isWinKey, value.IsWindowed);
    }

    public static void DeleteKey(string key)
    {
        GetKeys(key, out var rezKey, out var isWinKey);
        ScreenResolutionPrefDefinition.DeleteKey(rezKey);
        PrefStorage.DeleteKey(isWinKey);
    }

    protected override PrefSetting<ScreenSettings> createSetting() =>
        new(Key, Default, TryGet, Store, DeleteKey, EqualityComparer<ScreenSettings>.Default);
}
