using Stage;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.session;

namespace zyv.core.account;

/// <summary>Lets the account come and go with the session, and change as the server says.</summary>
/// <remarks>It listens from its making, but only while somebody holds it: hand it to <see cref="AccountProvider.SetSource"/>.</remarks>
public sealed class TrellAccountSource : TrellSource, IAccountSource
{
    private readonly AccountProvider accountProvider;

    public TrellAccountSource(AccountProvider accountProvider, SessionProvider sessionProvider) : base(sessionProvider)
    {
        this.accountProvider = accountProvider;
        sessionProvider.AddListener<SessionProvider.Connected>(onConnected);
        sessionProvider.AddListener<SessionProvider.Disconnected>(onDisconnected);
        sessionProvider.AddListener<AccountPropertiesUpdated>(onAccountPropertiesUpdated);
        sessionProvider.AddListener<AccountPropertyRemoved>(onAccountPropertyRemoved);
        sessionProvider.AddListener<AccountPropertyRemoved2>(onAccountPropertyRemoved);
        if (accountProvider.IsLive() && sessionProvider.Initialized)
            onConnected();
    }

    /// <summary>There is nothing to ask for: the server tells by itself.</summary>
    public void Request()
    {
    }

    public override void Initialize()
    {
    }

    private void onConnected() => accountProvider.Initialize(sessionProvider.Account);

    private void onDisconnected() => accountProvider.Clear();

    private void onAccountPropertiesUpdated(AccountPropertiesUpdated message) =>
        AccountOf(message.AccountID, nameof(onAccountPropertiesUpdated))?.UpdateWith(message.Attributes ?? new());

    private void onAccountPropertyRemoved(AccountPropertyRemoved message) =>
        Remove(message.AccountID, message.Attribute?.Name ?? throw new ArgumentException("Attribute is null."));

    private void onAccountPropertyRemoved(AccountPropertyRemoved2 message) => Remove(message.AccountID, message.Attribute);

    private void Remove(AccountID? accountID, int key) => AccountOf(accountID, nameof(onAccountPropertyRemoved))?.Remove(key);

    /// <summary>None while nobody is logged in.</summary>
    private AccountComponent? AccountOf(AccountID? accountID, string listener)
    {
        if (!accountProvider.Initialized)
        {
            Log.Warning($"{listener}: AccountProvider not initialized.");
            return null;
        }
        return accountProvider.Account.AccountID == accountID
            ? accountProvider.Account
            : throw new ArgumentException("AccountID does not match.");
    }
}
