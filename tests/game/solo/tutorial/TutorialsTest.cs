/*
 * Starts the game with extra tutorials, for test classes that need more than one to choose from.
 * StartWith starts the game and then calls Add, which builds a set-up for each chosen scenario,
 * puts them into the catalogue through a registered asset and supplies their texts. After a
 * restart, Add can be called alone.
 */
using ravirorade.data;
using ravirorade.menus;
using ravirorade.vesk.data;
using Stage;
using Tricks.Solo;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core;

namespace Tests;

/// <summary>The game with more tutorials in its catalogue than it is published with. The added ones play as plain games.</summary>
public abstract class TutorialsTest : LocalPlayTest
{
    protected const string Second = "Cards with powers";
    protected const string Advanced = "Lose to win";

    private static readonly (string Scenario, string Type, string Title, string Description)[] Added =
    [
        ("Humble", ZOVMatchTypes.AdvancedTutorialType, Advanced, "Take three tricks or fewer"),
        ("Powers", ZOVMatchTypes.TutorialType, Second, "What the odd cards can do"),
    ];

    protected void StartWith(params string[] scenarios)
    {
        Start();
        Add(scenarios);
    }

    /// <summary>Before anything has asked the catalogue.</summary>
    protected static void Add(params string[] scenarios)
    {
        // Keeps the order of the table above, not that of the arguments, and the numbers follow
        // it: "Humble" and "Powers" get 1 and 2, "Powers" alone gets 1.
        var added = Added.Where(tutorial => scenarios.Contains(tutorial.Scenario)).ToList();
        Assets.Register("More", () => new TricksOfflineMatches { matches = new([.. added.Select((each, number) => Setup(each.Scenario, each.Type, number + 1))]) });
        var catalogue = Finder.FindOrThrow<OfflineMatchesManager>();
        // The path must be the name registered above, or the catalogue wouldn't find the added
        // matches.
        catalogue.assetPaths = [.. catalogue.assetPaths, "More"];
        L.Localizer.SetPairs(added.SelectMany(each => new Dictionary<string, string>
        {
            [$"tutorial.title.{each.Scenario.ToLowerInvariant()}"] = each.Title,
            [$"tutorial.description.{each.Scenario.ToLowerInvariant()}"] = each.Description,
        }));
    }

    protected static TricksMatchInitData Setup(string scenario, string type, int number)
    {
        // The number fills the last place of the ID, so it has to be a single digit.
        var setup = Setups.AgainstComputer($"00000000-0000-0000-0000-00000000000{number}", type, scenario);
        foreach (var (seat, player) in setup.players.Index())
            player.accountID = Setups.Solo().players[seat].accountID;
        return setup;
    }
}
