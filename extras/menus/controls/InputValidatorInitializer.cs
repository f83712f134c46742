using Stage;
using Stage.UI;
using zyv.core;

namespace marro;

/// <summary>Tells a <see cref="StripEmojisValidator"/>, which all copies of a template share, of the field beside it.</summary>
public sealed class InputValidatorInitializer : Component, IOnStarted
{
    public void OnStarted()
    {
        var field = this.GetComponentOrThrow<TextField>();
        (field.Validator?.Target as StripEmojisValidator)?.Init(field);
    }
}
