using System.Collections;

namespace zyv.core.commands;

/// <summary>Starts a command and doesn't wait for it.</summary>
public class AsyncCommand(Command command) : Command
{
    public bool AsyncCompleted => command.Completed;

    protected override IEnumerator execute()
    {
        CommandUtil.Execute(command);
        yield break;
    }
}
