using System.Collections;
using Vesk.utils.ids;
using zyv.core.commands;

namespace zyv.core.match.sequence.commands;

/// <summary>Plays its children one after another, each from the frame on in which the one before ends.</summary>
public class SerialSequence(SequenceID id, string name, List<Command> sequence) : SequenceCommand(id, name, sequence)
{
    protected override IEnumerator executeSequence()
    {
        preExecute();
        foreach (var wait in new ExecuteSerial(Sequence))
            yield return wait;
    }

    protected virtual void preExecute()
    {
    }
}
