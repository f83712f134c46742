using Vesk.attributes;
using Vesk.entities;
using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>Makes the two ends of a sequence for code that runs its content by itself.</summary>
public sealed class SequenceHelper(string name, Match m)
{
    private SequenceID? seq;
    private MutableAttributes? attributes;

    public Match Match => m;

    /// <summary>Sends an attribute with the start of the sequence.</summary>
    public void Has<T>(AttributeDefinition<T> attribute, T? value) =>
        (attributes ??= new MutableAttributes()).SetAttribute(attribute.Factory(value));

    /// <summary>The same with the value that the entity has.</summary>
    public void Copy<T>(AttributeDefinition<T> attribute, Entity e) => Has(attribute, e.GetAttribute(attribute).Value);

    public Action Start() => m.HasAudience ? StartMessage.Send(m) : new NoopAction(m);
    public Action Start(PlayerEntity player) => m.HasAudience ? StartMessage.SendTo(m, player) : new NoopAction(m);
    public Action Stop() => m.HasAudience ? StopMessage.Send(m) : new NoopAction(m);
    public Action Stop(PlayerEntity player) => m.HasAudience ? StopMessage.SendTo(m, player) : new NoopAction(m);

    private StartSequence StartMessage =>
        new() { SequenceID = seq ??= new SequenceID(), Name = name, Attributes = attributes?.AsReadOnly };
    private StopSequence StopMessage => new() { SequenceID = seq ??= new SequenceID(), Name = name };
}
