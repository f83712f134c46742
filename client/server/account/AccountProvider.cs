using System.Diagnostics.CodeAnalysis;
using zyv.core.data;

namespace zyv.core.account;

/// <summary>Holds the account of whoever is logged in. It is initialized from the login to the logout.</summary>
public class AccountProvider : DataProvider
{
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

    public static AccountProvider Find() => Finder.FindOrThrow<AccountProvider>();

    public void Clear()
    {
        Account = null;
        Initialized = false;
    }
}
