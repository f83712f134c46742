using System.Collections;
using Stage;
using zyv.core.commands;

namespace marro;

/// <summary>
/// Plays one action with its delays. The cut-scene waits for it only if the action says so. All of it runs as routines of the
/// action, so that nothing is left of a cut-scene whose scene has gone.
/// </summary>
public sealed class CutSceneCommand(CutSceneAction action, CutsceneContext context) : Command
{
    private readonly int unloadsBefore = SceneUnloads.Count;

    public CutsceneContext cc { get; set; } = context;

    /// <summary>An action that lives on when a scene goes is no longer waited for.</summary>
    private bool skipToEnd => SceneUnloads.Count != unloadsBefore;

    public override string ToString() => $"{nameof(CutSceneCommand)} {action}";

    protected override IEnumerator execute()
    {
        if (!action.IsLive())
            yield break;

        var playing = action.StartRoutine(executeInternal());
        if (!action.wait)
            yield break;
        try
        {
            yield return playing;
        }
        finally
        {
            playing.Stop();
        }
    }

    private IEnumerator executeInternal()
    {
        if (action.initialDelay > 0)
            yield return Wait.Seconds(action.initialDelay);

        if (action.Play(cc) is { } command)
        {
            action.StartRoutine(command);
            while (!skipToEnd && !command.Completed)
                yield return null;
        }

        if (action.postDelay > 0)
            yield return Wait.Seconds(action.postDelay);
    }
}
