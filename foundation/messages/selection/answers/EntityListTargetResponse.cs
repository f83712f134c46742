using Utils;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.targetresponse;

/// <summary>The entities chosen in one step. Two answers are equal when they choose the same ones, in any order.</summary>
public class EntityListTargetResponse : TargetResponse
{
    [JsonName("entityList")] public EntityID[] EntityList;
    [JsonName("name")] public string name = nameof(EntityListTargetResponse);

    public EntityListTargetResponse() => EntityList = [];
    public EntityListTargetResponse(IEnumerable<EntityID>? entityIds) => EntityList = entityIds?.ToArray() ?? [];
    public EntityListTargetResponse(EntityID[]? entityIds) => EntityList = entityIds ?? [];

    public override bool Equals(object? obj) =>
        obj is EntityListTargetResponse other && ListUtil.HasSameContents(EntityList, other.EntityList);

    public override int GetHashCode()
    {
        // A sum doesn't depend on the order.
        var hash = 0;
        foreach (var id in EntityList)
            hash = unchecked(hash + id.GetHashCode());
        return hash;
    }

    public override string ToString() => $"[EntityListTargetResponse {StringUtil.JoinString(EntityList, ", ")}]";
}
