using System.Text;
using Stage;
using zyv.core.settings.playerPrefs.definitions;

namespace zyv.core.settings.playerPrefs;

/// <summary>
/// A text that nobody is to read in the preferences file. It always belongs to the device, and its default is none or empty.
/// </summary>
/// <param name="findSalt">Asked when there is a text. The salt is all that is secret about the key; none while it is out of reach.</param>
public sealed class EncryptedStringPrefDefinition(
    string key, Func<string?> findSalt, bool isAccountSetting, string? defaultValue, ISetting<string>? namespaceSetting = null)
    : PrefDefinition<string?>(key, isAccountSetting, defaultValue, namespaceSetting: namespaceSetting)
{
    private const int ShortestSalt = 8;

    public EncryptedStringPrefDefinition(
        string key, string salt, bool isAccountSetting, string? defaultValue, ISetting<string>? namespaceSetting = null)
        : this(key, Padded(salt), isAccountSetting, defaultValue, namespaceSetting)
    {
    }

    public static EncryptedStringPrefDefinition SystemPref(
        string key, string salt, string? defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, salt, isAccountSetting: false, defaultValue, namespaceSetting);

    public static EncryptedStringPrefDefinition UserPref(
        string key, string salt, string? defaultValue, ISetting<string>? namespaceSetting = null) =>
        new(key, salt, isAccountSetting: true, defaultValue, namespaceSetting);

    protected override PrefSetting<string?> createSetting() =>
        new EncryptedSetting(Key, Default, () => findSalt() is { } salt ? Encoding.UTF8.GetBytes(salt) : null, namespaceSetting);

    private static Func<string> Padded(string salt)
    {
        if (salt.Length < ShortestSalt)
            Log.Warning("salt must be at least a length of 8, salt will be padded with = characters");
        return () => salt.PadRight(ShortestSalt, '=');
    }
}
