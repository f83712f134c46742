/*
 * Counts a command as alive until it completes, is collected or the tracker is killed.
 */
using zyv.core.commands;

namespace zyv.core.loader.caching;

/// <summary>Holds assets until a command has ended.</summary>
public sealed class CommandTracker(Command command) : KillableTracker
{
    /// <summary>
    /// Held weakly, so that tracking does not keep the command in memory.
    /// </summary>
    private readonly WeakReference<Command> command = new(command);
    private readonly string sourceName = command.GetType().Name;

    public override string GetSourceName() => $"D-{sourceName}";

    public override bool StillAlive() => base.StillAlive() && command.TryGetTarget(out var running) && !running.Completed;
}
