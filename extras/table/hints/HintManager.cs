using Stage;
using Vesk.utils.ids;

namespace marro;

/// <summary>
/// Lets a script light hints on entities without knowing what shows them. Each entity has one <see cref="Hinter"/>, the latest that
/// registered; one without a hinter is ignored.
/// </summary>
public sealed class HintManager : Component
{
    // The usual strengths: flags that the animators of hint views have.
    public const string Weak = "Weak";
    public const string Hinted = "Hinted";
    public const string Strong = "Strong";

    /// <summary>The usual flavour.</summary>
    public const string Default = "Default";

    private readonly Dictionary<EntityID, Hinter> hinterMap = [];

    public void RegisterHinter(Hinter hinter)
    {
        if (hinter.EntityID is { } id)
            hinterMap[id] = hinter;
    }

    /// <summary>Changes nothing once another hinter has taken its place.</summary>
    public void UnRegisterHinter(Hinter hinter)
    {
        if (hinter.EntityID is { } id && hinterMap.GetValueOrDefault(id) == hinter)
            hinterMap.Remove(id);
    }

    public void SetHint(EntityID entityID, string flavor, string strength, bool value) =>
        hinterMap.GetValueOrDefault(entityID)?.SetHint(flavor, strength, value);

    public void SetHint(IEnumerable<EntityID> entityIDs, string flavor, string strength, bool value)
    {
        foreach (var entityID in entityIDs)
            SetHint(entityID, flavor, strength, value);
    }

    public void SetTrigger(EntityID entityID, string flavor, string trigger) => hinterMap.GetValueOrDefault(entityID)?.SetTrigger(flavor, trigger);

    public void SetTrigger(IEnumerable<EntityID> entityIDs, string flavor, string trigger)
    {
        foreach (var entityID in entityIDs)
            SetTrigger(entityID, flavor, trigger);
    }
}
