using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.account;

/// <summary>A player's account, as the client knows it. Its version moves with its name and its attributes.</summary>
public class AccountComponent(AccountID accountID, MutableAttributes attributes, string? username) : AttributeBagComponent
{
    private ulong version = 1;

    public AccountComponent(SerializableAccount account) : this(
        account.AccountID ?? throw new ArgumentException("The account has no ID.", nameof(account)),
        (MutableAttributes?)account.Attributes ?? new MutableAttributes(),
        account.Username)
    {
    }

    public AccountID AccountID => accountID;

    /// <summary>The name to log in with. Other players see <see cref="CoreAttributes.ScreenName"/>.</summary>
    public string? Username { get; private set; } = username;

    public override ulong Version => version;

    protected override ReadOnlyAttributes View => attributes.AsReadOnly;

    [return: NotNullIfNotNull(nameof(account))]
    public static implicit operator ReadOnlyAttributes?(AccountComponent? account) => account?.View;

    public void UpdateUsername(string? newName)
    {
        if (Username == newName)
            return;
        Username = newName;
        version++;
    }

    public void UpdateWith(IEnumerable<IAttribute> changed)
    {
        attributes.UpdateWith(changed);
        version++;
    }

    /// <inheritdoc cref="Remove(int)"/>
    public void Remove(IAttributeDefinition definition) => Remove(definition.Key);

    /// <summary>The attribute stays, without values: views may hold on to it.</summary>
    public void Remove(int key)
    {
        attributes.ClearAttribute(key);
        version++;
    }

    /// <summary>It shares the attributes, but counts its versions for itself.</summary>
    public override DataComponent Clone() => new AccountComponent(AccountID, attributes, Username);

    public override IEnumerator<IAttribute> GetEnumerator() => attributes.GetEnumerator();
}
