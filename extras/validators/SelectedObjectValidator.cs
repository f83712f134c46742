using Stage.Events;

namespace validators;

/// <summary>Holds while its object is the selected one.</summary>
public sealed class SelectedObjectValidator : WatchingValidator
{
    protected override bool Holds() => EventSystem.Current?.Selected == gameObject;
}
