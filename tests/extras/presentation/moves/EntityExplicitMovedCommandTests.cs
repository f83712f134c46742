/*
 * Moves two cards to a place given by a pooled position request, and checks that the command
 * returns this request once, even if a card vanishes in flight.
 */
using marro;
using Stage;
using zyv.core;

namespace Tests;

public class EntityExplicitMovedCommandTests : FlightTest
{
    [Test]
    public void It_flies_each_card_its_own_way_and_returns_the_request_once([Values] bool losesACard)
    {
        Lay("Hand: a b, Trick:");
        MoveInMirror("Trick", "a0 b1");
        var place = LocalTransform.IdentityTransform with { position = new Vector3(300, 0, 0) };
        var request = Pools.positions.Get().Init(this, place, Pile("Trick").t, MoveLayers.Moving);

        var move = Start(new EntityExplicitMovedCommand(new MoveContext([Card("a"), Card("b")], null, Pile("Hand"), Pile("Trick")), request));
        RunSmoothly(FramesOfAFlight / 2 + 2);
        Assert.That(move.Completed);
        Assert.That(Card("b").t.Position.X - Card("a").t.Position.X, Is.InRange(30, 50));
        // The move is completed but the cards are still flying, so the request must still belong
        // to this test.
        Assert.That(request.Requester, Is.SameAs(this));

        if (losesACard)
            Card("b").poolable.Despawn();
        RunSmoothly(FramesOfAFlight);
        Assert.That(Card("a").t.Position, Close.To(300, RowDistance, 0));
        // Two requests are out for each card that is left, so the one made above is not among
        // them.
        Assert.That(RequestsOut, Is.EqualTo(losesACard ? 2 : 4));
    }
}
