using ravirorade.settings;
using Stage;
using zyv.core;

namespace ravirorade.match.input;

/// <summary>On a screen over which the settings must not be opened by their key.</summary>
public sealed class SettingsHotkeyDisabler : Component, IOnActivated, IOnDeactivated
{
    /// <summary>Otherwise only <see cref="Event_UpdateHotkeysEnabled"/> disables the key. It always comes back when the screen goes.</summary>
    [Authored]
    public bool disableKeysOnEnable;

    private SettingsButtonBehaviour? settingsButton => field = field.OrNone() ?? Finder.TryFind<SettingsButtonBehaviour>();

    public void Event_UpdateHotkeysEnabled(bool hotkeysEnabled)
    {
        if (hotkeysEnabled)
            settingsButton?.UnregisterDisabler(gameObject);
        else
            settingsButton?.RegisterDisabler(gameObject);
    }

    void IOnActivated.OnActivated()
    {
        if (disableKeysOnEnable)
            Event_UpdateHotkeysEnabled(false);
    }

    void IOnDeactivated.OnDeactivated() => Event_UpdateHotkeysEnabled(true);
}
