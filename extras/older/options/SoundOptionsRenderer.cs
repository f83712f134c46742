/*
 * Ties two volume sliders to the audio preferences, on top of what the base class handles. Fill
 * carries the stored values to the sliders, and the handlers that Listen attaches carry each
 * movement back through ChangeVolume. Either slider may be missing and is then skipped.
 */
using marro;
using Stage;
using Stage.UI;
using zyv.core.settings.playerPrefs;

namespace vorn.src.menus;

/// <summary>How loud music and effects are, and whether they are heard at all.</summary>
public sealed class SoundOptionsRenderer : MuteOptionsRenderer
{
    [Authored] internal Slider? musicVolumeSlider;
    [Authored] internal Slider? soundVolumeSlider;

    public void MusicVolumeChanged(float newVolume) => ChangeVolume(sound => sound.MusicVolume = newVolume);

    public void SoundVolumeChanged(float newVolume) => ChangeVolume(sound => sound.SFXVolume = newVolume);

    protected override void Fill(AudioPreferencesModel sound)
    {
        base.Fill(sound);
        musicVolumeSlider?.Value = sound.MusicVolume;
        soundVolumeSlider?.Value = sound.SFXVolume;
    }

    protected override void Listen()
    {
        base.Listen();
        musicVolumeSlider?.onChanged.Add(MusicVolumeChanged);
        soundVolumeSlider?.onChanged.Add(SoundVolumeChanged);
    }

    protected override void StopListening()
    {
        base.StopListening();
        // Delegates made from the same method and object compare equal, so these match the ones
        // added in Listen. A lambda written out in both places wouldn't.
        musicVolumeSlider?.onChanged.Remove(MusicVolumeChanged);
        soundVolumeSlider?.onChanged.Remove(SoundVolumeChanged);
    }

    /// <summary>
    /// The scope is left even if the change throws, so flushing isn't held back for longer than one
    /// change.
    /// </summary>
    private void ChangeVolume(Action<AudioPreferencesModel> change)
    {
        // A dragged slider comes here in every frame.
        using (PrefStorage.WithoutFlush())
            Change(change);
    }
}
