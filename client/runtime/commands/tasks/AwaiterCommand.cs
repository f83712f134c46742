using System.Collections;

namespace zyv.core.commands;

/// <summary>Runs a routine for an asynchronous function, which gets the last value it yielded, or its exception.</summary>
public class AwaiterCommand<T>(IEnumerator toAwait, SimpleTamsaSafeAwaiter<T?> awaiter) : Command
{
    private object? lastYielded;

    protected override IEnumerator execute() => Listen().WithNestedExceptionHandling(
        failure => awaiter.Complete(lastYielded is T result ? result : default, failure));

    private IEnumerator Listen()
    {
        foreach (var wait in toAwait)
            yield return lastYielded = wait;

        // Nobody is told within the call that began to await.
        yield return null;
    }
}
