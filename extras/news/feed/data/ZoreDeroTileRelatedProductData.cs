using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.duzaRozuv.data;

/// <summary>The products that an offer of the shop is about.</summary>
public sealed class ZoreDeroTileRelatedProductData(IEnumerable<ArchetypeID> relatedIDs) : DataComponent
{
    public IReadOnlySet<ArchetypeID> RelatedIDs { get; } = relatedIDs.ToHashSet();

    public override string ToString() => $"ZoreDeroTileRelatedProductData - {string.Join(", ", RelatedIDs)}";
}
