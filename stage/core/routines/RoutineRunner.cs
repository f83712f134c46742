/*
 * Steps a routine at once when it starts, then files it by what it yielded: in one of three
 * waiting lists, or among the waiters of the routine it waits for. A pass takes one list, advances
 * the routines whose wait is over and puts the others back. A routine that ends hands its waiters
 * to Release, and a pass drains them last.
 */
using System.Collections;

namespace Stage;

/// <summary>Steps all routines: most once a frame, some after a fixed step or after drawing.</summary>
internal sealed class RoutineRunner
{
    private readonly Queue<Routine> released = new();
    private readonly WaitingRoutines forFrame = new();
    private readonly WaitingRoutines forFixedStep = new();
    private readonly WaitingRoutines forEndOfFrame = new();

    public static RoutineRunner Current => World.Current.Routines;

    public Routine Start(Component owner, IEnumerator steps)
    {
        if (owner.IsDestroyed)
            throw new InvalidOperationException($"{owner} is destroyed and can start no routine.");
        var routine = new Routine(owner, steps);
        Advance(routine);
        return routine;
    }

    public void RunFrame() => Run(forFrame);

    public void RunFixedStep() => Run(forFixedStep);

    public void RunEndOfFrame() => Run(forEndOfFrame);

    /// <summary>Lets those go on that waited for a routine: in the pass that runs now, or the next one.</summary>
    public void Release(List<Routine> waiters)
    {
        foreach (var waiter in waiters)
            released.Enqueue(waiter);
    }

    private void Run(WaitingRoutines waiting)
    {
        foreach (var routine in waiting.TakeAll())
        {
            // Stop doesn't take a routine out of its waiting list, so a stopped one is dropped
            // here.
            if (routine.IsDone)
                continue;
            if (IsOver(routine))
                Advance(routine);
            else
                waiting.Add(routine);
        }
        // A routine that ends here can release more, so a chain of waiters unwinds within one
        // pass.
        while (released.TryDequeue(out var routine))
            Advance(routine);
    }

    private static bool IsOver(Routine routine)
    {
        try
        {
            return routine.Waiting.IsOver;
        }
        catch (Exception exception)
        {
            // The condition itself failed: asked again, it would fail in every frame.
            Log.Exception(exception);
            return true;
        }
    }

    private void Advance(Routine routine)
    {
        while (!routine.IsDone)
        {
            var wait = new RoutineWait(routine.Advance());
            // A yielded routine that has already ended will release nobody any more: waiting for
            // it would last forever, so this one steps on at once.
            if (routine.IsDone || wait.Routine is { IsDone: true })
                continue;

            routine.Waiting = wait;
            if (wait.Routine is { } other)
                (other.Waiters ??= []).Add(routine);
            else
                ListFor(wait.Kind).Add(routine);
            return;
        }
    }

    private WaitingRoutines ListFor(WaitKind kind) => kind switch
    {
        WaitKind.FixedStep => forFixedStep,
        WaitKind.EndOfFrame => forEndOfFrame,
        _ => forFrame,
    };
}
