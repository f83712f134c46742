using Vesk.utils.ids;
using zyv.core.settings.playerPrefs.definitions;

namespace marro.src.account;

/// <summary>A preference that lists accounts, such as those that the player has blocked.</summary>
public sealed class AccountsPrefDefinition(string key, bool isAccountSetting, List<AccountID> defaultValue)
    : ListPrefDefinition<AccountID>(key, isAccountSetting, defaultValue)
{
    public static new AccountsPrefDefinition UserPref(string key, List<AccountID> defaultValue) =>
        new(key, isAccountSetting: true, defaultValue);

    public static new AccountsPrefDefinition SystemPref(string key, List<AccountID> defaultValue) =>
        new(key, isAccountSetting: false, defaultValue);
}
