/*
 * Checks two ranking screens, one fed by the scores and one by the lobby, against the thirty
 * players that Rank sets up. LogIn takes Rank as a callback, and the tests read the rows back
 * through RowsOf and NamesIn. Further tests break the lobby while its screen waits, or unload the
 * scene before the answer arrives.
 */
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using vorn.src.leaderboards;
using vorn.src.menus;
using zyv.core;

namespace Tests;

public sealed class OlderRankingsTests : OlderOnlineTest
{
    [Test]
    public void Equal_points_share_a_place_and_the_players_own_surroundings_follow_the_best_twenty()
    {
        LogIn(Rank);
        Press("leaderboard");
        var screen = AwaitScreen<VantleLeaderboardDialogRenderer>();
        // Places 1 to 4 are written out because of the tie; the fourth row repeats "3 970". The
        // range adds 25 rows, from "5 950" to "29 710", which makes 29, so Bobby at place 30 is
        // not among them.
        string[] places = ["1 990", "2 980", "3 970", "3 970", .. Enumerable.Range(5, 25).Select(place => $"{place} {1000 - 10 * place}")];
        Assert.That(RowsOf(screen.rankingsList).Select(row => $"{row.Rank.Text} {row.Elo.Text}"), Is.EqualTo(places));
        Assert.That(NamesIn(screen.rankingsList), Does.Contain("Mirabelle+1001"));
        Assert.That(NamesIn(screen.overallrankingsList!), Has.Length.EqualTo(places.Length).And.Contain("Mirabelle"));
        // Bobby is missing from the rankings above but appears here, as a friend.
        Assert.That(NamesIn(screen.friendsList), Is.EqualTo(["Mirabelle+1001", "Bobby+1002"]));
    }

    [Test]
    public void The_lobby_tells_the_places_round_the_players_own_which_comes_into_sight()
    {
        LogIn(Rank);
        var screen = Show<LeaderboardDialogRenderer>();
        // Eleven players stand before Mirabelle at 25 and five after her, where the list of thirty
        // ends.
        Assert.That(NamesIn(screen.rankingsList), Is.EqualTo([.. Others(14, 24), "Mirabelle", .. Others(26, 29), "Bobby"]));
        Assert.That(NamesIn(screen.friendsList), Is.EqualTo(["Mirabelle", "Bobby"]));

        var own = RowsOf(screen.rankingsList).Single(row => row.Name.Text == "Mirabelle");
        // The centre of her row must lie within the viewport, so the list has to have scrolled
        // down to it.
        Assert.That(screen.rankingsScrollRect.Viewport.ScreenArea.Contains(OnScreen.CentreOf(own.gameObject)));

        static IEnumerable<string> Others(int first, int last) => Enumerable.Range(first, last - first + 1).Select(place => $"Player {place}");
    }

    [TestCase(Fault.Slow, "took too long")]
    [TestCase(Fault.Refusing, "took too long")]
    [TestCase(Fault.Cut, "can't be reached right now")]
    [TestCase(Fault.Garbled, "took too long")]
    public void A_lobby_that_fails_ends_in_one_message_over_empty_lists(Fault fault, string message)
    {
        LogIn();

        // An open connection is cut at once, so the question must be on its way.
        Services.Break(fault == Fault.Cut ? Fault.Slow : fault, "lobby");
        DialogRenderer.Top!.Goto<LeaderboardDialogRenderer>();
        Host.RunSeconds(1);
        // For a cut, this second call strikes a question that has been waiting for a second; for
        // the other faults it repeats what is already set.
        Services.Break(fault, "lobby");

        Read(message);
        // A minute leaves room for a late second message or screen, which the exact list of types
        // below would show.
        Host.RunSeconds(60);
        Assert.That(Showing.Select(screen => screen.GetType()), Is.EqualTo([typeof(LeaderboardDialogRenderer)]));
        Host.Press(Key.Escape);
        AwaitScreen<GameSelectMenu>();
        Game.TakeErrors();
    }

    [Test]
    public void Rankings_that_come_after_the_end_of_their_scene_are_dropped([Values("scores", "lobby")] string service)
    {
        LogIn(Rank);
        // The answer takes five seconds and the scene ends after one, so it arrives during the
        // minute that follows, when its screen is gone.
        Services.Slowness = TimeSpan.FromSeconds(5);
        Services.Break(Fault.Slow, service);
        DialogRenderer.Top!.Goto(service == "lobby" ? Finder.FindOrThrow<LeaderboardDialogRenderer>() : Finder.FindOrThrow<VantleLeaderboardDialogRenderer>());
        Host.RunSeconds(1);
        Scenes.Load(SceneNames.EmptyScene);
        Host.RunSeconds(60);
        Assert.That(Game.TakeErrors(), Is.Empty);
    }

    private static IEnumerable<LeaderboardEntry> RowsOf(Transform list) => list.Children.Select(row => row.Get<LeaderboardEntry>()!);

    private static string[] NamesIn(Transform list) => [.. RowsOf(list).Select(row => row.Name.Text)];

    /// <summary>Thirty players, of whom two share the third place; Mira is the 25th, and Bobby the last.</summary>
    private void Rank()
    {
        for (var place = 1; place <= 30; place++)
        {
            var player = place == 25 ? Mirabelle : place == 30 ? Bobby.Account : Services.AddAccount($"{place}@example.org", "clockwork1", $"Player {place}");
            // Place 4 gets the 970 points of place 3 (1000 - 30); the others drop by ten a place,
            // so Mirabelle at 25 has 750.
            Services.AddScore(player, place == 4 ? 970 : 1000 - 10 * place);
        }
        Services.Befriend(Mirabelle, Bobby.Account);
    }
}
