using Vesk.attributes;
using Vesk.entities;

namespace Vesk.actions;

/// <summary>Changes an attribute of the target to a value that depends on the one it has.</summary>
public abstract class UpdateAttribute<T>(AttributeDefinition<T> attribute, Match m) : InstantAction(m)
{
    protected readonly AttributeDefinition<T> attribute = attribute;

    /// <summary>
    /// Always a new list or map, never the old one changed: saves and messages still hold that.
    /// </summary>
    protected abstract T NewValue(Entity target);

    protected override void Do()
    {
        var target = Target;
        target.SetWithNews(attribute, NewValue(target));
    }
}
