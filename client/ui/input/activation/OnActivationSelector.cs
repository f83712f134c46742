using Stage;

namespace zyv.core.input.compositeModule.selectOnActivation;

/// <summary>Chooses what is selected when a <see cref="CompositeInputModule"/> takes over.</summary>
public abstract class OnActivationSelector : Component, ISelectOnActivationStrategy
{
    [Authored]
    public string initialSelectionStrategy = ISearchableStrategy.Any;

    public virtual string StrategyName => initialSelectionStrategy;

    public abstract SceneObject? GetSelection(SceneObject? lastSelectionOnDeactivation);
}
