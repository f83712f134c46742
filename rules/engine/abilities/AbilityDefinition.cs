using Networking.selection.targetinformation;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk.entities;

/// <summary>
/// Something that a player can choose to use. It lies in the tree like any entity, so that a request can offer it, and
/// knows its targets, its price and its actions.
/// </summary>
public abstract class AbilityDefinitionForGame<MatchType> : Entity where MatchType : Match
{
    protected AbilityDefinitionForGame(MatchType m, string name, PlayerEntity? owningPlayer) : base(m, owningPlayer, null, name) { }
    protected AbilityDefinitionForGame(SerializedEntity se, MatchType m, Entity? parent) : base(se, m, parent) { }

    /// <summary>What the ability does. The context's target is the <c>TargetResponseQueue</c> of the player's answer.</summary>
    public abstract IEnumerable<Action> Action(Match match, Context context);

    /// <summary>What it costs to use. A price that needs targets takes them from the head of the same queue.</summary>
    public abstract CostAction Cost(Match match, Context context);

    /// <summary>The steps that the player answers after choosing the ability.</summary>
    public virtual IEnumerable<TargetInformation> Targets(Match match, Context context) => [];

    /// <summary>The kind of ability, the same for all of one class.</summary>
    public abstract AbilityID GetAbilityID();

    /// <summary>Under whom a request offers the ability.</summary>
    public virtual EntityID GetSourceEntityID() => EntityID;

    /// <summary>A name for whoever shows the ability.</summary>
    public virtual string? GetAbilityKind() => null;

    public override MutableAttributes SerializeAttributes()
    {
        SetAttribute(CoreAttributes.AbilityIDAttribute, GetAbilityID());
        return base.SerializeAttributes();
    }

    public override string ToString() => $"{Name} [{EntityID}]";
}

/// <summary>An ability that works in any match.</summary>
public abstract class AbilityDefinition : AbilityDefinitionForGame<Match>
{
    protected AbilityDefinition(Match m, string name, PlayerEntity? owningPlayer) : base(m, name, owningPlayer) { }
    protected AbilityDefinition(SerializedEntity se, Match m, Entity? parent) : base(se, m, parent) { }
}
