using zyv.core.account;
using zyv.core.data;

namespace marro.src.account;

/// <summary>The game's way to make an account: in a composition of its own, where more about the player can join it.</summary>
public sealed class MarroAccountProvider : IAccountFactory
{
    public AccountComponent Create(SerializableAccount account)
    {
        var component = new AccountComponent(account);
        _ = new DataComposition(component);
        return component;
    }
}
