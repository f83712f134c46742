using Vesk.utils;
using zyv.core.account;

namespace zyv.core.settings.playerPrefs;

/// <summary>Tells preferences whose they are. The version moves whenever the account may have changed.</summary>
public interface IAccountPrefFormatter : IVersionedModel
{
    /// <summary>Somebody is logged in.</summary>
    bool Initialized { get; }

    /// <summary>The key under which that account keeps its value; without an account the key as it is.</summary>
    string AccountPrefKey(string baseKey);
}

/// <summary>Answers for the account that the scene's provider holds at that moment.</summary>
public sealed class AccountPrefFormatter : IAccountPrefFormatter
{
    public bool Initialized => Provider is { Initialized: true };

    // Another scene may bring a provider of its own, and each counts from 1.
    public ulong Version => Provider is { } provider ? ((ulong)provider.InstanceId << 32) + provider.Version : 0;

    private static AccountProvider? Provider => Finder.TryFind<AccountProvider>();

    public string AccountPrefKey(string baseKey) =>
        Provider is { Initialized: true } provider ? $"{baseKey}.{provider.Account.AccountID}" : baseKey;
}
