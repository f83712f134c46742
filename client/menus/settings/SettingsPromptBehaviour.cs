using marro;
using Stage;
using Stage.UI;
using tricks.match;
using vorn.src.preferences;
using zyv.core;
using zyv.core.settings.playerPrefs;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.settings;

/// <summary>
/// Shows what is set, and applies and stores each change at once. It reads no key: the way back is an action of the template's
/// input context, so that an Escape which closes a drop-down does nothing else.
/// </summary>
public sealed partial class SettingsPromptBehaviour : PromptBehaviour<SettingsPrompt>
{
    [Authored] public Slider musicVolume = null!;
    [Authored] public Slider effectsVolume = null!;
    [Authored] public Toggle? muteToggle;

    /// <summary>Hidden in a match that can't be continued later.</summary>
    [Authored] public SceneObject? saveAndExitButton;

    private MarroAudioController audioController = null!;

    /// <summary>A control that is set by code raises its event too. Meanwhile, that is not the player's wish.</summary>
    public bool IsFilling { get; private set; }

    public void Event_MusicVolumeChanged(float newVolume) => ChangeSound(sound => sound.MusicVolume = newVolume);

    public void Event_SFXVolumeChanged(float newVolume) => ChangeSound(sound => sound.SFXVolume = newVolume);

    public void Event_MuteVolume(bool mute) => ChangeSound(sound =>
    {
        sound.MusicMuted = sound.SFXMuted = mute;
        Prefs.VolumeMuted.Set(mute);
    });

    public void Event_Back() => Prompt.Dismiss();

    public void Event_ResignGame() => Prompt.Resolve(SettingsPromptResult.Resign);

    public void Event_SaveAndExitGame() => Prompt.Resolve(SettingsPromptResult.SaveAndExit);

    public void Event_SendFeedback() => Prompt.Resolve(SettingsPromptResult.Feedback);

    public void Event_ShowRules() => Prompt.Resolve(SettingsPromptResult.Rules);

    public void Event_AccountAndLogin() => Prompt.Resolve(SettingsPromptResult.Account);

    public void Event_ShowEula() => Prompt.Resolve(SettingsPromptResult.Eula);

    protected override void initialize()
    {
        audioController = Finder.FindOrThrow<MarroAudioController>();
        screenChangeSettingConfirmedEvent.Call(this, static settings => settings.Fill(settings.ShowScreen));
        Fill(ShowSound);
        Fill(ShowScreen);
        Fill(ShowPainting);
        if (MatchOptions.TryFind() is { MaySaveAndExit: false })
            saveAndExitButton?.IsActive = false;
    }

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

    private void ChangeSound(Action<AudioPreferencesModel> change)
    {
        if (IsFilling)
            return;
        change(audioController.Model);

        // A dragged slider comes here in every frame.
        using (PrefStorage.WithoutFlush())
            audioController.Model.Save();
    }
}
