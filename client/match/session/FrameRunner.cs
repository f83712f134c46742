using System.Collections;
using RulesRoutines = Utils.commands.CommandUtil;
using Stage;
using Vesk;

namespace zyv.core.match;

/// <summary>
/// Lets the computer players of a match on this device think a step in each frame, and not at all while a save pauses them.
/// So all that the rules call comes on the main thread, and a host without a clock can play.
/// </summary>
/// <param name="onFailure">Hears of a routine that threw. The answer that it owed will never come.</param>
internal sealed class FrameRunner(Action<Exception> onFailure) : IRoutineRunner
{
    private readonly Queue<IEnumerator> routines = new();

    public bool RunsBesideTheRules => false;

    public void Execute(IEnumerator routine) => routines.Enqueue(routine);

    /// <summary>What a step brings forth takes its own first step in the next frame.</summary>
    public void Step()
    {
        for (var left = routines.Count; left > 0 && !RulesRoutines.Paused; left--)
        {
            var routine = routines.Dequeue();
            try
            {
                if (routine.MoveNext())
                    routines.Enqueue(routine);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
                onFailure(exception);
            }
        }
    }
}
