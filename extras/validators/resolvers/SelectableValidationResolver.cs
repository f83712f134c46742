using Stage;
using Stage.UI;
using validators;

namespace lib.validators.validationResolvers;

/// <summary>Makes a control interactable while its validators hold.</summary>
public sealed class SelectableValidationResolver : AbstractValidationResolver
{
    [Authored]
    public Selectable? validatable;

    protected override void onValidate() => validatable.OrNone()?.Interactable = Valid;
}
