/*
 * Drives the tutorial selection screen in a headless game, from the "Tutorial" button to the match
 * that starts or the prompt that answers. Tests first call StartWith, which starts the game and
 * adds tutorials to its catalogue. Open then presses the button and waits for the screen, which
 * comes only if the catalogue holds more than one ordinary tutorial; otherwise the match begins at
 * once. AwaitScenario runs the game until a match has options and tells which scenario was
 * started.
 */
using ravirorade.match.tutorial;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using ravirorade.vesk.data;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Solo;
using tricks.match;
using tricks.vesk.tutorialScripts;
using vorn.src.preferences;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

public sealed class TutorialsTemplateTests : TutorialsTest
{
    /// <summary>
    /// Must equal the localised title of the tutorial that the game itself brings, since labels are
    /// compared with it by text.
    /// </summary>
    private const string First = "Your first round";

    private static List<TutorialRow> Rows => Scenes.FindAll<TutorialRow>();

    private static TutorialSelectPromptBehaviour Screen => Scenes.Find<TutorialSelectPromptBehaviour>()!;

    [TestCase(true, 960, 600)]
    [TestCase(true, 1280, 800)]
    [TestCase(false, 2560, 1440)]
    public void Advanced_ones_come_last_under_a_heading_and_keys_begin_at_the_first_that_is_not_ticked(bool withAdvanced, int width, int height)
    {
        // The catalogue receives "Humble", the advanced one, before "Powers", so the order
        // expected below can only come from the screen's own sorting.
        StartWith(withAdvanced ? ["Humble", "Powers"] : ["Powers"]);
        Host.Screen.Resize(width, height, fullScreen: false);
        CompleteFirst();
        // With the first tutorial complete, the offer of challenges would otherwise come up over
        // the screen.
        Prefs.SeenPostTutorialChallengePrompt.Set(true);

        Open(With.Keys);

        var labels = Screen.gameObject.GetAllBelow<Label>().ToList();
        string[] headings = [First, Second, "Advanced", Advanced];
        // Intersect keeps the order of the labels, so this checks the sequence as well as the
        // presence. Without advanced ones only the first two headings may appear, and the word
        // "Advanced" must be missing too.
        Assert.That(labels.Select(label => label.Text).Intersect(headings), Is.EqualTo(withAdvanced ? headings : headings[..2]));
        Assert.That(Rows.Where(row => row.gameObject.GetAllBelow<Panel>().Any(disc => disc.Name == "Complete")), Is.EqualTo([Rows[0]]));
        // Row 0 is ticked, so the selection has to start at row 1.
        Assert.That(Selected, Is.SameAs(Rows[1].gameObject));
        Assert.That(labels.Where(label => label.Layout.IsTruncated), Is.Empty);
        SavePicture("tutorials");
    }

    [Test]
    public void One_tutorial_begins_at_once_whatever_advanced_ones_there_are()
    {
        StartWith("Humble");

        Press("Tutorial");

        Assert.That(AwaitScenario(), Is.EqualTo(TricksTutorial1Script.ScenarioName));
    }

    [Test]
    public void Each_device_goes_back_and_starts_the_chosen_one([Values] With device)
    {
        StartWith("Humble", "Powers");
        Open(device);
        Press(Screen.gameObject.GetBelow<Button>()!, device);
        ExpectOnly<LandingPrompt>();

        Open(device);
        Press(Advanced, device);

        Assert.That(AwaitScenario(), Is.EqualTo("Humble"));
        // As long as the wait after which
        // If_no_table_comes_the_player_is_told_and_gets_the_screen_again finds its message. Here
        // the table did come, so no message may follow late.
        Host.RunSeconds(31);
        Assert.That(Prompts.OfType<FlavoredDismissablePrompt>(), Is.Empty);
    }

    [Test]
    public void A_saved_one_is_asked_about_and_to_back_out_keeps_the_screen()
    {
        StartWith("Powers");
        Open();
        Press(Second);
        AwaitChoice();
        // One play before leaving gives the game a save, which the second press on the same
        // tutorial then asks about.
        Game.Play(1);
        Game.Leave();
        Open();

        Press(Second);
        Await<ContinueOfflineGamePrompt>();
        Host.Press(Key.Escape);

        ExpectOnly<TutorialSelectPrompt>();
    }

    [Test]
    public void After_the_last_one_the_challenges_are_offered_once([Values] bool goesOn)
    {
        StartWith("Powers");
        CompleteFirst();
        Press("Tutorial");

        Press(goesOn ? "Try them" : "Not now");

        Host.RunSeconds(31);
        if (goesOn)
            ExpectOnly<ChallengesSelectPrompt>();
        else
            ExpectOnly<TutorialSelectPrompt>();
        // The tutorial is added again after the restart, because with a single one Open would wait
        // for a screen that doesn't come. That no offer appears now shows that the first one was
        // remembered across the restart.
        Restart();
        Add("Powers");
        Open();
        ExpectOnly<TutorialSelectPrompt>();
    }

    [Test]
    public void If_no_table_comes_the_player_is_told_and_gets_the_screen_again()
    {
        StartWith("Powers");
        // Resolves the prompt with an empty composition, so the screen closes as if a choice had
        // been made but no match follows.
        Open().Resolve(new DataComposition());

        Host.RunSeconds(31);
        Await<FlavoredDismissablePrompt>();
        Press("OK");

        ExpectOnly<TutorialSelectPrompt>();
    }

    [Test]
    public void A_practice_game_starts_without_a_set_up_and_its_save_is_asked_about_but_kept([Values("Yes", "No")] string answer)
    {
        StartWith("Powers");
        // The number ends the game ID, so 9 keeps this save apart from the added tutorial, which
        // has 1.
        var practice = Setup("Practice", ZOVMatchTypes.SoloType, number: 9);
        Open();
        Screen.Event_PlayPractice(practice);
        AwaitChoice();
        Game.Play(1);
        Game.Leave();

        Press("Tutorial");
        Press(answer);

        ExpectOnly<TutorialSelectPrompt>();
        Assert.That(Game.Saves.GetSaveForGame(practice.gameID!), Is.Not.Null);
    }

    private static void CompleteFirst() => TutorialUtil.MarkTutorialComplete(TricksTutorial1Script.ScenarioName);

    private TutorialSelectPrompt Open(With device = With.Mouse)
    {
        Press("Tutorial", device);
        var screen = Await<TutorialSelectPrompt>();
        Host.RunSeconds(0.5f);
        return screen;
    }

    private string? AwaitScenario()
    {
        // The options exist only once a match is being set up, so reading them without this wait
        // could meet null.
        Game.RunUntil(() => MatchOptions.TryFind() is not null);
        return MatchOptions.TryFind()!.MatchInitData!.scenarioName;
    }
}
