/*
 * Checks that the opponent's hand, seen from its backs, does not give away what it holds. One test
 * compares the places of the cards before and after one is played, over several games. The other
 * looks at where a drawn card ends up. Both let animations run from just before the play, because
 * the moment at which a card changes hands is what counts.
 */
using marro;
using tricks.vesk.enums;

namespace Tests;

public sealed class FarHandViewTests : WatchedTableTest
{
    private static IReadOnlyList<UnitView> FarHand => Seats.opponentPlayer.handView.views;

    [Test]
    public void The_place_that_a_card_leaves_tells_nothing_and_no_back_is_seen_to_jump()
    {
        // B4 is the one B the opponent holds, so it must be the answer to B2 in each game.
        const string own = "B2 K1 K2 K4 K6 K8 M1 M2 M4 M8 M10 M11 K11";
        const string computers = "B4 K3 K5 K7 K9 K10 M3 M5 M7 M9 H2 H4 H6";
        HashSet<int> left = [];
        for (var game = 0; game < 12 && left.Count < 2; game++)
        {
            StartAtChoice(Dealt(own, computers, deckType: TricksDeckType.ExtraSuit));
            Animate();
            var (onlyBell, places) = (Card("B4"), FarHand.Select(card => card.t.Position).ToList());

            Play("B2");
            Game.RunUntil(() => !FarHand.Contains(onlyBell));

            // Finds for each card the old place it is now nearest to, with the played card last.
            // If two shared a place, a back would have jumped. The last index is the place that
            // the played card seemed to leave.
            List<int> nearest = [.. FarHand.Append(onlyBell).Select(card => places.IndexOf(places.MinBy(place => (place - card.t.Position).Length)))];
            Assert.That(nearest, Is.Unique);
            left.Add(nearest[^1]);
            Host.SkipsAnimations = true;
            Game.Leave(resign: true);
        }

        // The same card must have left from two different places within twelve games, or its place
        // would tell its rank.
        Assert.That(left, Has.Count.EqualTo(2));
    }

    [Test]
    public void A_card_that_the_opponent_draws_is_not_sorted_in()
    {
        // The opponent draws K4. Sorted in, it would lie between K2 and K10, but it must stay at
        // the end.
        StartAtChoice(Dealt("B2 M2 M4", "B5 K2 K10", deck: "M6 K4"));
        var drawn = Seats.deckPileView.views.Single(card => NameOf(card) == "K4");
        Animate();

        Play("B2");
        Game.RunUntil(() => FarHand.Contains(drawn));

        Assert.That(FarHand.Select(NameOf), Is.EqualTo(["K2", "K10", "K4"]));
    }
}
