using Stage;

namespace zyv.core.commands;

/// <summary>
/// Knows every command that has not ended, without keeping any alive: to wait for a login that already runs, to stop all
/// requests of a kind, to tell in an error report what was going on. Newest first.
/// </summary>
public static class CommandRegistry
{
    private const int FewCommands = 256;

    private static readonly Lock registryLock = new();
    private static readonly List<WeakReference<Command>> runningCommands = [];
    private static readonly Stack<WeakReference<Command>> spareReferences = [];
    private static int countThatNeedsPurge = FewCommands;

    static CommandRegistry() => Host.Made += Forget;

    public static void NewCommand(Command command)
    {
        lock (registryLock)
        {
            if (runningCommands.Count >= countThatNeedsPurge)
            {
                PurgeDeadCommands();
                countThatNeedsPurge = Math.Max(FewCommands, runningCommands.Count * 2);
            }

            if (spareReferences.TryPop(out var reference))
                reference.SetTarget(command);
            else
                reference = new WeakReference<Command>(command);
            runningCommands.Add(reference);
        }
    }

    /// <summary>Forgets the commands that have ended or are gone.</summary>
    public static void PurgeDeadCommands()
    {
        lock (registryLock)
        {
            var kept = 0;
            for (var i = 0; i < runningCommands.Count; i++)
            {
                var reference = runningCommands[i];
                if (reference.TryGetTarget(out var command) && !command.Completed)
                    runningCommands[kept++] = reference;
                else
                    spareReferences.Push(reference);
            }
            runningCommands.RemoveRange(kept, runningCommands.Count - kept);
        }
    }

    public static IEnumerable<Command> GetAllCommands() => Find(static _ => true);

    public static IEnumerable<Command> GetPendingCommands() => Find(static command => !command.Started);

    public static IEnumerable<Command> GetRunningCommands() => Find(static command => command.Started);

    /// <typeparam name="T">A command, or an interface of several.</typeparam>
    /// <param name="except">Doesn't count: mostly whoever asks.</param>
    public static bool IsRunning<T>(Command? except = null) => GetRunningCommands().Any(command => command is T && command != except);

    private static IEnumerable<Command> Find(Predicate<Command> test)
    {
        foreach (var command in TakeStock())
        {
            // The caller may have ended it since the walk began.
            if (!command.Completed && test(command))
                yield return command;
        }
    }

    // A copy: a caller that leaves its walk half done must not keep other threads from making commands.
    private static List<Command> TakeStock()
    {
        lock (registryLock)
        {
            PurgeDeadCommands();
            var commands = new List<Command>(runningCommands.Count);
            for (var i = runningCommands.Count - 1; i >= 0; i--)
            {
                if (runningCommands[i].TryGetTarget(out var command))
                    commands.Add(command);
            }
            return commands;
        }
    }

    private static void Forget()
    {
        lock (registryLock)
            runningCommands.Clear();
    }
}
