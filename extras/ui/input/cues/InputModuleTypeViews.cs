/*
 * Switches objects, a control, an image or listeners by whether the current input type equals the
 * one authored on the view. InputModuleTypeView sets the model at the start and reduces both
 * modelChanged and dirtyUpdate to one bool, which the subclasses carry out in Apply. Apply can
 * come again with an unchanged value, so an implementation has to bear repetition.
 */
using Stage;
using Stage.UI;
using zyv.core.data;
using zyv.core.input.context;

namespace zyv.core.input.compositeModule;

/// <summary>Something that is on while the player plays in one way, and off otherwise.</summary>
public abstract class InputModuleTypeView : VersionedView<CurrentInputModuleType>
{
    /// <summary>One of the <see cref="InputTypes"/>.</summary>
    [Authored]
    public string inputModuleType = "";

    public override void OnStarted()
    {
        base.OnStarted();
        Model = CurrentEvents.Require<CurrentInputModuleType>();
    }

    protected override void modelChanged() => dirtyUpdate();

    /// <summary>
    /// Without a model the left side is null, so a view that names a type is switched off.
    /// </summary>
    protected override void dirtyUpdate() => Apply(Model?.CurrentType == inputModuleType);

    protected abstract void Apply(bool isOn);
}

public sealed class ActivateOnInputModuleType : InputModuleTypeView
{
    [Authored]
    public List<SceneObject?> objectsToActivate = [];

    protected override void Apply(bool isOn)
    {
        foreach (var listed in objectsToActivate)
            listed.OrNone()?.IsActive = isOn;
    }
}

public sealed class SetInteractableOnInputModuleType : InputModuleTypeView
{
    protected override void Apply(bool isOn) => this.GetComponentOrThrow<Selectable>().Interactable = isOn;
}

public sealed class ImageEnabledOnInputModuleType : InputModuleTypeView
{
    protected override void Apply(bool isOn) => this.GetComponentOrThrow<Image>().enabled = isOn;
}

public sealed class EventsForInputModuleActivation : InputModuleTypeView
{
    /// <summary>Raised at the start, and whenever it goes on or off.</summary>
    [Authored]
    public readonly WiredEvent<bool> onModuleActiveStateChange = new();

    /// <summary>
    /// Null until the first Apply, so the first value is raised even if it is false; after that,
    /// only a value that differs.
    /// </summary>
    private bool? cachedActiveValue;

    protected override void Apply(bool isOn)
    {
        if (cachedActiveValue == isOn)
            return;
        cachedActiveValue = isOn;
        onModuleActiveStateChange.Raise(isOn);
    }
}
