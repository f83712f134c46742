/*
 * Fills the controls of the settings page and passes on what the player does with them. On start,
 * initialize finds the audio controller and runs the three Show methods through Fill, which sets
 * IsFilling so that the handlers of these controls ignore the events that filling raises. Sound
 * then goes through ChangeSound to the controller's model, window and size go through
 * ScreenChoices, and quality and vertical sync are applied and stored here. The other handlers
 * close the prompt with a result.
 */
using marro;
using ravirorade.utils;
using Stage;
using Stage.UI;
using tricks.match;
using vorn.src.preferences;
using zyv.core;
using zyv.core.settings.playerPrefs;
using zyv.core.ui.prompt.behaviours;
using zyv.core.util;

namespace ravirorade.settings;

/// <summary>
/// Shows what is set, and applies and stores each change at once. It reads no key: the way back is an action of the template's
/// input context, so that an Escape which closes a drop-down does nothing else.
/// </summary>
public sealed class SettingsPromptBehaviour : PromptBehaviour<SettingsPrompt>, IScreenChangeSettingListener
{
    [Authored] public Slider musicVolume = null!;
    [Authored] public Slider effectsVolume = null!;
    [Authored] public Toggle? muteToggle;

    [Authored] public DropDown resolutionDropdown = null!;
    [Authored] public DropDown qualityDropdown = null!;
    [Authored] public Toggle windowedToggle = null!;
    [Authored] public Toggle? vsyncToggle;

    /// <summary>Hidden in a match that can't be continued later.</summary>
    [Authored] public SceneObject? saveAndExitButton;

    /// <summary>Also after a change that came from elsewhere: the key for the full screen, or a hand at the window's edge.</summary>
    [Authored]
    public readonly WiredEvent screenChangeSettingConfirmedEvent = new();

    private MarroAudioController audioController = null!;
    private List<ScreenSettings> resolutions = [];

    /// <summary>A control that is set by code raises its event too. Meanwhile, that is not the player's wish.</summary>
    public bool IsFilling { get; private set; }

    private static ScreenSettings StoredScreen => Prefs.Screen.Get();

    public void Event_MusicVolumeChanged(float newVolume) => ChangeSound(sound => sound.MusicVolume = newVolume);

    public void Event_SFXVolumeChanged(float newVolume) => ChangeSound(sound => sound.SFXVolume = newVolume);

    /// <summary>
    /// Mute is written twice: to the model for both channels, and to the preference from which
    /// ShowSound reads the toggle.
    /// </summary>
    public void Event_MuteVolume(bool mute) => ChangeSound(sound =>
    {
        sound.MusicMuted = sound.SFXMuted = mute;
        Prefs.VolumeMuted.Set(mute);
    });

    public void Event_WindowToggled(bool isWindowed)
    {
        if (!IsFilling)
            ScreenChoices.Choose(isWindowed);
    }

    public void Event_ResolutionChanged(int resolutionOption)
    {
        // The option counts in the list that ShowScreen stored last, so an index outside it, such
        // as -1, is dropped.
        if (!IsFilling && resolutionOption >= 0 && resolutionOption < resolutions.Count)
            ScreenChoices.Choose(resolutions[resolutionOption]);
    }

    public void Event_VSyncEnabled(bool vSyncEnabled)
    {
        if (IsFilling)
            return;
        using (PrefStorage.WithoutFlush())
            Prefs.VSync.Set(vSyncEnabled);
        Host.Current.Screen.WaitsForVerticalSync = vSyncEnabled;
    }

    public void Event_QualityChanged(int qualityOption)
    {
        if (IsFilling)
            return;
        // The option is a place in QualityLevels, because QualityNames fills the drop-down in that
        // same order.
        var level = ZOVConstants.QualityLevels[qualityOption].Level;
        // A level that Apply turns down is not stored, so the preference keeps its earlier value.
        if (!QualityUtil.Apply(level, applyExpensiveChanges: true))
            return;
        using (PrefStorage.WithoutFlush())
            Prefs.QualityPreference.Set(level);
    }

    public void Event_Back() => Prompt.Dismiss();

    public void Event_ResignGame() => Prompt.Resolve(SettingsPromptResult.Resign);

    public void Event_SaveAndExitGame() => Prompt.Resolve(SettingsPromptResult.SaveAndExit);

    public void Event_SendFeedback() => Prompt.Resolve(SettingsPromptResult.Feedback);

    public void Event_ShowRules() => Prompt.Resolve(SettingsPromptResult.Rules);

    public void Event_AccountAndLogin() => Prompt.Resolve(SettingsPromptResult.Account);

    public void Event_ShowEula() => Prompt.Resolve(SettingsPromptResult.Eula);

    /// <summary>
    /// Raising the event runs the ShowScreen refill that initialize registers, which brings the
    /// controls in line with the new screen.
    /// </summary>
    public void Handle() => screenChangeSettingConfirmedEvent.Raise();

    protected override void initialize()
    {
        audioController = Finder.FindOrThrow<MarroAudioController>();
        screenChangeSettingConfirmedEvent.Call(this, static settings => settings.Fill(settings.ShowScreen));
        Fill(ShowSound);
        Fill(ShowScreen);
        Fill(ShowPainting);
        // Only options that forbid saving hide the button. Without any options the pattern doesn't
        // match, and the button stays as it was.
        if (MatchOptions.TryFind() is { MaySaveAndExit: false })
            saveAndExitButton?.IsActive = false;
    }

    /// <summary>
    /// The flag is lowered even if show throws, or the setting handlers would ignore the player
    /// from then on. Calls must not be nested, as the inner one would lower the flag for the outer.
    /// </summary>
    private void Fill(Action show)
    {
        IsFilling = true;
        try
        {
            show();
        }
        finally
        {
            IsFilling = false;
        }
    }

    private void ShowSound()
    {
        musicVolume.Value = audioController.Model.MusicVolume;
        effectsVolume.Value = audioController.Model.SFXVolume;
        muteToggle?.IsOn = Prefs.VolumeMuted.Get();
    }

    private void ShowScreen()
    {
        // The list is replaced together with the options, since Event_ResolutionChanged looks up
        // the chosen index in it.
        resolutions = ScreenChoices.All();
        resolutionDropdown.Options = ScreenChoices.Names(resolutions);
        if (resolutions.IndexOf(StoredScreen) is >= 0 and var stored)
            resolutionDropdown.Value = stored;
        windowedToggle.IsOn = StoredScreen.IsWindowed;
    }

    private void ShowPainting()
    {
        qualityDropdown.Options = ScreenChoices.QualityNames();
        // Set after the options, as it is an index into them. A level that isn't among them gives
        // 0.
        qualityDropdown.Value = ScreenChoices.Quality();
        vsyncToggle?.IsOn = Prefs.VSync.Get();
    }

    /// <summary>
    /// Runs the change on the controller's model and then saves it. The change runs inside the same
    /// scope as Save, so the preference that Event_MuteVolume sets is covered too.
    /// </summary>
    private void ChangeSound(Action<AudioPreferencesModel> change)
    {
        if (IsFilling)
            return;

        // A dragged slider comes here in every frame.
        using (PrefStorage.WithoutFlush())
        {
            change(audioController.Model);
            audioController.Model.Save();
        }
    }
}
