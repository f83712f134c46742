using System.Collections;
using Stage;
using Utils;

namespace zyv.core.commands;

/// <summary>
/// Runs commands side by side. It lives on the manager object, so what it runs outlives a change of scene; what must end
/// with a scene belongs on a <see cref="CommandQueue"/> there.
/// </summary>
public sealed class CommandExecutor : Component
{
    /// <summary>Writes every start into the log.</summary>
    [Authored]
    public bool LogExecutions;

    public static CommandExecutor Get() => Finder.FindOrThrow<CommandExecutor>();

    public static CommandExecutor Find() => Get();

    /// <summary>Starts it: its first step runs within this call. Yield the result to wait for its end.</summary>
    public Routine Execute(Command command)
    {
        if (LogExecutions)
            Log.Info($"Executing: {command}");
        return StartRoutine(command);
    }

    /// <inheritdoc cref="Execute(Command)"/>
    public Routine Execute(IEnumerator enumerator) => Execute(enumerator.AsCommand());

    public string getPendingCommands() => List("Pending Commands:", CommandRegistry.GetPendingCommands());

    public string getExecutingCommands() => List("Running Commands:", CommandRegistry.GetRunningCommands());

    private static string List(string title, IEnumerable<Command> commands)
    {
        var texts = commands.Select(command => $"\n\n{command}").Order(StringComparer.Ordinal).ToList();
        return title + (texts.Count == 0 ? "Empty" : texts.JoinString(""));
    }
}
