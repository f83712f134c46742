/*
 * Hands back the current selection and answers false, whichever controls are valid.
 */
using Stage.UI;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.navigation;

/// <summary>For players who point: the selection goes nowhere.</summary>
public sealed class NoNavigationNavigator : SelectionNavigator
{
    public override bool GetSelectionNavigation(
        InputDetector detector, Selectable? currentSelection, IReadOnlyList<Selectable> validSelectables, out Selectable? newSelection)
    {
        // An out parameter must be assigned; with nothing selected, it stays null.
        newSelection = currentSelection;
        return false;
    }
}
