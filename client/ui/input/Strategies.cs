using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule;

// The four jobs that a CompositeInputModule hands to components beside it.

public interface ISearchableStrategy
{
    /// <summary>A strategy of this name serves every module, so it must be the only one of its kind.</summary>
    const string Any = "Any";

    string StrategyName { get; }
}

/// <summary>When a module takes over.</summary>
public interface IModuleActivationStrategy : ISearchableStrategy
{
    bool ShouldModuleActivate(InputDetector detector);

    void Activated();

    void Deactivated();
}

/// <summary>What is selected when a module takes over.</summary>
public interface ISelectOnActivationStrategy : ISearchableStrategy
{
    SceneObject? GetSelection(SceneObject? lastSelectionOnDeactivation);
}

/// <summary>Where sticks and arrows take the selection.</summary>
public interface ISelectionNavigationStrategy : ISearchableStrategy
{
    /// <returns>Whether the selection is to change; that uses up the input of this frame.</returns>
    bool GetSelectionNavigation(InputDetector detector, Selectable? currentSelection, IReadOnlyList<Selectable> validSelectables, out Selectable? newSelection);
}

/// <summary>Which events objects hear.</summary>
public interface IEventDispatchStrategy : ISearchableStrategy
{
    /// <returns>Whether the input of this frame is used up, so that no named action runs.</returns>
    bool DispatchEvents(InputDetector detector, EventSystem eventSystem);
}
