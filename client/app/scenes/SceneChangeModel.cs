using zyv.core.data;

namespace zyv.core;

/// <summary>Where the player is and came from, as <see cref="ChangeScene"/> notes it.</summary>
public sealed class SceneChangeModel : DataProvider
{
    private readonly Stack<IPreviousSceneState> previousStates = [];

    /// <summary>Counts from the moment its load begins.</summary>
    public string? CurrentScene { get; internal set; }

    /// <summary>Where a change leads, while the old scene is still being released.</summary>
    public string? LoadingScene { get; internal set; }

    /// <summary>What was current when the last change began.</summary>
    public string? previousScene { get; internal set; }

    public int PreviousStateCount => previousStates.Count;

    public bool IsInMatch() => CurrentScene?.Contains(SceneNames.Playmat, StringComparison.Ordinal) ?? false;

    public void AddPreviousSceneState(IPreviousSceneState state)
    {
        if (state.ResetStack)
            previousStates.Clear();
        previousStates.Push(state);
    }

    public void RestorePreviousState()
    {
        if (previousStates.TryPop(out var state))
            StartRoutine(state.RestoreState());
    }

    public void ClearStateHistory() => previousStates.Clear();
}
