using ravirorade.utils;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core.commands;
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

    /// <summary>A level that isn't offered shows as the first.</summary>
    private static int CurrentQualityOption =>
        ZOVConstants.QualityLevels.Index().FirstOrDefault(static entry => entry.Item.Level == Host.Current.Screen.Quality).Index;

    public void Handle() => screenChangeSettingConfirmedEvent.Raise();

    /// <summary>The full screen takes the monitor as it is, whatever size the window had. Only the list changes the monitor's mode.</summary>
    public void Event_WindowToggled(bool isWindowed)
    {
        if (isWindowed != StoredScreen.IsWindowed)
            ChangeScreen(new ScreenSettings(isWindowed ? StoredScreen.Resolution : ScreenResolution.Native, isWindowed));
    }

    public void Event_ResolutionChanged(int resolutionOption)
    {
        if (resolutionOption >= 0 && resolutionOption < resolutions.Count)
            ChangeScreen(resolutions[resolutionOption]);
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
        if (QualityUtil.Apply(level, applyExpensiveChanges: true))
            Prefs.QualityPreference.Set(level);
    }

    private void ShowScreen()
    {
        resolutions = ScreenChoices.All();
        resolutionDropdown.Options = resolutions.ConvertAll(static choice => $"{choice.Resolution.Width} x {choice.Resolution.Height}");
        if (resolutions.IndexOf(StoredScreen) is >= 0 and var stored)
            resolutionDropdown.Value = stored;
        windowedToggle.IsOn = StoredScreen.IsWindowed;
    }

    private void ShowPainting()
    {
        qualityDropdown.Options = [.. ZOVConstants.QualityLevels.Select(static quality => (string)L.LT($"settings.pc.graphics.{quality.Name}"))];
        qualityDropdown.Value = CurrentQualityOption;
        vsyncToggle?.IsOn = Prefs.VSync.Get();
    }

    private void ChangeScreen(ScreenSettings wish)
    {
        if (!IsFilling && wish != StoredScreen)
            CommandUtil.Execute(new SetResolutionCommand(wish.Resolution.Width, wish.Resolution.Height, fullScreen: !wish.IsWindowed));
    }
}
