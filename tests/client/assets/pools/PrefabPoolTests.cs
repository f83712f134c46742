/*
 * Follows copies of a template through PrefabPool and PrefabPoolGroup, from the request to the
 * release and back. A free copy waits inactive below the box, and a lent one is active below the
 * parent it was requested for. Destruction in a group shows only after a frame, so those tests run
 * one before they look.
 */
using Stage;
using zyv.core.pooling;

namespace Tests;

public sealed class PrefabPoolTests : StageTest
{
    private BoxCollider card = null!;
    private Transform box = null!;
    private Transform hand = null!;

    [SetUp]
    public void MakePlaces()
    {
        card = Template("Card");
        box = new SceneObject("Box").EnterScene().transform;
        hand = new SceneObject("Hand") { new Transform { LocalPosition = new Vector3(10, 0, 0) } }.EnterScene().transform;
    }

    [Test]
    public void A_copy_waits_inactive_and_comes_back_without_the_pose_it_was_given()
    {
        var pool = new PrefabPool<BoxCollider>(_ => Happened.Add("made"), card, box, max: -1, preloaded: 1);
        var waiting = box.Children.Single();
        Assert.That(waiting.gameObject.IsActive, Is.False);

        var copy = pool.Request(hand);
        // The waiting copy itself is lent. It stands exactly at the hand, although the template
        // has a local position of (1, 1, 1).
        Assert.That((copy.transform, waiting.gameObject.IsActive, waiting.Position), Is.EqualTo((waiting, true, hand.Position)));

        (waiting.LocalPosition, waiting.LocalEuler, waiting.LocalScale) = (Vector3.One, new Vector3(0, 0, 30), Vector3.One * 2);
        pool.Release(copy);
        Assert.That((waiting.Parent, waiting.gameObject.IsActive), Is.EqualTo((box, false)));

        // With a null parent the copy stays below the box but is still handed out, with position,
        // rotation and scale reset from what was changed above.
        Assert.That(pool.Request(null), Is.SameAs(copy));
        Assert.That((waiting.Parent, waiting.LocalPosition, waiting.Rotation, waiting.LocalScale), Is.EqualTo((box, Vector3.Zero, Quaternion.Identity, Vector3.One)));
        // The callback runs when a copy is made, not when it is lent again.
        Assert.That(TakeHappened(), Is.EqualTo("made"));
    }

    [Test]
    public void Copies_that_were_destroyed_while_lent_or_waiting_are_never_handed_out()
    {
        var pool = new PrefabPool<BoxCollider>(card, box, max: -1, preloaded: 2);
        var lent = pool.Request(hand);
        lent.gameObject.DestroyNow();
        // Now neither the lent nor the waiting copy exists. The release must not put the dead one
        // back, and the next request has to make another.
        box.Children.Single().gameObject.DestroyNow();
        pool.Release(lent);

        Assert.That(box.Children, Is.Empty);
        Assert.That(pool.Request(hand).IsLive());
    }

    [Test]
    public void A_copy_can_come_back_after_the_place_of_its_pool_is_gone()
    {
        var pool = new PrefabPool<BoxCollider>(card, box, max: -1, preloaded: 0);
        var lent = pool.Request(hand);
        box.gameObject.DestroyNow();

        // There is no box left to return to, but the copy must be switched off all the same.
        pool.Release(lent);
        Assert.That(lent.gameObject.IsActive, Is.False);
    }

    [Test]
    public void A_group_keeps_what_its_first_pool_has_room_for_and_destroys_the_rest()
    {
        var coin = Template("Coin");
        // Both pools are for "Card". The first counts with its room for one, not the second with
        // five, and "Coin" has none.
        var group = new PrefabPoolGroup<BoxCollider>([new(card, box, max: 1, preloaded: -1), new(card, box, max: 5, preloaded: 0)]);
        var lent = new[] { card, card, coin }.Select(template => (Template: template, Copy: group.Request(template, hand)!)).ToList();
        Assert.That(hand.Children.Select(child => child.LocalPosition), Is.EqualTo([Vector3.Zero, Vector3.Zero, Vector3.Zero]));

        lent.ForEach(loan => group.Release(loan.Template, loan.Copy));
        Host.RunFrames(1);
        // The first card fills the pool and the second overflows. The coin was lent without a pool
        // and is destroyed on its return.
        Assert.That(lent.Select(loan => loan.Copy.IsLive()), Is.EqualTo([true, false, false]));
        Assert.That(group.GetStatistics(), Is.EqualTo($"Card spawned:0, unspawned:1{Environment.NewLine}"));

        group.EmptyAllPools();
        Host.RunFrames(1);
        Assert.That(box.Children, Is.Empty);
    }

    [Test]
    public void A_group_refuses_a_missing_template()
    {
        var group = new PrefabPoolGroup<BoxCollider>();
        Assert.That(group.Request(null, hand), Is.Null);
        group.Release(null, card);
        // Request and Release each log one error and carry on without throwing.
        Assert.That(Logged, Has.Exactly(2).StartWith("Error: Null prefab"));
    }

    /// <summary>
    /// The template is not entered into the scene. Its position differs from zero, so a copy that
    /// kept the template's pose would be noticed.
    /// </summary>
    private static BoxCollider Template(string name) => new SceneObject(name) { new Transform { LocalPosition = Vector3.One } }.Add<BoxCollider>();
}
