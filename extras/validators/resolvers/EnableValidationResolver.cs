/*
 * Passes each changed outcome from the base class on to the listed components.
 */
using Stage;

namespace validators;

/// <summary>Enables components while its validators hold.</summary>
public sealed class EnableValidationResolver : AbstractValidationResolver
{
    [Authored]
    public Component?[] enableBehaviours = [];

    protected override void onValidate()
    {
        // An empty entry is skipped; those after it still switch.
        foreach (var component in enableBehaviours)
            component.OrNone()?.enabled = Valid;
    }
}
