using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.platform.authentication;

namespace zyv.core.account;

public static class AccountExtensions
{
    /// <summary>With the digits that tell it from others of the same name: "Ada+1234".</summary>
    public static string FullName(this AccountComponent account) =>
        $"{account.GetAttribute(CoreAttributes.ScreenName).Value}+{account.GetAttribute(CoreAttributes.ScreenNameID).Value}";

    /// <summary>The account that a token stands for: all that the client learns of it at a login.</summary>
    public static SerializableAccount ToSerializableAccount(this PlatformToken token)
    {
        var attributes = new MutableAttributes();
        Take("ScreenName", CoreAttributes.ScreenName);
        Take("ScreenNameID", CoreAttributes.ScreenNameID);
        return new SerializableAccount { AccountID = new AccountID(token.AccountID!), Username = token.Username, Attributes = attributes };

        void Take(string key, AttributeDefinition<string> definition)
        {
            if (token.Attributes?.ClientAttributes?.TryGetValue(key, out var value) == true)
                attributes.GetAttribute(definition).Value = value as string;
        }
    }
}
