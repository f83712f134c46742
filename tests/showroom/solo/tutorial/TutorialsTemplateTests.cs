/*
 * Checks that the flow after a match, run with the tutorial match type, opens the tutorial list
 * when the catalogue holds an added tutorial. StartWith starts the game and then calls Add. Add
 * registers the chosen rows of Added as an asset named "More", appends that name to the
 * catalogue's paths and supplies the texts, while Setup builds the match for a row.
 */
using ravirorade.data;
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
    private const string Second = "Cards with powers";
    private const string Advanced = "Lose to win";

    private static readonly (string Scenario, string Type, string Title, string Description)[] Added =
    [
        ("Humble", ZOVMatchTypes.AdvancedTutorialType, Advanced, "Take three tricks or fewer"),
        ("Powers", ZOVMatchTypes.TutorialType, Second, "What the odd cards can do"),
    ];

    [Test]
    public void The_flow_that_goes_by_the_kind_of_match_leads_from_a_tutorial_to_the_list()
    {
        StartWith("Powers");

        Game.Run(new ravirorade.menus.commands.RunPostMatchFlow(new GameOptionsData(ZOVMatchTypes.TutorialType, null)));

        ExpectOnly<TutorialSelectPrompt>();
    }

    /// <summary>
    /// The number fills the last digit of the match id, so it has to stay a single digit: 1 ends
    /// the id in 0001, while 10 would make its last group one character too long.
    /// </summary>
    private static TricksMatchInitData Setup(string scenario, string type, int number)
    {
        var setup = Setups.AgainstComputer($"00000000-0000-0000-0000-00000000000{number}", type, scenario);
        // Gives the player in a seat the account that the solo setup has in the same seat.
        foreach (var (seat, player) in setup.players.Index())
            player.accountID = Setups.Solo().players[seat].accountID;
        return setup;
    }

    /// <summary>Before anything has asked the catalogue.</summary>
    private static void Add(params string[] scenarios)
    {
        // The matches keep the order of Added, whatever the order of the arguments, and a scenario
        // name that Added lacks is dropped silently.
        var added = Added.Where(tutorial => scenarios.Contains(tutorial.Scenario)).ToList();
        Assets.Register("More", () => new TricksOfflineMatches { matches = new([.. added.Select((each, number) => Setup(each.Scenario, each.Type, number + 1))]) });
        var catalogue = Finder.FindOrThrow<OfflineMatchesManager>();
        catalogue.assetPaths = [.. catalogue.assetPaths, "More"];
        // The keys use the scenario in lower case, so "Powers" gets its title under
        // "tutorial.title.powers".
        L.Localizer.SetPairs(added.SelectMany(each => new Dictionary<string, string>
        {
            [$"tutorial.title.{each.Scenario.ToLowerInvariant()}"] = each.Title,
            [$"tutorial.description.{each.Scenario.ToLowerInvariant()}"] = each.Description,
        }));
    }

    private void StartWith(params string[] scenarios)
    {
        // Start has to come first, because Add looks the catalogue up with FindOrThrow.
        Start();
        Add(scenarios);
    }
}
