using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.triggers;

/// <summary>
/// An entity's wish to act in a phase of the match. It is saved with the match, the callback isn't: after a restore the
/// owner binds it again.
/// </summary>
public sealed class Trigger
{
    [JsonName("phase")] public int phase;

    /// <summary>The entity that owns the trigger.</summary>
    [JsonName("source")] public EntityID? source;

    /// <summary>Gives the owner's actions. Its type is the rules engine's, which this layer doesn't know.</summary>
    public Delegate? onTrigger;

    public Trigger() { }

    public Trigger(EntityID source, int p, Delegate? ot)
    {
        this.source = source;
        phase = p;
        onTrigger = ot;
    }
}
