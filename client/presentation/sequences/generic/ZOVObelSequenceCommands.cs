using marro;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.commands;
using zyv.core.match.sequence.commands;

namespace ravirorade.obel;

/// <summary>The game's choice: every sequence without a command of its own, inner ones too, is an <see cref="ObelGenericSequence"/>.</summary>
public class ZOVObelSequenceCommands : SequenceCommands
{
    public override SequenceCommand Create(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children, bool isRoot) =>
        GetCommand(id, name, attributes, children) ?? Generic(id, name, attributes, children);

    public override SequenceCommand Generic(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children) =>
        new ObelGenericSequence(id, name, children);
}
