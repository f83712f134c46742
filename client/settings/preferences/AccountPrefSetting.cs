namespace zyv.core.settings.playerPrefs;

/// <summary>
/// A preference of whoever is logged in, so that players who share a device keep their own. Without an account it can be
/// neither read nor written; its version can always be asked, and there is nothing to revert.
/// </summary>
public sealed class AccountPrefSetting<T>(
    string key, T defaultValue, PrefSetting<T>.Load load, PrefSetting<T>.Store store, PrefSetting<T>.DeleteKey delete,
    IAccountPrefFormatter accountPrefFormatter, IEqualityComparer<T> comparer)
    : PrefSetting<T>(key, defaultValue, load, store, delete, comparer)
{
    private const ulong NoAccount = 0;

    private string accountKey = key;
    private ulong cachedVersion = NoAccount;

    public override ulong Version
    {
        get
        {
            updateAccountID();
            return base.Version;
        }
    }

    protected override string storageKey => accountKey;

    public override void Revert()
    {
        if (accountPrefFormatter.Initialized)
            base.Revert();
    }

    protected override void BeforeUse()
    {
        updateAccountID();
        if (!accountPrefFormatter.Initialized)
            throw new InvalidOperationException("Account Preference cannot be accessed until Account exists.");
    }

    private void updateAccountID()
    {
        var version = accountPrefFormatter.Initialized ? accountPrefFormatter.Version : NoAccount;
        if (version == cachedVersion)
            return;

        cachedVersion = version;
        accountKey = accountPrefFormatter.AccountPrefKey(base.storageKey);
        clearCache();
        // Also with nothing loaded: a view that found no account has to look again.
        markDirty();
    }
}
