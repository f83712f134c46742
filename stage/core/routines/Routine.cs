using System.Collections;

namespace Stage;

/// <summary>
/// The handle of something that runs step by step over several frames. Yield it in another routine to wait for its end.
/// </summary>
public sealed class Routine
{
    private readonly Component owner;
    private readonly Stack<IEnumerator> callers = new(0);
    private IEnumerator? innermost;
    private Routine? previousOfOwner;
    private Routine? nextOfOwner;

    internal Routine(Component owner, IEnumerator steps)
    {
        this.owner = owner;
        innermost = steps;
        nextOfOwner = owner.FirstRoutine;
        if (nextOfOwner is not null)
            nextOfOwner.previousOfOwner = this;
        owner.FirstRoutine = this;
    }

    /// <summary>Ended by itself or stopped.</summary>
    public bool IsDone { get; private set; }

    internal RoutineWait Waiting;

    /// <summary>The routines that yielded this one, in that order.</summary>
    internal List<Routine>? Waiters { get; set; }

    private bool IsStepping { get; set; }

    /// <summary>
    /// Ends it now. Its clean-up code (finally, using) runs, from the innermost enumerator outwards; when it stops itself,
    /// that happens at its next yield.
    /// </summary>
    public void Stop()
    {
        if (IsDone)
            return;
        LeaveOwner();
        IsDone = true;
        if (!IsStepping)
            CleanUp();
    }

    /// <summary>Runs on until something must be waited for, and returns that. With the end, <see cref="IsDone"/> is set.</summary>
    internal object? Advance()
    {
        IsStepping = true;
        while (!IsDone)
        {
            if (!TryStep(innermost!, out var yielded))
            {
                LeaveInnermost();
                continue;
            }
            if (yielded is not IEnumerator nested)
            {
                if (IsDone)
                    break;
                IsStepping = false;
                return yielded;
            }
            callers.Push(innermost!);
            innermost = nested;
        }
        IsStepping = false;
        CleanUp();
        return null;
    }

    private bool TryStep(IEnumerator steps, out object? yielded)
    {
        yielded = null;
        try
        {
            if (!steps.MoveNext())
                return false;
            yielded = steps.Current;
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, owner);
            return false;
        }
    }

    private void LeaveInnermost()
    {
        var ended = innermost!;
        if (!callers.TryPop(out innermost) && !IsDone)
        {
            LeaveOwner();
            IsDone = true;
        }
        Dispose(ended);
    }

    private void CleanUp()
    {
        while (innermost is not null)
            LeaveInnermost();
        if (Waiters is not null)
            World.Current.Routines.Release(Waiters);
        Waiters = null;
    }

    private void Dispose(IEnumerator steps)
    {
        try
        {
            (steps as IDisposable)?.Dispose();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, owner);
        }
    }

    private void LeaveOwner()
    {
        if (previousOfOwner is null)
            owner.FirstRoutine = nextOfOwner;
        else
            previousOfOwner.nextOfOwner = nextOfOwner;
        if (nextOfOwner is not null)
            nextOfOwner.previousOfOwner = previousOfOwner;
    }
}
