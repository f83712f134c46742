using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages.effect;

namespace Vesk.messages;

/// <summary>Plays a visual effect where the target lies. Without a target nothing happens.</summary>
public sealed class PlayFXAt(string fxName, Match match) : Action(match)
{
    private MutableAttributes? attributes;

    /// <summary>Sends an attribute with the effect.</summary>
    public PlayFXAt WithAttribute<T>(AttributeDefinition<T> attribute, T value)
    {
        (attributes ??= new MutableAttributes()).SetAttribute(attribute.Factory(value));
        return this;
    }

    public override IEnumerable<Action> execute()
    {
        if (Match.HasAudience && CurrentContext!.TargetIs<Entity>())
            yield return new PlayFX { LocationID = Target.EntityID, FXName = fxName, Attributes = attributes }.Play(Match);
    }

    protected internal override bool executeAtOnce() => !Match.HasAudience;
}
