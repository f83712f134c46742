/*
 * Starts the whole game, puts a hand-built language drop-down into the scene, confirms a choice by
 * its index and checks the saved locale, a translated text and the fate of the scene.
 */
using localization;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.preferences;
using static localization.TextLocalization;

namespace Tests;

/// <summary>In the whole game, since it needs the texts and the changes of scene.</summary>
public sealed class ChangeLocaleTests : WholeGameTest
{
    [TestCase(0, Locale.en_US, "Trump", 0)]
    [TestCase(1, Locale.fr_FR, "Atout", 0)]
    [TestCase(5, Locale.en_US, "Trump", 1)]
    public void Only_another_supported_language_is_saved_and_builds_the_scene_anew(int index, Locale saved, string trump, int errors)
    {
        Start();
        var (choice, dropDown) = (new ChangeLocale(), new DropDown { Options = ["English", "Français"], Value = 1 });
        new SceneObject("Languages") { dropDown, choice }.EnterScene();
        // The value was set to 1 above, so zero shows that entering the scene selected the current
        // language.
        Assert.That(dropDown.Value, Is.Zero);

        choice.SetLocaleToConfirm(index);
        choice.ConfirmLocaleChange();
        Host.RunSeconds(1);

        // The component dies with its scene, so it stays live only where English is kept. Index 5
        // lies beyond the two options: nothing changes and one error is logged.
        Assert.That(((Locale)Prefs.SavedLocale, L.LT("table.trump"), choice.IsLive()), Is.EqualTo((saved, trump, saved == Locale.en_US)));
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(errors));
    }
}
