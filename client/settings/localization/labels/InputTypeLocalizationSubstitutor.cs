using localization;
using Stage;
using Stage.Events;
using Stage.Input;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.input.compositeModule;

namespace lib.ravirorade.src.localization;

/// <summary>
/// Says "tap", "click" or "press" as the player's device has it, wherever the texts have such a variant, and changes the words when
/// the player changes the device.
/// </summary>
public sealed class InputTypeLocalizationSubstitutor : AbstractLocalizationSubstitutor, IEveryFrame
{
    [Authored] public string touchSuffix = ".touch";
    [Authored] public string mouseKeySuffix = ".mouse";
    [Authored] public string gamepadSuffix = ".gamepad";

    /// <summary>For a keyboard that steers as a gamepad does. Without such a text it gets the gamepad's.</summary>
    [Authored]
    public string steeringKeysSuffix = ".keys";

    private string? suffixShown;

    private string Suffix => !InputType.IsGamepad ? (Mouse.IsPresent ? mouseKeySuffix : touchSuffix)
        : Devices.IsGamepadInHand ? gamepadSuffix
        : steeringKeysSuffix;

    private CurrentInputModuleType InputType =>
        (EventSystem.Current ?? throw new InvalidOperationException($"{this} needs an {nameof(EventSystem)} in the scene.")).GetComponentOrThrow<CurrentInputModuleType>();

    public override string Substitute(string key)
    {
        suffixShown = Suffix;
        return L.Has(key + suffixShown) ? key + suffixShown
            : suffixShown == steeringKeysSuffix && L.Has(key + gamepadSuffix) ? key + gamepadSuffix
            : key;
    }

    public void EveryFrame()
    {
        if (suffixShown != Suffix && Get<GlxLocalizer>() is { } words)
            words.LocKey = words.LocKey;
    }
}
