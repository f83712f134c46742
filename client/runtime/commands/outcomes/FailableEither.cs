using System.Collections;

namespace zyv.core.commands;

/// <summary>
/// Goes on in one of two ways, depending on whether a command succeeded. How to go on is made only then, so it can build on
/// what the command found.
/// </summary>
public class FailableEither(IFailable command, Func<IFailable> trueCommand, Func<IFailable> falseCommand) : Command, IFailable
{
    private ErrorInfo status;

    /// <summary>That of the second command.</summary>
    public ErrorInfo Status() => EndedBy is { } exception ? exception : status;

    public override string ToString() => $"FailableEither: {command}";

    protected override IEnumerator execute()
    {
        using (command as IDisposable)
        {
            while (command.MoveNext())
                yield return command.Current;
        }

        var next = command.Status().Succeeded ? trueCommand() : falseCommand();
        using (next as IDisposable)
        {
            while (next.MoveNext())
                yield return next.Current;
        }
        status = next.Status();
    }
}
