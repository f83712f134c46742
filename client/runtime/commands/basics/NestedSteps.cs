using System.Collections;

namespace zyv.core.commands;

/// <summary>
/// Steps an enumerator together with all that it yields. Left to the engine, a yielded one would run for itself: its
/// exception would be logged and forgotten, and nothing that stops the outer one would reach it.
/// </summary>
internal sealed class NestedSteps(IEnumerator outermost) : IEnumerator, IDisposable
{
    private readonly Stack<IEnumerator> nest = new([outermost]);
    private bool isHalted;

    /// <summary>Innermost first.</summary>
    public IEnumerable<IEnumerator> Nest => nest;

    /// <summary>What must be waited for; never another enumerator.</summary>
    public object? Current { get; private set; }

    public bool MoveNext()
    {
        while (!isHalted && nest.TryPeek(out var innermost))
        {
            if (!innermost.MoveNext())
            {
                (nest.Pop() as IDisposable)?.Dispose();
                continue;
            }

            var yielded = innermost.Current;
            if (yielded is not IEnumerator nested)
            {
                Current = yielded;
                return true;
            }
            nest.Push(nested);
        }
        return false;
    }

    /// <summary>A step that hands an exception over instead of raising it.</summary>
    public bool TryMoveNext(out Exception? failure)
    {
        failure = null;
        try
        {
            return MoveNext();
        }
        catch (Exception exception)
        {
            failure = exception;
            return false;
        }
    }

    /// <summary>From within a step: when the one that runs yields or ends, no other goes on.</summary>
    public void Halt() => isHalted = true;

    public void Reset() => throw new NotSupportedException();

    /// <summary>Lets all clean up, from the inside out.</summary>
    public void Dispose()
    {
        try
        {
            while (nest.Count > 0)
                Interruption.Abandon(nest.Pop());
        }
        finally
        {
            // One failed to clean up: the others still have to.
            if (nest.Count > 0)
                Dispose();
        }
    }
}
