using ravirorade.match.tutorial;
using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using ravirorade.vesk.data;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Solo;
using tricks.match;
using tricks.vesk;
using tricks.vesk.tutorialScripts;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

/// <summary>The game with more tutorials in its catalogue than it is published with. The added ones play as plain games.</summary>
public sealed class TutorialsTemplateTests : LocalPlayTest
{
    private const string First = "Your first round";
    private const string Second = "Cards with powers";
    private const string Advanced = "Lose to win";

    private static readonly (string Scenario, string Type, string Title, string Description)[] Added =
    [
        ("Humble", ZOVMatchTypes.AdvancedTutorialType, Advanced, "Take three tricks or fewer"),
        ("Powers", ZOVMatchTypes.TutorialType, Second, "What the odd cards can do"),
    ];

    private static List<TutorialRow> Rows => Scenes.FindAll<TutorialRow>();

    private static TutorialSelectPromptBehaviour Screen => Scenes.Find<TutorialSelectPromptBehaviour>()!;

    [TestCase(true, 960, 600)]
    [TestCase(true, 1280, 800)]
    [TestCase(false, 2560, 1440)]
    public void Advanced_ones_come_last_under_a_heading_and_keys_begin_at_the_first_that_is_not_ticked(bool withAdvanced, int width, int height)
    {
        StartWith(withAdvanced ? ["Humble", "Powers"] : ["Powers"]);
        Host.Screen.Resize(width, height, fullScreen: false);
        CompleteFirst();
        Prefs.SeenPostTutorialChallengePrompt.Set(true);

        Open(With.Keys);

        var labels = Screen.gameObject.GetAllBelow<Label>().ToList();
        string[] headings = [First, Second, "Advanced", Advanced];
        Assert.That(labels.Select(label => label.Text).Intersect(headings), Is.EqualTo(withAdvanced ? headings : headings[..2]));
        Assert.That(Rows.Where(row => row.gameObject.GetAllBelow<Panel>().Any(disc => disc.Name == "Complete")), Is.EqualTo([Rows[0]]));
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
        Restart();
        Add("Powers");
        Open();
        ExpectOnly<TutorialSelectPrompt>();
    }

    [Test]
    public void If_no_table_comes_the_player_is_told_and_gets_the_screen_again()
    {
        StartWith("Powers");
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

    private static TricksMatchInitData Setup(string scenario, string type, int number)
    {
        var setup = Setups.AgainstComputer($"00000000-0000-0000-0000-00000000000{number}", type, scenario);
        foreach (var (seat, player) in setup.players.Index())
            player.accountID = Setups.Solo().players[seat].accountID;
        return setup;
    }

    /// <summary>Before anything has asked the catalogue.</summary>
    private static void Add(params string[] scenarios)
    {
        var added = Added.Where(tutorial => scenarios.Contains(tutorial.Scenario)).ToList();
        Assets.Register("More", () => new TricksOfflineMatches { matches = new([.. added.Select((each, number) => Setup(each.Scenario, each.Type, number + 1))]) });
        var catalogue = Finder.FindOrThrow<OfflineMatchesManager>();
        catalogue.assetPaths = [.. catalogue.assetPaths, "More"];
        L.Localizer.SetPairs(added.SelectMany(each => new Dictionary<string, string>
        {
            [$"tutorial.title.{each.Scenario.ToLowerInvariant()}"] = each.Title,
            [$"tutorial.description.{each.Scenario.ToLowerInvariant()}"] = each.Description,
        }));
    }

    private void StartWith(params string[] scenarios)
    {
        Start();
        Add(scenarios);
    }

    private TutorialSelectPrompt Open(With device = With.Mouse)
    {
        Press("Tutorial", device);
        var screen = Await<TutorialSelectPrompt>();
        Host.RunSeconds(0.5f);
        return screen;
    }

    private string? AwaitScenario()
    {
        Game.RunUntil(() => MatchOptions.TryFind() is not null);
        return MatchOptions.TryFind()!.MatchInitData!.scenarioName;
    }
}
