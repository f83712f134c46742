using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>
/// Work that spans frames: a request, a dialog, an animation. <see cref="execute"/> does a little and yields; see
/// <see cref="Stage.Wait"/> for what it can yield. Start one with <see cref="CommandUtil"/>, or yield it in another.
/// It runs once. Whatever it must undo at any kind of end belongs into a <c>finally</c> or <c>using</c> of its body.
/// </summary>
public abstract class Command : IEnumerator, IDisposable
{
    private IEnumerator? context;
    private bool errorAlreadyThrown;
    private bool isStepping;

    protected Command() => CommandRegistry.NewCommand(this);

    public bool Started { get; private set; }

    /// <summary>Ended, in whatever way. It stays so.</summary>
    public bool Completed { get; private set; }

    /// <summary>What the last step yielded.</summary>
    public object? Current
    {
        get
        {
            if (context is not null)
                return context.Current;
            if (!errorAlreadyThrown)
            {
                errorAlreadyThrown = true;
                Log.Error("Current was called before MoveNext!");
            }
            return null;
        }
    }

    /// <summary>The exception or the stop from outside that ended it before its time.</summary>
    private protected ErrorInfo? CutShortBy { get; set; }

    public bool MoveNext()
    {
        if (Completed)
            return false;

        isStepping = true;
        try
        {
            if (context is null)
            {
                Started = true;
                context = execute();
            }
            if (!context.MoveNext())
                Completed = true;
        }
        catch (Exception exception)
        {
            CutShortBy = exception;
            Completed = true;
            throw;
        }
        finally
        {
            isStepping = false;
            if (Completed)
                CleanUp();
        }
        return !Completed;
    }

    public void Reset() => throw new NotSupportedException($"A {GetType().Name} runs once. Make a new one.");

    /// <summary>So that a command can be stepped with <c>foreach</c>.</summary>
    public Stepping.Loop GetEnumerator() => new(this);

    /// <summary>
    /// For whoever steps the command and won't go on: ends it where it stands, and lets it clean up. Called from within its
    /// own step, it takes effect at the end of that step.
    /// </summary>
    public void Dispose()
    {
        MarkCutShort();
        Completed = true;
        if (!isStepping)
            CleanUp();
    }

    public override string ToString() =>
        context?.Current is { } current ? $"{GetType().Name} {current}" : GetType().Name;

    /// <summary>The body. Called once, at the first step.</summary>
    protected abstract IEnumerator execute();

    /// <summary>Ends the command from inside, even if its body had more to do.</summary>
    protected void MarkCompleted() => Completed = true;

    internal void MarkCutShort()
    {
        if (!Completed)
            CutShortBy ??= CoreErrors.GENERIC_INTERRUPTION;
    }

    private void CleanUp()
    {
        if (CutShortBy is null)
            (context as IDisposable)?.Dispose();
        else
            Interruption.Abandon(context);
    }
}
