/*
 * Gives the GUID held by TypedID a kind of its own, so the compiler keeps accounts apart from
 * other IDs.
 */
namespace Vesk.utils.ids;

/// <summary>Names a player account.</summary>
public sealed class AccountID : TypedID
{
    public static readonly AccountID Empty = new(Guid.Empty);

    public AccountID() : base(Guid.NewGuid()) { }
    public AccountID(string id) : base(id) { }
    public AccountID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new AccountID(guid);
}
