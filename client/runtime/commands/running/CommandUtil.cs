using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>The usual way to start work: side by side with all else, or in turn after what waits already.</summary>
public static class CommandUtil
{
    /// <inheritdoc cref="CommandExecutor.Execute(Command)"/>
    public static Routine Execute(Command command) => Finder.FindOrThrow<CommandExecutor>().Execute(command);

    /// <inheritdoc cref="CommandExecutor.Execute(Command)"/>
    public static Routine Execute(IEnumerator enumerator) => Execute(enumerator.AsCommand());

    /// <inheritdoc cref="CommandQueue.Enqueue"/>
    public static void Enqueue(Command command) => Finder.FindOrThrow<CommandQueue>().Enqueue(command);

    /// <inheritdoc cref="CommandQueue.Enqueue"/>
    public static void Enqueue(IEnumerator enumerator) => Enqueue(enumerator.AsCommand());
}
