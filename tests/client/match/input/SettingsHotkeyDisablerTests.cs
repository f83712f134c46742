/*
 * Checks that SettingsHotkeyDisabler disables the hotkey of the settings button, either as it is
 * enabled or on an event, and gives it back when its object goes inactive. The button is made
 * first, so that the screen has one to act on.
 */
using ravirorade.match.input;
using ravirorade.settings;
using Stage;
using zyv.core;

namespace Tests.match.input;

public sealed class SettingsHotkeyDisablerTests : ClientTest
{
    [Test]
    public void The_key_comes_back_when_the_screen_goes_whatever_disabled_it([Values] bool atOnce)
    {
        var button = new SceneObject("Settings", Finder.TAG).EnterScene().Add<SettingsButtonBehaviour>();
        var screen = new SceneObject("Screen").EnterScene().Add(new SettingsHotkeyDisabler { disableKeysOnEnable = atOnce });
        Assert.That(button.IsHotKeyDisabled, Is.EqualTo(atOnce));

        screen.Event_UpdateHotkeysEnabled(false);
        Assert.That(button.IsHotKeyDisabled);

        screen.gameObject.IsActive = false;
        Assert.That(button.IsHotKeyDisabled, Is.False);
    }
}
