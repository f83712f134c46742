using System.Collections;
using Stage;
using Stage.UI;
using vorn.src.menus;
using zyv.core;

namespace marro;

/// <summary>A dialog with the two mute switches. Each is stored as soon as it is flipped.</summary>
public sealed class GameOptionsRenderer : DialogRenderer, IOnDeactivated
{
    [Authored] public Toggle MusicMuted = null!;
    [Authored] public Toggle SoundsMuted = null!;

    private MarroAudioController? audioController;

    public override IEnumerator Show()
    {
        audioController ??= Finder.FindOrThrow<MarroAudioController>();

        // Filled while nobody listens, also if it is shown twice: showing must store nothing.
        StopListening();
        (MusicMuted.IsOn, SoundsMuted.IsOn) = (audioController.Model.MusicMuted, audioController.Model.SFXMuted);
        MusicMuted.onChanged.Add(MusicValueChanged);
        SoundsMuted.onChanged.Add(SoundValueChanged);
        yield return base.Show();
    }

    public override void Hide()
    {
        StopListening();
        base.Hide();
    }

    public void MusicValueChanged(bool isMuted)
    {
        audioController?.Model.MusicMuted = isMuted;
        Save();
    }

    public void SoundValueChanged(bool isMuted)
    {
        audioController?.Model.SFXMuted = isMuted;
        Save();
    }

    public void OnDeactivated() => Save();

    private void Save() => audioController?.Model.Save();

    private void StopListening()
    {
        MusicMuted.onChanged.Remove(MusicValueChanged);
        SoundsMuted.onChanged.Remove(SoundValueChanged);
    }
}
