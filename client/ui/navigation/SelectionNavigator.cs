using Stage;
using Stage.UI;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.navigation;

/// <summary>Moves the selection for a <see cref="CompositeInputModule"/>, before the selected control hears of the push.</summary>
public abstract class SelectionNavigator : Component, ISelectionNavigationStrategy
{
    [Authored]
    public string navigationStrategy = ISearchableStrategy.Any;

    public virtual string StrategyName => navigationStrategy;

    public abstract bool GetSelectionNavigation(
        InputDetector detector, Selectable? currentSelection, IReadOnlyList<Selectable> validSelectables, out Selectable? newSelection);
}
