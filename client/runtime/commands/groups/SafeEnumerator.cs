using System.Collections;

namespace zyv.core.commands;

/// <summary>Runs a routine and tells how it ended, whatever happens in it or in anything that it yields.</summary>
public class SafeEnumerator(IEnumerator context, Action<Exception?> callback) : Command
{
    protected override IEnumerator execute()
    {
        Exception? failure;
        using (var steps = new NestedSteps(context))
        {
            while (steps.TryMoveNext(out failure))
                yield return steps.Current;
        }
        callback(failure);
    }
}

public static class SafeEnumeratorExtensions
{
    /// <param name="context">The routine to run.</param>
    /// <param name="callback">Called once, at the end; with none when all went well.</param>
    public static SafeEnumerator WithNestedExceptionHandling(this IEnumerator context, Action<Exception?> callback) =>
        new(context, callback);
}
