using System.Diagnostics.CodeAnalysis;
using zyv.core.data;

namespace zyv.core.account;

/// <summary>Makes the client's account of the record that a login brought, with whatever a game keeps beside it.</summary>
public interface IAccountFactory
{
    AccountComponent Create(SerializableAccount account);
}

/// <summary>Holds the account of whoever is logged in. It is initialized from the login to the logout.</summary>
/// <remarks>Its version moves when the account comes or goes. For changes within the account, watch that one's version.</remarks>
public class AccountProvider : DataProvider, IAsyncData<AccountComponent>
{
    private IAccountFactory? factory;
    private IAccountSource? source;

    [AllowNull]
    public AccountComponent Account
    {
        get => Initialized && field is not null ? field : throw new InvalidOperationException();
        set
        {
            field = value;
            markDirty();
        }
    }

    public AccountComponent Data => Account;

    public static AccountProvider Find() => Finder.FindOrThrow<AccountProvider>();

    public void SetFactory(IAccountFactory newFactory) => factory = newFactory;

    /// <summary>This also keeps the source alive, which the hub that it listens to does not.</summary>
    public void SetSource(IAccountSource newSource) => source = newSource;

    public void Initialize(SerializableAccount account)
    {
        Account = (factory ?? throw Lacks("factory", nameof(SetFactory))).Create(account);
        Initialized = true;
    }

    public void Request() => (source ?? throw Lacks("source", nameof(SetSource))).Request();

    public void Clear()
    {
        Account = null;
        Initialized = false;
    }

    private static InvalidOperationException Lacks(string what, string remedy) => new($"The account provider has no {what}. Call {remedy} first.");
}
