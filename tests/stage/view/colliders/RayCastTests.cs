/*
 * Shoots rays at boxes and checks which are hit, where, and what keeps a box from being hit. Box
 * puts a collider of size one into the scene, and the tests share the ray Ahead, which runs from z
 * = -10 along z and so meets a box at the origin at z = -0.5, after 9.5 units.
 */
using Stage;

namespace Tests.Colliders;

public sealed class RayCastTests : StageTest
{
    private static readonly Ray Ahead = new(new Vector3(0, 0, -10), Vector3.Forward);

    [Test]
    public void The_nearest_box_is_hit_on_its_front()
    {
        // The farther box is added first, so taking the first one found would fail.
        Box(new Vector3(0, 0, 5));
        var near = Box(new Vector3(0.4f, 0, 0));

        Assert.That(RayCast.Nearest(Ahead, out var hit));
        Assert.That(hit.Collider, Is.SameAs(near));
        Assert.That(hit.Transform, Is.SameAs(near.transform));
        Assert.That(hit.Distance, Near.To(9.5f));
        Assert.That(hit.Point, Near.To(new Vector3(0, 0, -0.5f)));
        Assert.That(hit.Normal, Near.To(Vector3.Back));
    }

    [TestCase(0, 1.9f, true)]
    [TestCase(0, 2.1f, false)]
    [TestCase(90, 1.9f, false)]
    [TestCase(90, 0.9f, true)]
    public void The_box_follows_the_pose_of_its_object(float roll, float x, bool hit)
    {
        var card = Box(new Vector3(x, 0, 0));
        // Doubled by the scale, the card reaches 2 to each side and 1 up and down. A roll of 90
        // degrees swaps these, so x = 1.9 is a hit only without it. A depth of zero still gets
        // hit.
        card.Size = new Vector3(2, 1, 0);
        card.transform.LocalScale = new Vector3(2, 2, 2);
        card.transform.LocalEuler = new Vector3(0, 0, roll);

        Assert.That(RayCast.Nearest(Ahead, out _), Is.EqualTo(hit));
    }

    [Test]
    public void Length_layer_flags_and_a_start_inside_can_spare_a_box()
    {
        var box = Box(Vector3.Zero);
        Assert.That(RayCast.Nearest(Ahead, out _, length: 9.4f), Is.False, "too far");
        Assert.That(RayCast.Nearest(new Ray(Vector3.Zero, Vector3.Forward), out _), Is.False, "from inside");
        Assert.That(RayCast.Nearest(new Ray(new(0, 0, 10), Vector3.Forward), out _), Is.False, "behind");

        box.gameObject.Layer = Layers.IgnoredByPointers;
        Assert.That(RayCast.Nearest(Ahead, out _), Is.False, "ignored by pointers");
        Assert.That(RayCast.Nearest(Ahead, out _, layers: Layers.All));

        box.gameObject.Layer = 0;
        box.enabled = false;
        Assert.That(RayCast.Nearest(Ahead, out _), Is.False, "disabled");
    }

    [Test]
    public void All_hits_fill_the_callers_buffer_as_far_as_it_goes()
    {
        for (var z = 0; z < 3; z++)
            Box(new Vector3(0, 0, z * 2));
        var hits = new RayHit[2];

        Assert.That(RayCast.All(Ahead, hits), Is.EqualTo(2));
        Assert.That(RayCast.All(Ahead, new RayHit[10]), Is.EqualTo(3));
        // A slot left unfilled would have distance 0. Which two of the three boxes are returned is
        // left open.
        Assert.That(hits, Has.All.Property(nameof(RayHit.Distance)).GreaterThan(9));
    }

    private static BoxCollider Box(Vector3 position)
    {
        var box = new SceneObject("Box").EnterScene().Add<BoxCollider>();
        box.transform.Position = position;
        return box;
    }
}
