using Vesk.actions;
using zyv.core.match;

namespace Vesk;

/// <summary>
/// Runs actions step by step, on the thread of whoever calls <see cref="Run"/>, until the rules must wait. The next call
/// goes on exactly there.
/// </summary>
/// <remarks>
/// It is no thread of the operating system: it never goes on by itself. A call without reason steps past the wait at
/// which the rules stand, so run only after something was answered, pushed or cleared.
/// </remarks>
public sealed partial class MatchThread(string name, Match match)
{
    /// <summary>The rules of the game. Only here do players answer.</summary>
    public const string MAIN_THREAD = "match";

    /// <summary>What happens beside the game, such as the log lines of a computer player.</summary>
    public const string CHEATS_THREAD = "cheats";
    public const string TIMER_THREAD = "timer";

    /// <summary>Reserved.</summary>
    public const string RESIGN_THREAD = "resign";

    /// <summary>Far more steps than any game takes between two waits.</summary>
    public const int MaxStepsOfOneRun = 1_000_000;

    private Frame[] executeStack = new Frame[32];
    private int depth;

    /// <summary>How many frames lie at or below a step that is under way. A run inside that step leaves them alone.</summary>
    private int framesInUse;

    /// <summary>Whether the last run came to a wait. If it ran inside a step, the outer run must not go past that wait.</summary>
    private bool isWaiting;

    public string Name => name;
    public Match Match => match;

    /// <summary>Held by whoever changes or runs the stack. The same thread may take it again.</summary>
    internal Lock Gate { get; } = new();

    /// <summary>Whether nothing is left to run.</summary>
    public bool IsEmpty => depth == 0;

    /// <summary>Whether a step is under way. Only the thread that holds <see cref="Gate"/> can rely on it.</summary>
    internal bool IsStepping => framesInUse > 0;

    /// <summary>Puts an action on top of the stack. It gets no context here, and nothing runs yet.</summary>
    public void PushAction(Action action)
    {
        lock (Gate)
            Push(action);
    }

    /// <summary>Forgets what was running and every answer it waited for.</summary>
    public void Clear()
    {
        lock (Gate)
        {
            Array.Clear(executeStack, 0, depth);
            depth = framesInUse = 0;
            isWaiting = false;
            pendingResponses.Clear();
        }
    }

    /// <summary>Pushes the action and runs, with no other thread's run in between.</summary>
    public void Run(Action action)
    {
        lock (Gate)
        {
            Push(action);
            Run();
        }
    }

    /// <summary>Runs until the stack is empty or the rules wait. An error never reaches the caller, who is not to blame.</summary>
    public void Run()
    {
        lock (Gate)
        {
            var framesOfOuterRun = framesInUse;
            try
            {
                StepUntilTheRulesWait(framesOfOuterRun);
            }
            catch (Exception exception)
            {
                GiveUp(exception);
            }
            framesInUse = Math.Min(framesOfOuterRun, depth);
        }
    }

    private void StepUntilTheRulesWait(int bottom)
    {
        isWaiting = false;
        for (var steps = 0; !isWaiting && depth > bottom && !match.MatchDisposed; steps++)
        {
            if (steps == MaxStepsOfOneRun)
                throw new EndlessRulesException(this);

            var top = depth - 1;
            var (parent, children) = executeStack[top];
            framesInUse = depth;
            var hasChild = children.MoveNext();

            // The step may have emptied the stack, as a resignation does. What it yields then belongs to nobody.
            if (top >= depth || executeStack[top].Children != children)
                bottom = 0;
            else if (hasChild)
                Take(children.Current, parent);
            else
                Remove(top);
        }
    }

    /// <summary>Runs or pushes the child, or registers what it waits for.</summary>
    private void Take(Action? child, Action parent)
    {
        switch (child)
        {
            case null or WaitForParallelResponse or WaitForTimeAction:
                isWaiting = true;
                break;
            case WaitForResponseAction wait:
                pendingResponses.Reset(new ResponseInfo(wait.Counter, wait.PlayerEntity, wait.Request));
                isWaiting = true;
                break;
            case ParallelResponseAction wait:
                pendingResponses.Add(new ResponseInfo(wait.Counter, wait.PlayerEntity, wait.Request));
                break;
            case NoopAction:
                break;
            default:
                if (!child.InheritContext(parent).executeAtOnce())
                    Push(child);
                break;
        }
    }

    /// <summary>A broken rule ends the game. A broken timer or line of diagnosis only ends itself.</summary>
    private void GiveUp(Exception failure)
    {
        if (name == MAIN_THREAD)
        {
            match.ReportFailure(failure, failure is EndlessRulesException ? MatchErrors.INFINITE_LOOP_DETECTED : MatchErrors.SERVER_CRASH);
            return;
        }
        Clear();
        Logging.Debug.LogException(failure);
    }

    private void Push(Action action)
    {
        // First, since an action that makes its steps all at once may fail or push right here.
        var frame = new Frame(action, action.GetEnumerator());
        if (depth == executeStack.Length)
            Array.Resize(ref executeStack, 2 * depth);
        executeStack[depth++] = frame;
    }

    /// <summary>A step may push onto the stack it runs on, so the finished frame isn't always the top one.</summary>
    private void Remove(int index)
    {
        depth--;
        if (index < depth)
            Array.Copy(executeStack, index + 1, executeStack, index, depth - index);
        executeStack[depth] = default;
    }

    public string DebugInfo()
    {
        lock (Gate)
        {
            var fromTheTop = executeStack.Take(depth).Reverse().Select(frame => frame.Action?.ToString() ?? "<null act>");
            return $"MatchThread({string.Join(", ", fromTheTop)})";
        }
    }

    private readonly record struct Frame(Action Action, IEnumerator<Action> Children);
}
