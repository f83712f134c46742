using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>Runs a command and says so in the log, once, when it takes longer than it should. It never stops it.</summary>
public class TimedWarningCommand(Command command, float warnAfter, string message, bool asError) : Command
{
    protected override IEnumerator execute()
    {
        CommandUtil.Execute(command);
        var end = Clock.UnscaledTime + warnAfter;
        while (!command.Completed && !Clock.HasReached(end, Clock.UnscaledTime))
            yield return null;
        if (command.Completed)
            yield break;

        if (asError)
            Log.Error(message);
        else
            Log.Warning(message);
        while (!command.Completed)
            yield return null;
    }
}
