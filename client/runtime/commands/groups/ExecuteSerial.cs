using System.Collections;
using Utils;

namespace zyv.core.commands;

/// <summary>Runs several routines one after another, each from the frame on in which the one before ends.</summary>
public class ExecuteSerial(params IEnumerable<IEnumerator> commands) : Command
{
    private readonly List<IEnumerator> commands = [.. commands];

    public override string ToString() => $"ExecuteSerial: ({commands.JoinString(", ")})";

    protected override IEnumerator execute()
    {
        foreach (var command in commands)
        {
            foreach (var wait in command)
                yield return wait;
        }
    }
}
