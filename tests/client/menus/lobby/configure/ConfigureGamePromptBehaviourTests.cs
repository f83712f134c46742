/*
 * Checks how the set-up screen for a new game takes a choice and keeps it in a preference. Open
 * builds a screen with one option, "chat", tied to a preference by its name, and each test presses
 * choices and reads back what the screen and the preference hold. A second screen made by Open
 * shares nothing with the first but the stored preference.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using tricks;

namespace Tests;

public sealed class ConfigureGamePromptBehaviourTests : ClientTest
{
    /// <summary>
    /// Whatever was logged above the plain level, warnings included, in the order it came.
    /// </summary>
    private IEnumerable<string> Errors => Host.Logged.Where(entry => entry.Type != LogType.Log).Select(entry => entry.Text);

    [Test]
    public void Only_a_choice_that_exists_is_taken_and_stored()
    {
        TricksPrefs.Register();
        var screen = Open(nameof(TricksPrefs.ConfigureGameChatOption));
        // There are two choices, so 2 is one past the last; "Whisper" is no choice and "music" no
        // option. The three calls must leave "Off" selected and the preference at -1, without an
        // error.
        screen.SelectOptionByValue("chat", 2);
        screen.SelectOption("chat", "Whisper");
        screen.SelectOption("music", "On");
        Assert.That((screen.GetOptionSelected("chat"), (int)TricksPrefs.ConfigureGameChatOption), Is.EqualTo(("Off", -1)));
        // Questions about an unknown option are answered with -1 and an empty text instead of an
        // exception.
        Assert.That((screen.GetOptionValueSelected("music"), screen.GetOptionSelectedLocalizedText("music")), Is.EqualTo((-1, "")));

        screen.SelectOption("chat", "On");
        Assert.That(Host.Preferences.IsChanged, "a press doesn't wait for the disk");
        Assert.That(Open(nameof(TricksPrefs.ConfigureGameChatOption)).GetOptionSelected("chat"), Is.EqualTo("On"));
        Assert.That(Errors, Is.Empty);
    }

    [Test]
    public void A_preference_that_is_not_defined_is_logged_and_the_option_still_works()
    {
        var screen = Open("Nowhere");
        screen.SelectOption("chat", "On");

        Assert.That(screen.GetOptionSelected("chat"), Is.EqualTo("On"));
        // One line comes from Initialize, which loads the option, and one from the press, which
        // saves it. The choice itself changes even though it can't be stored.
        Assert.That(Errors, Is.EqualTo(
        [
            "ConfigureGameOption couldn't find pref Nowhere when loading option chat",
            "ConfigureGameOption couldn't find pref Nowhere when saving option chat",
        ]));
        Host.Forget();
    }

    private static ConfigureGamePromptBehaviour Open(string pref)
    {
        // Value 1 selects the second choice, so a screen with nothing stored starts at "Off".
        var screen = new ConfigureGamePromptBehaviour
        {
            gameOptions = [new() { name = "chat", optionPrefName = pref, value = 1, possibleChoices = [new() { choiceName = "On" }, new() { choiceName = "Off" }] }],
        };
        new SceneObject("Set-up") { screen }.EnterScene();
        screen.Initialize(new ConfigureGamePrompt());
        return screen;
    }
}
