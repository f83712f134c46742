using Stage;
using Vesk.utils.ids;

namespace ravirorade.match.hints;

/// <summary>
/// Lets choices, drags and the tutorial mark an entity without knowing what shows it. A hint is kept only while the entity has a
/// hinter: one that is set before its view exists is lost.
/// </summary>
public sealed class ZOVHintManager : Component
{
    private readonly Dictionary<EntityID, Entry> hinterMap = [];

    public void RegisterHinter(EntityID entityID, IHinter hinter)
    {
        if (!hinterMap.TryGetValue(entityID, out var entry))
            hinterMap[entityID] = entry = new Entry([], []);
        entry.hinters.Add(hinter);
    }

    /// <summary>The entity's hints go with its last hinter.</summary>
    public void UnRegisterHinter(EntityID entityID, IHinter hinter)
    {
        if (hinterMap.TryGetValue(entityID, out var entry) && entry.hinters.Remove(hinter) && entry.hinters.Count == 0)
            hinterMap.Remove(entityID);
    }

    /// <summary>Tells a registered hinter all that was set so far.</summary>
    public void InitHinterStates(EntityID entityID, IHinter hinter)
    {
        if (!hinterMap.TryGetValue(entityID, out var entry) || !entry.hinters.Contains(hinter))
            return;
        foreach (var (flavor, value) in entry.hintStates)
            hinter.SetHint(flavor, value);
    }

    public void SetHint(EntityID entityID, string flavor, bool value)
    {
        if (!hinterMap.TryGetValue(entityID, out var entry))
            return;
        foreach (var hinter in entry.hinters)
            hinter.SetHint(flavor, value);
        entry.hintStates[flavor] = value;
    }

    public void SetHints(IEnumerable<EntityID> entityIDs, string flavor, bool value)
    {
        foreach (var entityID in entityIDs)
            SetHint(entityID, flavor, value);
    }

    private sealed record Entry(List<IHinter> hinters, Dictionary<string, bool> hintStates);
}
