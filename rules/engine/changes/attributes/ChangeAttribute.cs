using Vesk.attributes;
using Vesk.entities;
using Vesk.json.events;
using Vesk.messages;

namespace Vesk.actions;

/// <summary>Gives the target's attribute a value and tells the players, even if it is the value that it had.</summary>
public sealed class ChangeAttribute<T>(AttributeDefinition<T> attribute, T value, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        var target = Target;
        target.SetAttribute(attribute, value);
        if (Match.HasAudience)
            yield return News(target).Send(Match);
    }

    protected internal override bool executeAtOnce()
    {
        if (Match.HasAudience)
            return false;
        Target.SetAttribute(attribute, value);
        return true;
    }

    // No message carries an attribute without a value, so to the players it is gone.
    private NetworkMessageEvent News(Entity target) => value is null
        ? new AttributeRemoved { EntityID = target.EntityID, AttrDefKey = attribute.Key }
        : new AttributeModified { EntityID = target.EntityID, Attribute = attribute.Factory(ValueCopy<T>.Of(value)) };
}

/// <summary>Takes the attribute off the target, which then shows its archetype's value again.</summary>
public sealed class RemoveAttribute<T>(AttributeDefinition<T> attribute, Match m) : Action(m)
{
    public override IEnumerable<Action> execute()
    {
        var target = Target;
        target.RemoveAttribute(attribute);
        if (Match.HasAudience)
            yield return new AttributeRemoved { EntityID = target.EntityID, AttrDefKey = attribute.Key }.Send(Match);
    }
}
