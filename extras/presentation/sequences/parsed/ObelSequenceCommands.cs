using Vesk.attributes;
using Vesk.utils.ids;
using vorn.src.match.sequences;
using zyv.core.commands;
using zyv.core.match.commands;
using zyv.core.match.sequence.commands;

namespace vorn.match;

/// <summary>Plays every sequence without a command of its own, inner ones too, as a <see cref="GenericSequence"/>.</summary>
public class ObelSequenceCommands : SequenceCommands
{
    public override SequenceCommand Create(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children, bool isRoot) =>
        GetCommand(id, name, attributes, children) ?? Generic(id, name, attributes, children);

    public override SequenceCommand Generic(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children) =>
        new GenericSequence(id, name, children);
}
