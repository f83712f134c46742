/*
 * Checks that the mute switches start from the stored preferences and write back to them while the
 * dialog is shown.
 */
using marro;
using Stage.UI;
using Tests.ui.dialogs;
using vorn.src.preferences;

namespace Tests.Audio;

public sealed class GameOptionsRendererTests : DialogTest
{
    [Test]
    public void Its_switches_show_what_is_stored_and_store_what_is_flipped_until_it_hides()
    {
        Managers.Add(new MarroAudioController());
        Prefs.MusicMuted.Set(true);
        var dialog = Shown(Add("Options", new GameOptionsRenderer { MusicMuted = new Toggle(), SoundsMuted = new Toggle() }));
        Assert.That((dialog.MusicMuted.IsOn, dialog.SoundsMuted.IsOn), Is.EqualTo((true, false)));

        dialog.SoundsMuted.IsOn = true;
        // Once hidden, the dialog must no longer write, so the music flipped off below stays
        // stored as muted.
        After(dialog.Hide);
        dialog.MusicMuted.IsOn = false;

        Assert.That(((bool)Prefs.MusicMuted, (bool)Prefs.SFXMuted), Is.EqualTo((true, true)));
    }
}
