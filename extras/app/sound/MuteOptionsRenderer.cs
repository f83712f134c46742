/*
 * Keeps two mute switches and the stored audio preferences in step. Show fills the switches from
 * the model and only then listens to them; a change goes through Change, which writes the model
 * and saves it, until Hide stops the listening. A subclass with more controls extends Fill, Listen
 * and StopListening together.
 */
using System.Collections;
using Stage;
using Stage.UI;
using vorn.src.menus;
using zyv.core;

namespace marro;

/// <summary>An older dialog with the two mute switches. Whatever is changed in it is stored at once.</summary>
public abstract class MuteOptionsRenderer : DialogRenderer, IOnDeactivated
{
    [Authored] public Toggle MusicMuted = null!;
    [Authored] public Toggle SoundsMuted = null!;

    /// <summary>
    /// Null until the first Show, then kept; Change and OnDeactivated do nothing before that.
    /// </summary>
    private MarroAudioController? audioController;

    public override IEnumerator Show()
    {
        audioController ??= Finder.FindOrThrow<MarroAudioController>();

        // Filled while nobody listens, also if it is shown twice: showing must store nothing.
        StopListening();
        Fill(audioController.Model);
        Listen();
        yield return base.Show();
    }

    public override void Hide()
    {
        StopListening();
        base.Hide();
    }

    public void MusicValueChanged(bool isMuted) => Change(sound => sound.MusicMuted = isMuted);

    public void SoundValueChanged(bool isMuted) => Change(sound => sound.SFXMuted = isMuted);

    public void OnDeactivated() => audioController?.Model.Save();

    /// <summary>
    /// Show calls it while the handlers are off, so setting IsOn here doesn't reach Change.
    /// </summary>
    protected virtual void Fill(AudioPreferencesModel sound) => (MusicMuted.IsOn, SoundsMuted.IsOn) = (sound.MusicMuted, sound.SFXMuted);

    protected virtual void Listen()
    {
        MusicMuted.onChanged.Add(MusicValueChanged);
        SoundsMuted.onChanged.Add(SoundValueChanged);
    }

    /// <summary>
    /// Must remove whatever Listen adds, or showing the dialog twice would leave a handler added
    /// twice.
    /// </summary>
    protected virtual void StopListening()
    {
        MusicMuted.onChanged.Remove(MusicValueChanged);
        SoundsMuted.onChanged.Remove(SoundValueChanged);
    }

    protected void Change(Action<AudioPreferencesModel> change)
    {
        if (audioController is null)
            return;
        change(audioController.Model);
        audioController.Model.Save();
    }
}
