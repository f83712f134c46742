/*
 * Breaks the game service under the list of online games and under the notices of a turn. The
 * first test takes its requests from a table and crosses them with the faults; each time the
 * player must read a message, find the list in order and, once the service is mended, get on. The
 * later tests do the same for the list itself and for a turn that is announced while the service
 * can't confirm it.
 */
using ravirorade.menus.prompts;
using Services;
using Vesk.json;
using Vesk.messages;
using zyv.core;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>All that the menus ask the game service, while it is slow, refuses, breaks off or answers with somebody's web page.</summary>
public sealed class GamesOutagesTests : OnlineGamesTest
{
    /// <summary>
    /// The last argument is what to press from the open list, in order. Both entries for giving up
    /// share the same way and message, but break a different request on it.
    /// </summary>
    private static readonly Dictionary<string, Request> Requests = new()
    {
        ["open a game"] = new("playturn", "The game can't be opened", ["Row"]),
        ["take the seat"] = new("createplayersession", "The game can't be opened", ["Row"]),
        ["look before giving up"] = new("getgames", "The game is still on your list", ["Give up", "Call it off"]),
        ["give up"] = new("resignfromgame", "The game is still on your list", ["Give up", "Call it off"]),
    };

    private static IEnumerable<string> Names => Requests.Keys;

    [Test]
    public void Each_ends_in_one_message_and_the_list_works_on([ValueSource(nameof(Names))] string name, [Values] Fault fault)
    {
        OpenScreen();
        var request = Requests[name];
        Services.Break(fault, request.Endpoint);
        foreach (var words in request.Way)
            Press(words);

        Read(request.Message);
        Host.RunSeconds(60);

        // A slow service has heard of the resignation in the end.
        var isStillListed = (name, fault) != ("give up", Fault.Slow);
        // The list must be the only prompt left, and Bobby's game still on it, except after a slow
        // resignation.
        Assert.That((Prompts is [OnlineMatchesPrompt], Words.Contains("Bobby")), Is.EqualTo((true, isStillListed)));
        Game.TakeErrors();

        Services.Mend();
        // After giving up, the game may be gone from the list, so that case only goes back to the
        // menu. The others open the game that failed before.
        Press(name == "give up" ? "back" : "Row");
        Game.RunUntil(() => name == "give up" ? Game.IsAtLandingMenu : Game.IsAtTable);
    }

    [Test]
    public void A_list_that_does_not_come_says_so_until_it_does([Values] Fault fault)
    {
        OpenScreen();
        Services.Break(fault, "getgames");
        Press("refresh");
        Game.RunUntil(() => Words.Contains("Your games couldn't be loaded just now."));
        // The games known from before stay visible. An empty list would claim that there are none,
        // which nobody knows.
        Assert.That(Words, Does.Contain("Bobby").And.Not.Contain("No games under way"));
        Game.TakeErrors();

        Services.Mend();
        Press("refresh");
        Game.RunUntil(() => !Words.Contains("Your games couldn't be loaded just now."));
    }

    [Test]
    public void A_turn_is_told_even_if_nobody_can_confirm_it_and_its_game_opens_later([Values] Fault fault)
    {
        LogIn();
        // Neither the check nor the opening works. The turn is announced all the same, and the
        // failure is told only when she wants to play.
        Services.Break(fault, "isplayerstillactiveingame", "playturn");
        HearOfTurn();
        Await<ConfirmOrDenyPrompt>();
        Press("Play now");
        Read("The game can't be opened");
        Host.RunSeconds(60);
        Assert.That(Game.IsAtLandingMenu);
        Game.TakeErrors();
    }

    [Test]
    public void A_turn_in_a_game_that_is_over_is_no_news()
    {
        LogIn();
        Services.Refuse("isplayerstillactiveingame", 404);
        HearOfTurn();
        // Waits until the notice is there. Otherwise the zero at the end could also mean that it
        // never came.
        Game.RunUntil(() => Finder.FindOrThrow<Notifications>() is { Initialized: true, All.Count: 1 });
        Host.RunSeconds(30);
        Assert.That((Game.IsAtLandingMenu, Finder.FindOrThrow<Notifications>().All.Count), Is.EqualTo((true, 0)));
        Assert.That(Game.TakeErrors(), Is.Empty);
    }

    /// <summary>
    /// The game is begun first, since the notice carries its ID, and the notice is left at the
    /// services before the game asks for it.
    /// </summary>
    private void HearOfTurn()
    {
        var game = Services.BeginGame(Mirabelle, Bobby.Account).GameID;
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMTurnReady { GameID = game, GameOptions = new() { ["matchType"] = "Casual" }, TurnNumber = 2 }));
        Finder.FindOrThrow<Notifications>().Request();
    }

    /// <summary>
    /// Ends when a row is there, so a fault set afterwards meets a list that has already been
    /// loaded.
    /// </summary>
    private void OpenScreen()
    {
        LogIn();
        BeginGame();
        Press("Play online");
        Await<OnlineMatchesPrompt>();
        Control("Row");
    }

    private sealed record Request(string Endpoint, string Message, string[] Way);
}
