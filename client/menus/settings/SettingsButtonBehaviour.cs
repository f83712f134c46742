using ravirorade.utils;
using Stage;

namespace ravirorade.settings;

/// <summary>On the settings button: where screens register for as long as its key must not open the settings over them.</summary>
public sealed class SettingsButtonBehaviour : Component
{
    private readonly Disabler<SceneObject> hotKeyDisabler = new();

    public bool IsHotKeyDisabled => hotKeyDisabler.IsDisabled();

    public void RegisterDisabler(SceneObject disabler) => hotKeyDisabler.RegisterDisabler(disabler);

    public void UnregisterDisabler(SceneObject disabler) => hotKeyDisabler.UnregisterDisabler(disabler);
}
