using System.Collections;
using System.Collections.Concurrent;

namespace Vesk;

/// <summary>
/// The runner of a game without a screen: computer players decide at once, and no clock is involved. The host calls
/// <see cref="RunAll"/> each time a call of its own into the match has returned; after a time-out the match does.
/// </summary>
public sealed class QueuedRunner : IRoutineRunner
{
    /// <summary>A routine that is still not done after so many steps waits for something that only the host can bring.</summary>
    private const int StepsInARow = 8;

    private readonly ConcurrentQueue<IEnumerator> routines = new();

    /// <summary>Taken before the lock of the rules, never after it: <see cref="Execute"/> must do without.</summary>
    private readonly Lock stepping = new();

    public bool RunsBesideTheRules => false;

    public void Execute(IEnumerator routine) => routines.Enqueue(routine);

    void IRoutineRunner.CatchUp() => RunAll();

    /// <summary>
    /// Steps the routines, and those that they cause, until all are done or wait. The rules stand when it returns. Any
    /// thread may call it, though not from a callback of the match.
    /// </summary>
    public void RunAll()
    {
        lock (stepping)
        {
            for (var waiting = 0; waiting < routines.Count && routines.TryDequeue(out var routine);)
            {
                if (Finishes(routine))
                {
                    waiting = 0;
                    continue;
                }
                routines.Enqueue(routine);
                waiting++;
            }
        }
    }

    private static bool Finishes(IEnumerator routine)
    {
        try
        {
            for (var step = 0; step < StepsInARow; step++)
            {
                if (!routine.MoveNext())
                    return true;
            }
            return false;
        }
        catch (Exception exception)
        {
            Logging.Debug.LogException(exception);
            return true;
        }
    }
}
