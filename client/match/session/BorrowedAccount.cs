using marro.src.account;
using Stage;
using Vesk.utils.ids;
using zyv.core.account;

namespace ravirorade.match.vesk;

/// <summary>Makes one of a match's people the local account, until it is disposed.</summary>
internal sealed class BorrowedAccount : IDisposable
{
    private readonly AccountProvider provider = AccountProvider.Find();
    private readonly AccountID? person;
    private readonly AccountComponent earlier;
    private readonly AccountComponent borrowed;

    /// <param name="person">With none, the account stays.</param>
    public BorrowedAccount(AccountID? person)
    {
        this.person = person;
        if (!provider.Initialized)
            provider.Initialize(new SerializableAccount { AccountID = AccountUtils.GetLocalAccountID() });
        earlier = provider.Account;
        if (person is not null && person != earlier.AccountID)
            provider.Initialize(new SerializableAccount { AccountID = person });
        borrowed = provider.Account;
    }

    /// <summary>Whether the match is played in another name than the device's player has.</summary>
    public bool IsAnothers => borrowed != earlier;

    /// <summary>
    /// For whoever lets the player log in or out at the table. A match on this device goes on in the name in which it began, or a win
    /// would count for nobody.
    /// </summary>
    public static void Renew()
    {
        if (Scenes.Find<ZOVVeskOfflineMatch>() is not { Account: { } account } table)
            return;
        account.Dispose();
        table.Account = new BorrowedAccount(account.person);
    }

    /// <summary>If somebody has logged in or out since, that stands.</summary>
    public void Dispose()
    {
        if (IsAnothers && provider.Initialized && provider.Account == borrowed)
            provider.Account = earlier;
    }
}
