using Vesk.utils.ids;
using vorn.src.match.sequences.vornCommands;
using zyv.core.commands;
using zyv.core.match.commands;

namespace vorn.src.match.sequences.marroCommands;

/// <summary>One person hands the device to the other. What follows the hand-over in the sequence waits until it is over.</summary>
[method: SequenceCommandConstructor("PassToPlayer")]
public class PassToPlayerSequence(SequenceID id, string name, List<Command> sequence) : ObelSequence(id, name, sequence)
{
    protected override void build(SequenceBuilder builder)
    {
    }
}
