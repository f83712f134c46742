using System.Collections;
using Vesk.utils.ids;
using vorn.src.match.sequences.vornCommands;
using zyv.core.commands;
using zyv.core.match.commands;

namespace vorn.src.match.sequences.marroCommands;

/// <summary>Plays the sequences within it side by side, and beside them all its other commands as one more.</summary>
[method: SequenceCommandConstructor("RunParallel")]
public class RunParallelSequence(SequenceID id, string name, List<Command> sequence) : ObelSequence(id, name, sequence)
{
    protected override IEnumerator executeSequence()
    {
        List<Command> parts = [.. Sequence.OfType<ObelSequence>()];
        if (Sequence.Where(static command => command is not ObelSequence).ToList() is { Count: > 0 } others)
            parts.Add(new ParseAndRunSequenceCommand(others, Name));

        try
        {
            yield return new ExecuteParallel(parts);
        }
        finally
        {
            // They run on the executor, which outlives the table.
            foreach (var part in parts)
                part.Dispose();
        }
    }

    protected override void build(SequenceBuilder builder)
    {
    }
}
