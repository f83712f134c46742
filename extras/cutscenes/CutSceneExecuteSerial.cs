using System.Collections;
using zyv.core.commands;

namespace marro;

/// <summary>Plays actions one after another, until one says that it was the last.</summary>
public sealed class CutSceneExecuteSerial(IEnumerable<CutSceneCommand> commands) : Command
{
    private readonly List<CutSceneCommand> commands = [.. commands];

    protected override IEnumerator execute()
    {
        foreach (var command in commands)
        {
            foreach (var wait in command)
                yield return wait;
            if (!command.cc.ShouldContinue)
                yield break;
        }
    }
}
