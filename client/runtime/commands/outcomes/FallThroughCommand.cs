using System.Collections;

namespace zyv.core.commands;

/// <summary>Ends at once with an outcome that is known already: carries a failure past the work it makes pointless.</summary>
internal class FallThroughCommand(ErrorInfo status) : FailableCommand
{
    protected override ErrorInfo Outcome => status;

    protected override IEnumerator execute()
    {
        yield break;
    }
}
