using Stage;
using Stage.Events;
using Stage.Input;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.input.compositeModule;

namespace lib.ravirorade.src.localization;

/// <summary>Says "tap", "click" or "press" as the player's device has it, wherever the texts have such a variant.</summary>
public sealed class InputTypeLocalizationSubstitutor : AbstractLocalizationSubstitutor
{
    [Authored] public string touchSuffix = ".touch";
    [Authored] public string mouseKeySuffix = ".mouse";
    [Authored] public string gamepadSuffix = ".gamepad";

    public override string Substitute(string key)
    {
        var events = EventSystem.Current ?? throw new InvalidOperationException($"{this} needs an {nameof(EventSystem)} in the scene.");
        var suffix = events.GetComponentOrThrow<CurrentInputModuleType>().IsGamepad ? gamepadSuffix
            : Mouse.IsPresent ? mouseKeySuffix
            : touchSuffix;
        return L.Has(key + suffix) ? key + suffix : key;
    }
}
