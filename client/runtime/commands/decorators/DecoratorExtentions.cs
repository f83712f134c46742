using System.Collections;
using Stage;
using Stage.Animation;

namespace zyv.core.commands;

/// <summary>
/// Arranges commands in time: one after another, side by side, later, no longer than. None of this looks at whether a command
/// succeeded; for that there is <see cref="DecoratorExtensions"/>, spelt almost alike.
/// </summary>
public static partial class DecoratorExtentions
{
    /// <summary>The enumerator itself when it is a command already.</summary>
    public static Command AsCommand(this IEnumerator enumerator) => enumerator as Command ?? new ExecuteEnumerator(enumerator);

    /// <summary>A command that starts this one and doesn't wait for it.</summary>
    public static AsyncCommand AsAsync(this IEnumerator command) => new(command.AsCommand());

    public static ExecuteParallel Parallel(this IEnumerable<Command> commands) => new(commands);

    /// <param name="commands">All to run side by side.</param>
    /// <param name="staggerTime">Seconds of game time between two starts.</param>
    public static ExecuteParallel Parallel(this IEnumerable<Command> commands, float staggerTime) => new(commands, staggerTime);

    /// <param name="delayed">What to run.</param>
    /// <param name="delay">Seconds of game time.</param>
    public static Command DelayFor(this IEnumerator delayed, float delay) =>
        delay > 0 ? new DelayFor(delayed, delay) : delayed.AsCommand();

    public static WaitFor WaitFor(this Command toAwait) => new(toAwait);

    public static InterruptableCommand WithInterrupt(this IEnumerator interruptable) => new(interruptable);

    /// <summary>Gives the command that many seconds on the wall clock; then it ends with status -2.</summary>
    public static IFailable InterruptAfter(this InterruptableCommand toInterrupt, float interruptAfter) =>
        new InterruptingCow(toInterrupt, interruptAfter);

    /// <inheritdoc cref="InterruptAfter(InterruptableCommand, float)"/>
    public static IFailable InterruptAfter(this IEnumerator toInterrupt, float interruptAfter) =>
        toInterrupt.WithInterrupt().InterruptAfter(interruptAfter);

    /// <inheritdoc cref="TimedWarningCommand"/>
    public static TimedWarningCommand WarningAfter(this IEnumerator command, float warnAfter, string message, bool asError) =>
        new(command.AsCommand(), warnAfter, message, asError);

    /// <inheritdoc cref="WithActivatedObject"/>
    public static WithActivatedObject WithActivatedObject(this IEnumerator command, SceneObject spinner, float after = 0) =>
        new(command, spinner, after);

    /// <inheritdoc cref="WithAnimationParameter{T}"/>
    public static WithAnimationParameter<T> WithAnimationParameter<T>(
        this T command, Animator animator, string parameterName, bool state, int minDuration) where T : IEnumerator =>
        new(command, animator, parameterName, state, minDuration);
}
