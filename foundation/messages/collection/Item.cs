/*
 * Holds the data of one owned card under its JSON names; the collection messages and
 * ProductsOpened carry arrays of it.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.commerce;

namespace zyv.core.collection;

/// <summary>One card that a player owns.</summary>
public class Item
{
    [JsonName("itemID")] public ItemID? ItemID;
    [JsonName("ownerID")] public AccountID? OwnerID;
    [JsonName("archetypeID")] public ArchetypeID? ArchetypeID;
    [JsonName("lockID")] public Guid? LockID;
    [JsonName("created")] public long Created;
    [JsonName("isTradable")] public bool IsTradable;
    [JsonName("name")] public string? Name;
    [JsonName("invoiceID")] public Guid? InvoiceID;
    [JsonName("attributes")] public ReadOnlyAttributes? Attributes;

    /// <summary>
    /// GetType makes a derived class print its own name. Fields that are null leave an empty place:
    /// without a lock the text reads "LockId: , Created: 0".
    /// </summary>
    public override string ToString() =>
        $"{GetType().FullName}, ItemId: {ItemID}, OwnerId: {OwnerID}, ArchetypeId: {ArchetypeID}, LockId: {LockID}, Created: {Created}, "
        + $"IsTradable: {IsTradable}, Name: {Name}, InvoiceId: {InvoiceID}, Attributes: {Attributes}";
}
