/*
 * Branches a chain on a test of the command. Only the first overload creates an Either; the rest
 * turn routines, actions and parameterless functions into functions from the command to a routine,
 * and pass these on until they reach it. Plain actions are wrapped in an AtomicAction, because
 * both branches must give a routine.
 */
using System.Collections;

namespace zyv.core.commands;

// One of two ways to go on, as a test of the finished command decides.
public static partial class DecoratorExtentions
{
    public static Command ThenEither<T>(
        this T command, Func<T, bool> either, Func<T, IEnumerator> trueCommand, Func<T, IEnumerator> falseCommand)
        where T : IEnumerator => new Either<T>(command, either, trueCommand, falseCommand);

    /// <summary>
    /// Both routines already exist when the chain is built; the overloads with functions make
    /// theirs only when called.
    /// </summary>
    public static Command ThenEither<T>(this T command, Func<T, bool> either, IEnumerator trueCommand, IEnumerator falseCommand)
        where T : IEnumerator => command.ThenEither(either, _ => trueCommand, _ => falseCommand);

    /// <summary>
    /// A lambda that creates an object would also fit an action, but C# prefers the delegate that
    /// returns a value. So this call reaches the first overload and not itself.
    /// </summary>
    public static IEnumerator ThenEither<T>(this T command, Func<T, bool> either, Action<T> trueCommand, Action<T> falseCommand)
        where T : IEnumerator => command.ThenEither(
            either, finished => new AtomicAction<T>(trueCommand, finished), finished => new AtomicAction<T>(falseCommand, finished));

    public static IEnumerator ThenEither<T>(this T command, Func<T, bool> either, Action trueCommand, Action falseCommand)
        where T : IEnumerator => command.ThenEither(
            either, _ => new AtomicAction(trueCommand), _ => new AtomicAction(falseCommand));

    public static Command ThenEither<T>(this T command, Func<T, bool> either, Func<IEnumerator> trueCommand, Func<IEnumerator> falseCommand)
        where T : IEnumerator => command.ThenEither(either, _ => trueCommand(), _ => falseCommand());

    // One way makes a routine, the other doesn't. Without these four, both would pass as plain functions and the routine never run.

    public static Command ThenEither<T>(this T command, Func<T, bool> either, Func<T, IEnumerator> trueCommand, Action<T> falseCommand)
        where T : IEnumerator => command.ThenEither(either, trueCommand, finished => new AtomicAction<T>(falseCommand, finished));

    public static Command ThenEither<T>(this T command, Func<T, bool> either, Action<T> trueCommand, Func<T, IEnumerator> falseCommand)
        where T : IEnumerator => command.ThenEither(either, finished => new AtomicAction<T>(trueCommand, finished), falseCommand);

    /// <summary>
    /// Takes two hops: the action becomes a function that returns a routine, then the overload for
    /// two such functions leads to the first.
    /// </summary>
    public static Command ThenEither<T>(this T command, Func<T, bool> either, Func<IEnumerator> trueCommand, Action falseCommand)
        where T : IEnumerator => command.ThenEither(either, trueCommand, () => new AtomicAction(falseCommand));

    public static Command ThenEither<T>(this T command, Func<T, bool> either, Action trueCommand, Func<IEnumerator> falseCommand)
        where T : IEnumerator => command.ThenEither(either, () => new AtomicAction(trueCommand), falseCommand);
}
