/*
 * Checks the sound options against the stored volumes, and the question that follows a change of
 * the screen. The volumes are compared in both directions, from preference to slider and back. For
 * the question, time is run on with and without an answer, and once after the player has been led
 * to another dialog.
 */
using marro;
using Stage;
using Stage.UI;
using Tests.ui.dialogs;
using vorn.src.menus;
using vorn.src.preferences;

namespace Tests.older;

public sealed class OptionsTests : DialogTest
{
    [Test]
    public void Volumes_are_shown_as_they_are_stored_and_stored_as_they_are_moved()
    {
        Managers.Add(new MarroAudioController());
        // Stored before the dialog is shown, so that the slider has to pick it up; the effects are
        // left alone and appear at 1.
        Prefs.MusicVolume.Set(0.25f);
        var (music, effects) = (new Slider(), new Slider());
        Screen.Add(new SceneObject { music });
        Screen.Add(new SceneObject { effects });
        Shown(Add("Sound", new SoundOptionsRenderer { MusicMuted = new Toggle(), SoundsMuted = new Toggle(), musicVolumeSlider = music, soundVolumeSlider = effects }));
        Assert.That((music.Value, effects.Value), Is.EqualTo((0.25f, 1f)));

        effects.Value = 0.5f;
        // Moving one slider stores its own volume and leaves the other at 0.25.
        Assert.That(((float)Prefs.MusicVolume, (float)Prefs.SFXVolume), Is.EqualTo((0.25f, 0.5f)));
    }

    [TestCase(true, ConfirmScreenChangeDialogRenderer.Confirmation.Confirmed)]
    [TestCase(false, ConfirmScreenChangeDialogRenderer.Confirmation.Reverted)]
    public void Who_sees_nothing_after_a_change_of_the_screen_need_only_wait(bool answers, ConfirmScreenChangeDialogRenderer.Confirmation expected)
    {
        var (menu, question) = (Shown(Add("Menu")), Add("Question", new ConfirmScreenChangeDialogRenderer()));
        After(() => menu.Goto(question));
        Host.RunSeconds(8);
        Assert.That(Showing, Is.EqualTo("Question"));

        if (answers)
            question.Confirm();
        // Together with the eight seconds before, this makes ten: unanswered, the question reverts
        // by itself and returns to the menu. Confirmed, it returns too, with the other status.
        Host.RunSeconds(2);
        Assert.That((Showing, question.ConfirmationStatus), Is.EqualTo(("Menu", expected)));
    }

    [Test]
    public void A_question_about_the_screen_fetches_nobody_back_who_was_led_away_from_it()
    {
        var (menu, question, message) = (Shown(Add("Menu")), Add("Question", new ConfirmScreenChangeDialogRenderer()), Add("Message"));
        After(() => menu.Goto(question));
        After(() => question.Goto(message));
        // Ten seconds is enough for the unanswered question to run out; if it still acted after
        // being left, the menu would be showing instead of the message.
        Host.RunSeconds(10);
        Assert.That(Showing, Is.EqualTo("Message"));
    }
}
