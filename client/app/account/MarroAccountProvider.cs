using Vesk.attributes;
using zyv.core.account;
using zyv.core.data;
using zyv.core.settings.serverSettings;

namespace marro.src.account;

/// <summary>The game's way to make an account: in a composition of its own, beside the settings that the server keeps for it.</summary>
public sealed class MarroAccountProvider : IAccountFactory
{
    public AccountComponent Create(SerializableAccount account)
    {
        var component = new AccountComponent(account);
        _ = new DataComposition(component, new ServerSettingsData(component.GetAttribute(JYAttributes.AccountSettings)));
        return component;
    }
}
