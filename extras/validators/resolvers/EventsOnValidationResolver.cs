using Stage;
using validators;

namespace lib.validators.validationResolvers;

/// <summary>Tells others whether its validators hold.</summary>
public sealed class EventsOnValidationResolver : AbstractValidationResolver
{
    [Authored]
    public readonly WiredEvent<bool> onModuleActiveStateChange = new();

    /// <summary>The same, but with the opposite.</summary>
    [Authored]
    public readonly WiredEvent<bool> onModuleActiveStateChangeInvert = new();

    protected override void onValidate()
    {
        onModuleActiveStateChange.Raise(Valid);
        onModuleActiveStateChangeInvert.Raise(!Valid);
    }
}
