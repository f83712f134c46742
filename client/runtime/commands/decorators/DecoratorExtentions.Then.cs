using System.Collections;
using Stage;

namespace zyv.core.commands;

// One after another, in the same frame and whatever the outcome. Functions get the finished command.
public static partial class DecoratorExtentions
{
    public static IEnumerator Then(this IEnumerator? command, IEnumerator? then)
    {
        if (command is not null)
        {
            foreach (var wait in command)
                yield return wait;
        }
        if (then is not null)
        {
            foreach (var wait in then)
                yield return wait;
        }
    }

    public static IEnumerator Then<T>(this T command, Action action) where T : IEnumerator =>
        command.Then(new AtomicAction(action));

    public static IEnumerator Then<T>(this T command, Action<T> action) where T : IEnumerator =>
        command.Then(new AtomicAction<T>(action, command));

    public static IEnumerator Then<T>(this T command, Func<IEnumerator> thenGenerator) where T : IEnumerator =>
        command.Then(_ => thenGenerator());

    public static IEnumerator Then<T>(this T command, Func<T, IEnumerator> thenGenerator) where T : IEnumerator =>
        command.Then(static _ => true, thenGenerator);

    /// <summary>Goes on only if the finished command passes the test.</summary>
    public static IEnumerator Then<T>(this T command, Func<T, bool> either, Func<T, IEnumerator> trueGenerator) where T : IEnumerator
    {
        foreach (var wait in command)
            yield return wait;
        if (!either(command))
            yield break;

        foreach (var wait in trueGenerator(command))
            yield return wait;
    }

    /// <inheritdoc cref="Then{T}(T, Func{T, bool}, Func{T, IEnumerator})"/>
    public static IEnumerator Then<T>(this T command, Func<T, bool> either, IEnumerator trueCommand) where T : IEnumerator =>
        command.Then(either, _ => trueCommand);

    /// <inheritdoc cref="Then{T}(T, Func{T, bool}, Func{T, IEnumerator})"/>
    public static IEnumerator Then<T>(this T command, Func<T, bool> either, Action<T> trueGenerator) where T : IEnumerator =>
        command.Then(either, finished => new AtomicAction<T>(trueGenerator, finished));

    /// <inheritdoc cref="Then{T}(T, Func{T, bool}, Func{T, IEnumerator})"/>
    public static IEnumerator Then<T>(this T command, Func<T, bool> either, Action trueGenerator) where T : IEnumerator =>
        command.Then(either, _ => new AtomicAction(trueGenerator));

    /// <inheritdoc cref="Then{T}(T, Func{T, bool}, Func{T, IEnumerator})"/>
    public static IEnumerator Then<T>(this T command, Func<T, bool> either, Func<IEnumerator> trueGenerator) where T : IEnumerator =>
        command.Then(either, _ => trueGenerator());

    public static ExecuteSerial ThenParallel(this IEnumerator command, params IEnumerable<Command> commands) =>
        new(command, commands.Parallel());

    /// <summary>Writes the message into the log when the command has ended.</summary>
    public static IEnumerator ThenLog(this IEnumerator command, object? message, bool loggingEnabled) =>
        loggingEnabled ? command.Then(() => Log.Info($"{message}")) : command;

    /// <summary>The same for a command whose status is still wanted.</summary>
    public static IFailable ThenMaybeLog(this IFailable command, object? message, bool loggingEnabled) =>
        loggingEnabled ? command.ThenLog(message, true).Validate(_ => command.Status()) : command;
}
