/*
 * Checks how a UnitView chooses among the positions requested for it, and what becomes of the
 * requests when it is bound again, hidden or despawned. LayCard lays a single card, File takes a
 * request from the pool and adds it, and Move changes one that is already filed. Each request has
 * its own x, so the x of the card tells which one won. The choice is applied in the update pass,
 * so tests run frames or a pass before reading it.
 */
using marro;
using Stage;
using zyv.core;

namespace Tests;

public sealed class UnitViewTests : TableTest
{
    private UnitView card = null!;

    [SetUp]
    public void LayCard()
    {
        Lay("Hand: a");
        card = Card("a");
    }

    [Test]
    public void The_highest_layer_wins_and_among_equals_the_earliest()
    {
        var (first, second, drag) = (File(MoveLayers.Moving, x: 1), File(MoveLayers.Moving, x: 2), File(MoveLayers.ClickAndDrag, x: 3));
        // Filed last but on a lower layer than Moving, this one shows only when the other three
        // are gone.
        File(MoveLayers.SecondaryMove, x: 4);
        Assert.That(ShownX(), Is.EqualTo(3));

        // Without drag the two Moving requests tie and the earlier wins with 1; then come 2 and
        // finally the secondary 4.
        foreach (var (withdrawn, x) in new[] { (drag, 1), (first, 2), (second, 4) })
        {
            card.RemovePosition(withdrawn);
            Assert.That(ShownX(), Is.EqualTo(x));
        }

        // File names this fixture as requester, so the secondary request goes too and the card
        // falls back to its place in the pile.
        card.RemovePositionForRequester(this);
        Assert.That((ShownX(), card.t.Parent), Is.EqualTo((0f, Pile("Hand").t)));
    }

    [Test]
    public void A_hidden_card_comes_back_when_the_request_is_withdrawn()
    {
        var hiding = File(MoveLayers.Hidden, x: 0, show: false);
        Host.RunFrames();
        Assert.That(card.gameObject.IsActive, Is.False);

        card.RemovePosition(hiding);
        Host.RunFrames();
        Assert.That(card.gameObject.IsActive);
    }

    [Test]
    public void Filing_twice_binding_again_and_withdrawing_for_a_stranger_change_nothing()
    {
        card.OnPositionRequested.Add((_, _) => Happened.Add("requested"));
        var request = File(MoveLayers.Moving, x: 1);

        // The request is already filed, so adding it again must neither raise the event nor count
        // twice.
        card.AddPosition(request);
        Views.RegenerateViewFor(Mirror["a"].EntityID);
        card.RemovePositionForRequester(new object());

        // Of the 3 requests one is the test's and two were there from laying the table. The text
        // lists them from the highest layer down.
        Assert.That((TakeHappened(), card.positions.Count, RequestsOut, ShownX()), Is.EqualTo(("requested", 3, 3, 1f)));
        Assert.That(card.GetPositionInfo(), Does.Match("(?s)All Positions:.*MoveLayer: 3 .*MoveLayer: 0 .*MoveLayer: -1 "));
    }

    [Test]
    public void A_change_later_in_the_same_sweep_is_still_shown()
    {
        var request = File(MoveLayers.Moving, x: 1);
        // This is marked dirty after the card, so it runs later in the same pass and moves the
        // request when the card may already have been updated.
        Updates.MarkDirty(new Doing(() => Move(request, x: 2)));

        Updates.LateCoroutineUpdate();

        Assert.That(card.t.Position.X, Is.EqualTo(2));
    }

    [Test]
    public void A_despawn_gives_back_only_its_own_requests_and_keeps_only_the_listeners_for_removals()
    {
        File(MoveLayers.Moving, x: 1);
        card.OnPositionRequested.Add((_, _) => Happened.Add("requested"));
        card.OnPositionRemoved.Add((_, _) => Happened.Add("removed"));
        card.SetLayer(ViewLayers.Wyl);

        card.UnparentAndDespawn();
        Assert.That((card.data, card.parent, card.currentPosition), Is.EqualTo(((object?)null, (object?)null, (object?)null)));
        // The one request still out is the test's own, which the card must not return to the pool
        // for its requester.
        Assert.That((card.Layer, RequestsOut, TakeHappened()), Is.EqualTo((0, 1, "removed")));

        Assert.That(Pools.Spawn(CardTemplate), Is.SameAs(card));
        // Filing raises no "requested" any more, but the removal is still heard: only that
        // listener outlived the despawn.
        card.RemovePosition(File(MoveLayers.Moving, x: 1));
        Assert.That((TakeHappened(), card.currentPosition), Is.EqualTo(("removed", (object?)null)));
    }

    [Test]
    public void Moving_a_card_in_every_frame_allocates_nothing()
    {
        var request = File(MoveLayers.Moving, x: 0);
        var x = 0;

        // One request is changed in place over and over. The final x of 2 shows that the measured
        // action ran twice.
        Assert.That(Allocations.Of(() =>
        {
            Move(request, ++x);
            Host.RunFrames();
        }), Is.Zero);
        Assert.That(card.t.Position.X, Is.EqualTo(2));
    }

    private UnitPosition File(int layer, float x, bool show = true)
    {
        var request = Pools.positions.Get().Init(this, LocalTransform.IdentityTransform, Managers.transform, layer, show);
        // The offset is written before the request is added, so the card never sees it at the
        // origin.
        request.Position.position = new Vector3(x, 0, 0);
        card.AddPosition(request);
        return request;
    }

    private void Move(UnitPosition request, float x)
    {
        request.Position.position = new Vector3(x, 0, 0);
        // Writing to the request does not reach the card by itself; this call tells it to look
        // again.
        card.UpdatePosition(request);
    }

    private float ShownX()
    {
        Host.RunFrames();
        return card.t.Position.X;
    }

    private sealed class Doing(Action run) : DirtyBehaviour
    {
        public override void DirtyUpdate() => run();
    }
}
