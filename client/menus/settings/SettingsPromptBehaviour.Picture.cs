/*
 * Ties the screen and painting controls to the stored preferences in both directions. ShowScreen
 * and ShowPainting write the present values into the controls, and the Event_ handlers carry the
 * player's choices out. Those handlers return early while IsFilling is set, since filling a
 * control raises its event too.
 */
using ravirorade.utils;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using zyv.core.util;

namespace ravirorade.settings;

// The window, and how finely it is painted.
public sealed partial class SettingsPromptBehaviour : IScreenChangeSettingListener
{
    [Authored] public DropDown resolutionDropdown = null!;
    [Authored] public DropDown qualityDropdown = null!;
    [Authored] public Toggle windowedToggle = null!;
    [Authored] public Toggle? vsyncToggle;

    /// <summary>Also after a change that came from elsewhere: the key for the full screen, or a hand at the window's edge.</summary>
    [Authored]
    public readonly WiredEvent screenChangeSettingConfirmedEvent = new();

    private List<ScreenSettings> resolutions = [];

    private static ScreenSettings StoredScreen => Prefs.Screen.Get();

    public void Handle() => screenChangeSettingConfirmedEvent.Raise();

    public void Event_WindowToggled(bool isWindowed)
    {
        if (!IsFilling)
            ScreenChoices.Choose(isWindowed);
    }

    public void Event_ResolutionChanged(int resolutionOption)
    {
        // The option is a position in the list that ShowScreen last stored. With five sizes 0 to 4
        // are taken, while -1 or 5 is ignored.
        if (!IsFilling && resolutionOption >= 0 && resolutionOption < resolutions.Count)
            ScreenChoices.Choose(resolutions[resolutionOption]);
    }

    public void Event_VSyncEnabled(bool vSyncEnabled)
    {
        if (IsFilling)
            return;
        Prefs.VSync.Set(vSyncEnabled);
        Host.Current.Screen.WaitsForVerticalSync = vSyncEnabled;
    }

    public void Event_QualityChanged(int qualityOption)
    {
        if (IsFilling)
            return;
        var level = ZOVConstants.QualityLevels[qualityOption].Level;
        // Only a level that Apply accepts is stored.
        if (QualityUtil.Apply(level, applyExpensiveChanges: true))
            Prefs.QualityPreference.Set(level);
    }

    /// <summary>
    /// Has to run while IsFilling is set, or writing Value and IsOn would count as a choice by the
    /// player.
    /// </summary>
    private void ShowScreen()
    {
        resolutions = ScreenChoices.All();
        resolutionDropdown.Options = ScreenChoices.Names(resolutions);
        // IndexOf gives -1 for a stored screen that isn't listed, and the selection is then left
        // alone.
        if (resolutions.IndexOf(StoredScreen) is >= 0 and var stored)
            resolutionDropdown.Value = stored;
        windowedToggle.IsOn = StoredScreen.IsWindowed;
    }

    private void ShowPainting()
    {
        qualityDropdown.Options = ScreenChoices.QualityNames();
        qualityDropdown.Value = ScreenChoices.Quality();
        vsyncToggle?.IsOn = Prefs.VSync.Get();
    }
}
