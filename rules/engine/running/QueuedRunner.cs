using System.Collections;

namespace Vesk;

/// <summary>
/// The runner of a game without a screen: computer players decide at once, and no clock is involved. The host calls
/// <see cref="RunAll"/> each time <see cref="Match.Start"/> or <see cref="Match.Write"/> has returned.
/// </summary>
public sealed class QueuedRunner : IRoutineRunner
{
    /// <summary>A routine that is still not done after so many steps waits for something that only the host can bring.</summary>
    private const int StepsInARow = 8;

    private readonly Queue<IEnumerator> routines = new();

    public bool RunsBesideTheRules => false;

    public void Execute(IEnumerator routine) => routines.Enqueue(routine);

    /// <summary>
    /// Steps the routines, and those that they cause, until all are done or wait. The rules stand when it returns.
    /// </summary>
    public void RunAll()
    {
        for (var waiting = 0; waiting < routines.Count;)
        {
            var routine = routines.Dequeue();
            if (Finishes(routine))
            {
                waiting = 0;
                continue;
            }
            routines.Enqueue(routine);
            waiting++;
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
