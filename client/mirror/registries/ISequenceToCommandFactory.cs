using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.sequence.commands;

namespace zyv.core.match.commands;

/// <summary>Turns a sequence whose children are commands already into the command that plays it.</summary>
public interface ISequenceToCommandFactory
{
    /// <summary>None if the name has no command of its own.</summary>
    SequenceCommand? Create(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children, bool isRoot);

    /// <summary>A command that can play any sequence.</summary>
    SequenceCommand Generic(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children);
}
