using System.Collections;
using Vesk.utils.ids;
using vorn.src.match.sequences.vornCommands;
using zyv.core.commands;
using zyv.core.match.sequence.commands;

namespace vorn.src.match.sequences;

/// <summary>A sequence that may edit the list of its commands, and then leaves it to a <see cref="ParseAndRunSequenceCommand"/>.</summary>
public abstract class ObelSequence(SequenceID id, string name, List<Command> sequence) : SequenceCommand(id, name, sequence)
{
    protected override IEnumerator executeSequence()
    {
        var builder = new SequenceBuilder(Sequence);
        build(builder);
        return new ParseAndRunSequenceCommand([.. builder], Name).OnTheExecutor();
    }

    protected abstract void build(SequenceBuilder builder);
}

/// <summary>Plays its commands as they came.</summary>
public class GenericSequence(SequenceID id, string name, List<Command> sequence) : ObelSequence(id, name, sequence)
{
    protected override void build(SequenceBuilder builder)
    {
    }
}

/// <summary>Runs none of its commands.</summary>
public class NoopSequence(SequenceID id, string name, List<Command> sequence) : SequenceCommand(id, name, sequence)
{
    protected override IEnumerator executeSequence()
    {
        yield break;
    }
}
