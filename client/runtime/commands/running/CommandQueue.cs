using System.Collections;
using Stage;
using Utils;
using zyv.core.match.sequence.commands;

namespace zyv.core.commands;

/// <summary>
/// Runs commands strictly one after another, and ends with its object. A command that fails is logged and dropped; the next
/// one has its turn.
/// </summary>
public class CommandQueue : Component, ICommandQueue, IOnCreated, IOnStartedRoutine, IOnDestroyed
{
    private readonly Queue<Command> queue = new();
    private CommandExecutor? executor;
    private object? cachedYield;
    private bool isCachedYield;

    public bool Active => queue.Count > 0 || CurrentCommand is { Completed: false };

    public Command? CurrentCommand { get; private set; }

    /// <summary>Those that wait, oldest first.</summary>
    public IEnumerable<Command> Queue => queue;

    public int Count => queue.Count;

    /// <summary>Starts the command within this call when the queue is idle, else in the frame in which its turn comes.</summary>
    public virtual void Enqueue(Command command)
    {
        if (CurrentCommand is { Completed: true })
            DropCurrent();
        if (Active)
        {
            queue.Enqueue(command);
            return;
        }

        // Current from its first step on: what that step enqueues has to wait.
        CurrentCommand = command;
        if (Step(command))
        {
            isCachedYield = true;
            cachedYield = command.Current;
        }
    }

    public bool Contains(Command? command) =>
        command is not null && ((command == CurrentCommand && !command.Completed) || queue.Contains(command));

    public void Clear() => queue.Clear();

    void IOnCreated.OnCreated()
    {
        Finder.TryFind(out executor);
        awake();
    }

    /// <summary>The one routine of the queue: it steps the current command and hands on what that one yields.</summary>
    IEnumerator IOnStartedRoutine.OnStarted()
    {
        try
        {
            start();
            while (true)
            {
                if (CurrentCommand is { Completed: true })
                {
                    DropCurrent();
                }
                else if (CurrentCommand is not { } current)
                {
                    if (queue.Count == 0 || IsPaused())
                        yield return null;
                    else
                        CurrentCommand = queue.Dequeue();
                }
                else if (isCachedYield)
                {
                    isCachedYield = false;
                    yield return cachedYield;
                    if (!isCachedYield)
                        cachedYield = null;
                }
                else if (Step(current))
                {
                    yield return current.Current;
                }
            }
        }
        finally
        {
            DropCurrent();
        }
    }

    /// <summary>Before its first frame there is no routine whose end would drop what <see cref="Enqueue"/> began.</summary>
    public virtual void OnDestroyed() => DropCurrent();

    /// <summary>Drops the waiting commands that fail the test, and starts none.</summary>
    protected void KeepOnly(Predicate<Command> stays) => queue.KeepOnly(stays);

    /// <summary>For subclasses: the queue was created.</summary>
    protected virtual void awake()
    {
    }

    /// <summary>For subclasses: the queue begins its first frame.</summary>
    protected virtual void start()
    {
    }

    /// <summary>Asked before a waiting command is taken. It never holds one that runs, nor one that meets an idle queue.</summary>
    protected virtual bool getIsDequeuePaused() => false;

    private bool IsPaused()
    {
        try
        {
            return getIsDequeuePaused();
        }
        catch (Exception exception)
        {
            // Held for a hook that keeps failing, the queue would stand still for good.
            Log.Exception(exception, this);
            return false;
        }
    }

    private bool Step(Command command)
    {
        if (!command.Started && executor is { LogExecutions: true })
            LogStart(command);
        try
        {
            return command.MoveNext();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, command);
            return false;
        }
    }

    private void DropCurrent()
    {
        var dropped = CurrentCommand;
        CurrentCommand = null;
        isCachedYield = false;
        try
        {
            // One that was ended from outside has not cleaned up yet.
            dropped?.Dispose();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, dropped);
        }
    }

    private static void LogStart(Command command) => Log.Info(command is SequenceCommand sequence
        ? $"Executing:\n{sequence.LogMessage()}"
        : $"Executing: {command.GetType().FullName}.");
}
