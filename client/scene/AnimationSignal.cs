using System.Collections;
using Stage;
using Stage.Animation;
using zyv.core.commands;

namespace zyv.core.animation;

/// <summary>
/// Beside an animator: remembers the signals of its clips, so that commands can wait for them. It forgets them when it is
/// deactivated, so a clip must signal at least one frame before that, or the wait goes on. Destroyed, it ends all waits.
/// </summary>
public class AnimationSignal : Component, IHearsSignals, IOnDeactivated
{
    private readonly HashSet<string?> signals = [];
    private readonly HashSet<string?> waiting = [];

    public void RaiseSignal(string signal) => signals.Add(signal);

    public bool IsWaiting(string? signal) => waiting.Contains(signal);

    public void Reset()
    {
        waiting.Clear();
        signals.Clear();
    }

    /// <summary>Ends when the signal has been raised, however long ago. Without a name: when none is raised.</summary>
    public Command GetWaitForSignal(string? signal) => new ExecuteEnumerator(string.IsNullOrEmpty(signal)
        ? waitForSignal(() => signals.Count == 0, null, "")
        : waitForSignal(() => signals.Contains(signal), signal));

    /// <inheritdoc cref="GetWaitForSignal"/>
    public Routine WaitForSignal(string? signal) => CommandUtil.Execute(GetWaitForSignal(signal));

    void IHearsSignals.HearSignal(string signal) => RaiseSignal(signal);

    void IOnDeactivated.OnDeactivated() => Reset();

    private IEnumerator waitForSignal(Func<bool> isOver, params string?[] names)
    {
        waiting.UnionWith(names);
        try
        {
            while (!IsDestroyed && !isOver())
                yield return null;
        }
        finally
        {
            waiting.ExceptWith(names);
        }
    }
}
