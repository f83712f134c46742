using zyv.core.input.compositeModule;

namespace validators;

/// <summary>Holds while the player plays in one way, such as with a gamepad.</summary>
public sealed class InputModuleValidator : InputModuleTypeView, IValidator
{
    public bool Valid { get; set; }

    protected override void Apply(bool isOn) => Valid = isOn;
}
