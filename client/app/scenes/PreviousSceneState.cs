using System.Collections;
using zyv.core.commands;

namespace zyv.core;

/// <summary>A place that the player can go back to.</summary>
public interface IPreviousSceneState
{
    /// <summary>Whether the places before it are forgotten.</summary>
    bool ResetStack { get; }

    IEnumerator RestoreState();
}

/// <summary>The way back to a scene as it is when it has just been loaded.</summary>
public sealed class PreviousSceneState(string previousScene) : IPreviousSceneState
{
    public bool ResetStack { get; set; }

    public IEnumerator RestoreState()
    {
        yield return CommandUtil.Execute(new ChangeScene(previousScene, state: null, forced: false));
    }
}
