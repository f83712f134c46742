/*
 * Checks that a WaypointPath serves its two end views through the provider, forwards and reversed,
 * from the frame after it enters until it is destroyed.
 */
using marro;
using Stage;

namespace Tests;

public class WaypointPathTests : TableTest
{
    [Test]
    public void A_route_joins_its_views_in_both_directions_while_it_lives()
    {
        var provider = Views.gameObject.Add<WaypointPathProvider>();
        Lay("Deck:, Hand:, Trick:");
        var (deck, hand, trick) = (Pile("Deck"), Pile("Hand"), Pile("Trick"));
        var route = new SceneObject().EnterScene().Add(new WaypointPath { StartPoint = deck, EndPoint = hand, waypoints = [deck.t, trick.t, hand.t] });
        Host.RunFrames();

        Assert.That(provider.GetPathForContext(deck, hand), Is.EqualTo([deck.t, trick.t, hand.t]));
        Assert.That(provider.GetPathForContext(hand, deck), Is.EqualTo([hand.t, trick.t, deck.t]));
        // Trick lies on the route but is not one of its ends, so the pair gets an empty path and
        // not a part of the route.
        Assert.That(provider.GetPathForContext(deck, trick), Is.Empty);

        route.gameObject.DestroyNow();
        // No frame runs after the destruction, so the provider must forget the route at once.
        Assert.That(provider.GetPathForContext(deck, hand), Is.Empty);
    }
}
