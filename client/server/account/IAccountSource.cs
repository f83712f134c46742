namespace zyv.core;

/// <summary>Keeps the account of the <see cref="account.AccountProvider"/> up to date.</summary>
public interface IAccountSource
{
    void Request();
}
