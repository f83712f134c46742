using Stage;

namespace validators;

/// <summary>Makes objects active while its validators hold. It stops looking when it switches off its own object.</summary>
public sealed class ActiveValidationResolver : AbstractValidationResolver
{
    [Authored]
    public SceneObject? validatable;

    [Authored]
    public SceneObject?[] validatables = [];

    protected override void onValidate()
    {
        validatable.OrNone()?.IsActive = Valid;
        foreach (var listed in validatables)
            listed.OrNone()?.IsActive = Valid;
    }
}
