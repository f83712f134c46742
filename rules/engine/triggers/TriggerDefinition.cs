using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk.triggers;

/// <summary>An entity that acts by itself in certain phases of the match.</summary>
public abstract class TriggerDefinition : Entity
{
    /// <summary>The phase in which it last acted.</summary>
    protected int trigger;

    protected TriggerDefinition(Match m, string name, PlayerEntity? owningPlayer) : base(m, owningPlayer, null, name) { }
    protected TriggerDefinition(SerializedEntity se, Match m, Entity? parent) : base(se, m, parent) { }

    public override SerializedEntity Serialize()
    {
        SetAttribute(CoreAttributes.EntityIDAttribute, GetEntityID());
        return base.Serialize();
    }

    /// <summary>Called for each trigger of a restored match: the place to set its callback again.</summary>
    public virtual void InitializeTrigger(Trigger trigger) { }

    /// <summary>What else happens when a player causes the phase.</summary>
    public virtual IEnumerable<Action> AbilityTriggered(EntityID playerEntityID) => [];

    /// <summary>Acts in a phase. Fit to be the callback of a <see cref="Trigger"/>.</summary>
    public virtual IEnumerable<Action> Trigger(int phase, Match match, Context context)
    {
        trigger = phase;
        foreach (var action in GetEffects(match, context))
            yield return action;
        foreach (var action in AbilityTriggered(context.Source.EntityID))
            yield return action;
    }

    public abstract CostAction Cost(Match match, Context context);
    public virtual IEnumerable<Action> GetEffects(Match match, Context context) => [];

    /// <summary>Under which name the clients play what it does.</summary>
    public virtual string getSequenceName() => "OnEquip";

    /// <summary>The identifier under which it is saved.</summary>
    public abstract EntityID GetEntityID();
}
