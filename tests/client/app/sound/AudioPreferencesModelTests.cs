/*
 * Checks that AudioPreferencesModel holds edits apart from the stored Prefs until Save, drops them
 * on Revert, and raises Version with each change.
 */
using marro;
using vorn.src.preferences;

namespace Tests.Audio;

public sealed class AudioPreferencesModelTests : StageTest
{
    /// <summary>
    /// The stored volume is 0.5. Writing 1.5 shows as 1 and counts as unsaved, while writing 0.5
    /// equals the stored value and leaves nothing to save.
    /// </summary>
    [TestCase(1.5f, 1f, true)]
    [TestCase(-0.2f, 0f, true)]
    [TestCase(0.5f, 0.5f, false)]
    public void A_volume_shows_at_once_and_is_stored_only_when_saved(float written, float shown, bool isUnsaved)
    {
        var model = new AudioPreferencesModel { MusicVolume = written };
        Assert.That((model.MusicVolume, model.UnsavedChanges, (float)Prefs.MusicVolume), Is.EqualTo((shown, isUnsaved, 0.5f)));

        model.Save();
        Assert.That((model.UnsavedChanges, (float)Prefs.MusicVolume), Is.EqualTo((false, shown)));
    }

    [Test]
    public void Edits_can_be_taken_back_and_every_change_moves_the_version()
    {
        var model = new AudioPreferencesModel();
        // Revert takes SFXVolume from 0.1 back to 1. The last change goes past the model into
        // Prefs, and still the model must show it and move its version.
        Action[] changes = [() => model.SFXMuted = true, () => model.SFXMuted = false, () => model.SFXVolume = 0.1f, model.Revert, () => Prefs.MusicMuted.Set(true)];

        foreach (var change in changes)
        {
            var before = model.Version;
            change();
            Assert.That(model.Version, Is.GreaterThan(before));
        }
        Assert.That((model.SFXVolume, model.MusicMuted, model.UnsavedChanges), Is.EqualTo((1f, true, false)));
    }
}
