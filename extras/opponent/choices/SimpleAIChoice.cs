using Vesk.utils.ids;

namespace Vesk.entities.ai;

/// <summary>A target with its rank, for a player that needn't build the answer yet.</summary>
public sealed record SimpleAIChoice(EntityID? target, int rank)
{
    /// <summary>Whether nothing better was found.</summary>
    public bool IsDefaultChoice => rank == -1 && target is null;
}
