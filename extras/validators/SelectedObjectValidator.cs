using Stage;
using Stage.Events;

namespace validators;

/// <summary>Holds while its object is the selected one.</summary>
public sealed class SelectedObjectValidator : Component, IValidator, IEveryFrame
{
    public bool Valid { get; set; }

    public void EveryFrame() => Valid = EventSystem.Current?.Selected == gameObject;
}
