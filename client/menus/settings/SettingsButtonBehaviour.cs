using ravirorade.utils;
using Stage;
using zyv.core.commands;

namespace ravirorade.settings;

/// <summary>Opens the settings, one at a time. Screens register here for as long as no key may open the settings over them.</summary>
public sealed class SettingsButtonBehaviour : Component
{
    private readonly Disabler<SceneObject> hotKeyDisabler = new();
    private RunSettingsFlow? showing;

    public bool IsHotKeyDisabled => hotKeyDisabler.IsDisabled();

    public void Event_Show()
    {
        if (showing is { Completed: false })
            return;
        showing = new RunSettingsFlow(SettingsPromptTab.General);
        CommandUtil.Execute(showing);
    }

    /// <summary>A flow that has led elsewhere and back is not <see cref="showing"/>, so a key also looks whether the place is free.</summary>
    public void Event_HotKey()
    {
        if (!IsHotKeyDisabled && RunSettingsFlow.FindPrompter() is { IsPrompting: false })
            Event_Show();
    }

    public void RegisterDisabler(SceneObject disabler) => hotKeyDisabler.RegisterDisabler(disabler);

    public void UnregisterDisabler(SceneObject disabler) => hotKeyDisabler.UnregisterDisabler(disabler);
}
