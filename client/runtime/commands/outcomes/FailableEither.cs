using System.Collections;

namespace zyv.core.commands;

/// <summary>
/// Goes on in one of two ways, depending on whether a command succeeded. How to go on is made only then, so it can build on
/// what the command found. The status is that of the second command.
/// </summary>
public class FailableEither(IFailable command, Func<IFailable> trueCommand, Func<IFailable> falseCommand) : FailableCommand
{
    public override string ToString() => $"FailableEither: {command}";

    protected override IEnumerator execute()
    {
        foreach (var wait in command)
            yield return wait;

        var next = command.Status().Succeeded ? trueCommand() : falseCommand();
        foreach (var wait in next)
            yield return wait;
        Outcome = next.Status();
    }
}
