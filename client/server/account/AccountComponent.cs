using Vesk.utils.ids;

namespace zyv.core.account;

/// <summary>A player's account, as the client knows it.</summary>
public class AccountComponent(AccountID accountID)
{
    public AccountID AccountID => accountID;
}
