using System.Collections;
using Stage;
using Stage.Animation;

namespace zyv.core.commands;

/// <summary>
/// Holds a flag of an animator while a command runs, and at least for some seconds of game time, so that a busy icon doesn't
/// flicker.
/// </summary>
public class WithAnimationParameter<T>(T command, Animator animator, string parameter, bool state, int minimumAnimationDuration)
    : FailableCommand where T : IEnumerator
{
    public T Command { get; } = command;

    protected override IEnumerator execute()
    {
        var start = Clock.Time;
        animator.SetBool(parameter, state);
        try
        {
            foreach (var wait in Command)
                yield return wait;

            var left = minimumAnimationDuration - (Clock.Time - start);
            if (left > 0)
                yield return Stage.Wait.Seconds(left);
        }
        finally
        {
            if (animator.IsLive())
                animator.SetBool(parameter, !state);
        }
        if (Command is IFailable failable)
            Outcome = failable.Status();
    }
}
