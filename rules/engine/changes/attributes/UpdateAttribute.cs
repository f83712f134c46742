using Vesk.attributes;
using Vesk.entities;

namespace Vesk.actions;

/// <summary>Changes an attribute of the target to a value that depends on the one it has.</summary>
public abstract class UpdateAttribute<T>(AttributeDefinition<T> attribute, Match m) : Action(m)
{
    protected readonly AttributeDefinition<T> attribute = attribute;

    /// <summary>
    /// Always a new list or map, never the old one changed: saves and messages still hold that.
    /// </summary>
    protected abstract T NewValue(Entity target);

    public override IEnumerable<Action> execute()
    {
        yield return new ChangeAttribute<T>(attribute, NewValue(Target), Match);
    }

    protected internal override bool executeAtOnce()
    {
        if (Match.HasAudience)
            return false;
        var target = Target;
        target.SetAttribute(attribute, NewValue(target));
        return true;
    }
}
