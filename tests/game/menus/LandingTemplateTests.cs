/*
 * Plays the landing menu in a whole headless game: quitting, missing online services, hover names,
 * the version text and the language dropdown. Tests start a game, act through a device or straight
 * on a control, let frames run, then read the prompts and labels. The language tests first put two
 * or more locales into the shared ZOVConstants.SupportedLocales and run RunLandingFlow again,
 * because the menu of a plain start has no dropdown.
 */
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.utils;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using vorn.src.preferences;
using zyv.core;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;
using static localization.TextLocalization;

namespace Tests;

public sealed class LandingTemplateTests : WholeGameTest
{
    [Test]
    public void Quit_asks_first_and_a_no_leaves_the_menu_as_it_was([Values] With device)
    {
        Start();
        var landing = Await<LandingPrompt>();

        Press("Quit", device);
        Press("Stay", device);
        Game.RunUntil(() => Game.IsAtLandingMenu);
        // Compares with the prompt found at the start, so a landing menu that was closed and
        // opened anew would fail even if it looked the same.
        Assert.That((Host.HasQuit, Await<LandingPrompt>()), Is.EqualTo((false, landing)));

        Press("Quit", device);
        Press("Quit", device);
        Game.RunUntil(() => Host.HasQuit);
    }

    [TestCase("Rankings")]
    [TestCase("Friends")]
    [TestCase("Play online")]
    public void Without_online_services_what_needs_them_says_so_in_one_message_and_the_menu_works_on(string way)
    {
        Start();
        Press(way);
        Host.RunSeconds(1);
        // The list must match in number and order, so a second message, or one in place of the
        // menu, fails.
        Assert.That(Prompts.Select(prompt => prompt.GetType()), Is.EqualTo([typeof(LandingPrompt), typeof(FlavoredDismissablePrompt)]));
        Assert.That(Words, Has.Some.StartsWith("This copy of the game has no online services."));

        Press("OK");
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Press("Quit");
        Await<ConfirmOrDenyPrompt>();
    }

    [Test]
    public void A_round_button_tells_its_name_while_the_mouse_rests_on_it([Values("Settings", "Rankings", "Friends")] string name)
    {
        Start();
        // With no such label beforehand, the single one found after the hover must come from the
        // hover.
        Assert.That(Words, Has.None.EqualTo(name));

        Host.MoveMouse(Control(name));
        Host.RunSeconds(0.5f);

        Assert.That(Words, Has.One.EqualTo(name));
        SavePicture($"landing-{name}");
    }

    [Test]
    public void It_names_the_version_and_offers_no_choice_of_one_language()
    {
        Start();

        Assert.That(Words, Does.Contain($"Version {ClientVersion.Version}"));
        Assert.That(Scenes.Find<DropDown>(), Is.Null);
    }

    [Test]
    public void Another_language_shows_at_once_and_holds_after_a_restart([Values] With device)
    {
        StartInTwoLanguages();
        var languages = (DropDown)Control("Language");
        Assert.That((languages.Options, languages.Value), Is.EqualTo((new[] { "English", "Français" }, 0)));

        Press(languages, device);
        // The list opens at index 0, so one step down reaches French at index 1. Mouse and touch
        // press the entry itself.
        switch (device)
        {
            case With.Keys: Host.Press(Key.Down); Host.Press(Key.Enter); break;
            case With.Gamepad: Host.Press(GamepadButton.Down); Host.Press(GamepadButton.South); break;
            default: Press("Français", device); break;
        }

        Control("Quitter");
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Assert.That(((DropDown)Control("Language")).Value, Is.EqualTo(1));
        // A new start has only the stored choice to go by, so French words here prove that it was
        // saved.
        Restart();
        Assert.That(Words, Does.Contain("Quitter"));
    }

    /// <summary>
    /// English is second in this test's list, so the dropdown must show 1 even for a saved locale
    /// that the list lacks, such as de_DE. If merely filling the dropdown counted as a choice, it
    /// could overwrite the preference or resolve the prompt, and the last two values catch that.
    /// </summary>
    [TestCase(Locale.en_US)]
    [TestCase(Locale.xx_XX)]
    [TestCase(Locale.de_DE)]
    public void Showing_the_saved_language_changes_nothing(Locale saved)
    {
        Start();
        Prefs.SavedLocale.Set(saved);
        ZOVConstants.SupportedLocales = [Locale.fr_FR, Locale.en_US];
        Game.Run(new RunLandingFlow());
        var landing = Await<LandingPrompt>();
        Host.RunSeconds(1);

        Assert.That((Scenes.Find<DropDown>()!.Value, (Locale)Prefs.SavedLocale, landing.Resolved), Is.EqualTo((1, saved, false)));
    }

    /// <summary>
    /// Two locales give the valid indices 0 and 1. Index 0 is already in use and passes quietly,
    /// while 2 and -1 each log one error. In all three cases the dropdown stays alive and reports
    /// no change.
    /// </summary>
    [TestCase(0, 0)]
    [TestCase(2, 1)]
    [TestCase(-1, 1)]
    public void The_language_in_use_and_one_beyond_the_list_start_no_change(int index, int errors)
    {
        StartInTwoLanguages();
        var (languages, changes) = (Scenes.Find<LocaleDropdown>()!, 0);
        languages.onLocaleChanged.Add(() => changes++);

        languages.Event_SetLocale(index);
        Host.RunSeconds(1);

        Assert.That((changes, languages.IsLive(), Game.TakeErrors().Count), Is.EqualTo((0, true, errors)));
    }

    [Explicit("Only makes pictures.")]
    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    [TestCase(1100, 1000)]
    public void Pictures(int width, int height)
    {
        BeforeEachStart = host => (host.Screen.Width, host.Screen.Height) = (width, height);
        Start();
        Host.RunSeconds(1);
        SavePicture("landing");

        Press("Quit", With.Keys);
        Await<ConfirmOrDenyPrompt>();
        Host.RunSeconds(1);
        SavePicture("quit");
        Press("Stay");

        // The question has to be answered first, since a covered control cannot be pressed.
        OfferTwoLanguages();
        Press("Language");
        Host.RunSeconds(1);
        SavePicture("languages");
    }

    private void StartInTwoLanguages()
    {
        Start();
        OfferTwoLanguages();
    }

    /// <summary>
    /// The locales must be set before the flow runs, because the menu that the flow opens is the
    /// one that offers them.
    /// </summary>
    private void OfferTwoLanguages()
    {
        ZOVConstants.SupportedLocales = [Locale.en_US, Locale.fr_FR];
        Game.Run(new RunLandingFlow());
    }
}
