using System.Collections;
using System.Runtime.ExceptionServices;
using Stage;
using zyv.core.commands;

namespace marro.sequences;

/// <summary>
/// Lets a sequence go on after one of its commands has failed. The rules send each change once, so whatever was dropped would
/// be wrong for the rest of the match.
/// </summary>
internal sealed class PostponedErrors
{
    private Exception? first;

    /// <summary>The steps of the routine, which end without an exception.</summary>
    public Command Around(IEnumerator routine) => routine.WithNestedExceptionHandling(Keep);

    /// <summary>Throws the first error since the last call. Those after it are in the log.</summary>
    public void PassOn()
    {
        if (first is not { } error)
            return;
        first = null;
        ExceptionDispatchInfo.Throw(error);
    }

    private void Keep(Exception? error)
    {
        if (first is null)
            first = error;
        else if (error is not null)
            Log.Exception(error);
    }
}
