using zyv.core.match.selection;

namespace ravirorade.match.selection;

/// <summary>
/// The rules let every step be cancelled, or a lone legal card would be played unasked. But they refuse the pass that follows from
/// cancelling a step that must be answered, and never ask again.
/// </summary>
internal static class ForcedSteps
{
    /// <summary>It is unsatisfied, has no pick to take back, and the root above it would hand the cancel on as a pass.</summary>
    public static bool CancelWouldPassForcedStep(this ISelectionNode node) =>
        node is { MayAdvance: false, Parent: IIgnoreFirst { IgnoreFirst: true } } and not IEntityListSelection { PreviousSelections.Count: > 0 };
}
