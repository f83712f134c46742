using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.match;

namespace marro.src.account;

/// <summary>Who plays at this device, with or without a login.</summary>
public static class AccountUtils
{
    /// <summary>That of whoever is logged in, or else the first of this device's own.</summary>
    public static AccountID GetLocalAccountID() =>
        AccountProvider.Find() is { Initialized: true } provider ? provider.Account.AccountID : GetPlayerAccountID(0);

    /// <summary>The id that this device keeps for that seat of its offline games.</summary>
    public static AccountID GetPlayerAccountID(int player) => new(Finder.FindOrThrow<SaveMetaDataProvider>().GetOfflineGuid(player));
}
