/*
 * Checks the lock by which one holder at a time moves a piece: calls that carry another key must
 * change nothing until Clear. The set-up hooks Ear to the monitor through the update manager.
 * Changes then runs the frames in which Ear can hear of a change, and empties the record.
 */
using marro;
using zyv.core.match;

namespace Tests.table.input;

public sealed class BoardgamePieceMonitorTests : ClientTest
{
    private SmallTable table = null!;

    private BoardgamePieceMonitor Monitor => table.Pieces;

    [SetUp]
    public void Open()
    {
        table = new SmallTable("Trick: Bells11, Hand: Keys4 Moons9").Open(Host);
        table.Services.Get<UpdateManager>()!.UpdateMeWhenThisIsDirty(table.Services.Add(new Ear(Happened)), Monitor);
        // The frame and the emptying get rid of notes from the opening, so that tests start with a
        // blank record.
        Host.RunFrames();
        TakeHappened();
    }

    [Test]
    public void Whoever_holds_the_lock_has_the_piece_to_itself_until_it_is_cleared()
    {
        var (piece, other) = (table.Card("Keys4"), table.Mirror["Bells11"]);
        Monitor.PickupPiece(piece.EntityId()!, "hand");
        Assert.That(Changes(), Is.EqualTo("changed"));

        Monitor.PickUpPiece(other, "thief");
        Monitor.SetDropTarget(other.EntityID, "thief");
        Monitor.DropPiece("thief");
        // The thief's three calls fail without a sign: piece, pile and target stay as they were,
        // and no update follows.
        Assert.That((Monitor.ActivePiece, Monitor.OriginContainer, Monitor.DropTarget, Monitor.IsCommitted, Changes()),
            Is.EqualTo((piece, table.Pile("Hand"), (Vesk.utils.ids.EntityID?)null, false, "")));

        Monitor.DropPiece("hand");
        Assert.That((Monitor.CommittedPiece, Changes()), Is.EqualTo((piece, "changed")));
        Monitor.Clear();
        Monitor.PickUpPiece(other, "thief");
        Assert.That((Monitor.ActivePiece, Monitor.IsCommitted), Is.EqualTo((table.Card("Bells11"), false)));
    }

    [Test]
    public void Without_a_piece_it_only_locks()
    {
        // Null takes the lock all the same, so another key is refused, but no update follows.
        Monitor.setActivePiece(null, "hand");
        Assert.That((Monitor.checkLock("other"), Changes()), Is.EqualTo((false, "")));
    }

    private string Changes()
    {
        Host.RunFrames();
        return TakeHappened();
    }

    private sealed class Ear(List<string> happened) : DirtyBehaviour
    {
        public override void DirtyUpdate() => happened.Add("changed");
    }
}
