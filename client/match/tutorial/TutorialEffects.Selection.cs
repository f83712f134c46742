using System.Collections;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.selection;

namespace ravirorade.match.tutorial;

// What belongs to an open choice: the pointer at the one card that is allowed, and the steps that wait for a stage of the choice.
public sealed partial class TutorialEffects
{
    public const string DoinkerFXName = "TutorialDoinker";
    public const int SelectionDoinkerID = -1001;

    private readonly List<ScopedAction> selectionScopedQueue = [];

    public void ShowSelectionHint(EntityID location, string? anchorName) =>
        ShowVisualHighlight(SelectionDoinkerID, location, DoinkerFXName, string.IsNullOrEmpty(anchorName) ? DoinkerFXName : anchorName, null);

    public void HideSelectionHint() => CommandUtil.Execute(Hide(SelectionDoinkerID));

    /// <summary>Runs in turn what waits for the node's stage. One that fails holds up neither the others nor the choice.</summary>
    public IEnumerator RunSelectionScopedActions(ISelectionNode node, int? overrideStage)
    {
        foreach (var action in WaitingFor(overrideStage ?? StageOf(node)))
            yield return action.Command.WithExceptionHandling();
    }

    /// <summary>Hides in turn what was shown for the node's stage, and forgets it.</summary>
    public IEnumerator TerminateSelectionScopedActions(ISelectionNode node)
    {
        var over = WaitingFor(StageOf(node));
        selectionScopedQueue.RemoveAll(over.Contains);
        foreach (var action in over)
            yield return Hide(action.TutorialID);
    }

    private bool TryDefer(SelectionStageData? stage, int tutorialID, Command command)
    {
        if (stage is null || !stage.StageIsValid())
            return false;
        selectionScopedQueue.Add(new ScopedAction(stage.SelectionStage, tutorialID, command));
        return true;
    }

    private List<ScopedAction> WaitingFor(int stage) => selectionScopedQueue.FindAll(action => action.Stage == stage);

    private static int StageOf(ISelectionNode node) => node == node.Root ? 1 : 2;

    private sealed record ScopedAction(int Stage, int TutorialID, Command Command);
}
