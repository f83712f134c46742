/*
 * Carries a shop offer's hint and product ids as the feed gave them, except that a missing list
 * becomes an empty one, so readers can loop over it unchecked.
 */
using zyv.core.data;

namespace zyv.core.duzaRozuv.data;

/// <summary>To whom an offer of the shop is made.</summary>
public sealed class ZoreDeroPredicateData(string? hint, string? productId, IReadOnlyList<string>? productIds) : DataComponent
{
    public string? Hint { get; } = hint;
    public string? ProductId { get; } = productId;
    public IReadOnlyList<string> ProductIds { get; } = productIds ?? [];

    public override string ToString() => $"ZoreDeroPredicateData - {Hint}: {ProductId} [{string.Join(", ", ProductIds)}]";
}
