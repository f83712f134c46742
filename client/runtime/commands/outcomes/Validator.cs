using System.Collections;

namespace zyv.core.commands;

/// <summary>Runs a command as it is; a function of that command says how it went, each time anew.</summary>
public class Validator<T>(T command, Func<T, ErrorInfo> validate) : FailableCommand where T : IEnumerator
{
    protected override ErrorInfo Outcome => validate(command);

    protected override IEnumerator execute() => command;
}
