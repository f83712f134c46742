/*
 * Covers the list of running games: its rows, the badge that counts them in the menu, the ways in
 * and out, and what happens when a service fails. Most tests log in, begin a game against Bobby
 * and open ContinueGameMenu, then compare the rows on the screen with what the services hold.
 * Faults are set by the name of the request, so the rest of the online play goes on working.
 */
using ravirorade.menus;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using tricks.menus;
using vorn.src.menus;
using zyv.core;

namespace Tests;

public sealed class RunningGamesScreenTests : OlderOnlineTest
{
    /// <summary>
    /// The scene is searched anew at each use, so a condition that waits on the count sees rows
    /// come and go.
    /// </summary>
    private static List<ContinueGameMenuItem> Rows => Scenes.FindAll<ContinueGameMenuItem>();

    [Test]
    public void A_game_that_is_given_up_leaves_the_list_and_a_change_of_mind_keeps_it()
    {
        LogIn();
        BeginGame();
        Show<ContinueGameMenu>();
        Control("Resign");
        Assert.That(Words, Has.Some.EndsWith("'s turn").And.Some.Contains("Bobby").And.Some.Contains("Mirabelle"));

        Press("Resign");
        AwaitScreen<ConfirmOrCancelDialog>();
        Press("Cancel");
        AwaitScreen<ContinueGameMenu>();
        // "Cancel" has to leave the game alone on the server too, not just on the screen.
        Assert.That(Services.IsPlaying(Mirabelle));

        Press("Resign");
        AwaitScreen<ConfirmOrCancelDialog>();
        Press("Confirm");
        AwaitScreen<ContinueGameMenu>();
        Game.RunUntil(() => Rows.Count == 0);
        // The list and the service must agree: the row is gone, the note about no games is up, and
        // Mirabelle plays no longer.
        Assert.That((Services.IsPlaying(Mirabelle), Words.Contains("No games under way")), Is.EqualTo((false, true)));
    }

    [Test]
    public void The_way_there_counts_the_games_that_wait_for_a_move()
    {
        LogIn();
        BeginGame();
        // The badge is looked up even while inactive, because it may not be showing yet; the wait
        // below lasts until it is fully opaque.
        var badge = Finder.FindOrThrow<GameSelectMenu>().gameObject.GetBelow<ContinueGamesBadge>(includeInactive: true)!;
        Game.RunUntil(() => badge.Get<CanvasGroup>()!.Alpha == 1);
        Assert.That(badge.ContinueCount!.Text, Is.EqualTo("1"));
    }

    [Test]
    public void It_leads_to_the_open_games_and_those_lead_home()
    {
        LogIn();
        Press("Running games");
        AwaitScreen<ContinueGameMenu>();
        Press("Open games");
        AwaitScreen<TricksRankedGameSelect>();
        Host.Press(Key.Escape);
        AwaitScreen<GameSelectMenu>();
    }

    /// <summary>
    /// Slow and cut requests send the player to their connection, while a refusal or a garbled
    /// answer asks for patience.
    /// </summary>
    [TestCase("playturn", Fault.Slow, "Please check your internet connection")]
    [TestCase("playturn", Fault.Refusing, "try again in a little while")]
    [TestCase("playturn", Fault.Cut, "Please check your internet connection")]
    [TestCase("playturn", Fault.Garbled, "try again in a little while")]
    [TestCase("resignfromgame", Fault.Slow, "Please check your internet connection")]
    [TestCase("resignfromgame", Fault.Refusing, "try again in a little while")]
    [TestCase("resignfromgame", Fault.Cut, "Please check your internet connection")]
    public void A_request_that_fails_says_so_and_the_game_stays_on_the_list(string request, Fault fault, string message)
    {
        LogIn();
        BeginGame();
        Show<ContinueGameMenu>();
        // The fault comes after the list has been opened, and names the one request that the next
        // press sends.
        Services.Break(fault, request);
        if (request == "playturn")
        {
            Press("Row");
        }
        else
        {
            Press("Resign");
            AwaitScreen<ConfirmOrCancelDialog>();
            Press("Confirm");
        }
        Read(message);
        AwaitScreen<ContinueGameMenu>();
        // A failed resignation must not take the row away, nor may the list that is shown again
        // hold it twice.
        Assert.That(Rows, Has.Count.EqualTo(1));
        Game.TakeErrors();
    }

    [TestCase(Fault.Slow)]
    [TestCase(Fault.Refusing)]
    [TestCase(Fault.Cut)]
    [TestCase(Fault.Garbled)]
    public void A_list_that_can_not_be_fetched_stays_empty_until_it_is_asked_for_again(Fault fault)
    {
        LogIn();
        BeginGame();
        // Both requests are broken before the screen opens, so its first fetch already fails.
        Services.Break(fault, "getgames", "checkforreconnectablelivegame");
        Show<ContinueGameMenu>();
        // No rows and no note: a list that could not be fetched must not claim that there are no
        // games.
        Assert.That((Rows.Count, Words.Contains("No games under way")), Is.EqualTo((0, false)));

        Services.Mend();
        // Mending alone brings nothing back; the press on "refresh" asks again.
        Press("refresh");
        Game.RunUntil(() => Rows.Count == 1 && !IsInputBlocked);
        Game.TakeErrors();
    }
}
