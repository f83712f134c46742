/*
 * Checks that GlobalTransform and LocalTransform convert between world and parent space just as
 * the engine's Transform does. The setup builds a turned and scaled parent with a child under it;
 * the tests write a pose to one of them and read it back by several routes. Results are compared
 * through Close, since the rotations bring rounding, except where an exact value is the point.
 */
using Stage;
using zyv.core;

namespace Tests;

public sealed class PoseTests : StageTest
{
    /// <summary>
    /// The scale differs on each axis and the rotation turns about all three, so mixed-up axes show
    /// in the comparisons.
    /// </summary>
    private static readonly GlobalTransform Pose = new(new Vector3(1, 2, 3), new Vector3(1, 2, 4), Quaternion.FromEuler(10, 50, -20));

    private Transform parent = null!;
    private Transform child = null!;

    [SetUp]
    public void MakeFamily()
    {
        parent = new Transform { LocalPosition = new Vector3(5, 0, -1), LocalEuler = new Vector3(0, 90, 30), LocalScale = Vector3.One * 2 };
        child = new SceneObject { parent }.EnterScene().Add(new SceneObject { new SpriteRenderer() }).transform;
    }

    [Test]
    public void All_ways_between_world_and_parent_agree_with_the_engine()
    {
        Pose.ApplyToTransform(child);
        var local = new LocalTransform(child);

        Assert.That(new GlobalTransform(child), Close.To(Pose));
        Assert.That(local.ToGlobal(parent), Close.To(Pose));
        Assert.That(local.ToGlobal(new GlobalTransform(parent)), Close.To(Pose));
        Assert.That(Pose.TransformPoint(1, -2, 3), Close.To(child.PointToWorld(new Vector3(1, -2, 3))));
        Assert.That(Pose.InverseTransformPoint(Vector3.One), Close.To(child.PointToLocal(Vector3.One)));

        // Clears the child first, or the pose written above would still be there and the check
        // would pass without ToLocal having done anything.
        child.ToIdentityTransform();
        Pose.ToLocal(parent).ApplyToTransform(child);
        Assert.That(new GlobalTransform(child), Close.To(Pose));
    }

    [Test]
    public void A_pose_that_differs_only_by_rounding_is_not_written()
    {
        // Near 3 a float can still hold a step of 0.000001, so the exact comparison below shows
        // that the second write was skipped and not merely rounded away.
        Pose.ApplyToTransform(parent);
        (Pose with { position = Pose.position.plusZ(0.000001f) }).ApplyToTransform(parent);

        Assert.That(parent.LocalPosition.Z, Is.EqualTo(Pose.position.Z));
    }

    [Test]
    public void What_is_flattened_stays_undivided()
    {
        // The parent is flat in Y, and an axis with zero scale is left undivided: the world scale
        // (1, 2, 4) under (2, 0, 2) becomes (0.5, 2, 2), and the point (1, 1, 1) becomes (0.5, 1,
        // 0.5).
        parent.LocalScale = new Vector3(2, 0, 2);
        Pose.ApplyToTransform(child);

        Assert.That(child.LocalScale, Close.To(0.5f, 2, 2));
        Assert.That(Pose.ToLocal(parent).scale, Close.To(0.5f, 2, 2));
        Assert.That(float.IsFinite(Pose.ToLocal(parent).position.Length));
        Assert.That((GlobalTransform.IdentityTransform with { scale = parent.LocalScale }).InverseTransformPoint(Vector3.One), Close.To(0.5f, 1, 0.5f));
    }

    [TestCase(-0.5f, 0)]
    [TestCase(0.25f, 0.25f)]
    [TestCase(2, 1)]
    public void Blending_stops_at_the_ends(float t, float part)
    {
        // The factor is held between 0 and 1, so -0.5 gives the start and 2 gives the end. At 0.25
        // the height is 2, the scale 2 and the turn 20 degrees.
        var end = new LocalTransform(Vector3.Up * 8, Vector3.One * 5, Quaternion.FromEuler(0, 80, 0));

        Assert.That(
            LocalTransform.Lerp(LocalTransform.IdentityTransform, end, t).ToGlobal(null),
            Close.To(new GlobalTransform(Vector3.Up * 8 * part, Vector3.One * (1 + 4 * part), Quaternion.FromEuler(0, 80 * part, 0))));
    }

    /// <summary>
    /// Scale and rotation that were never set count as none of their own, not as a scale of zero,
    /// so the parent's come through unchanged.
    /// </summary>
    [Test]
    public void A_pose_of_which_only_the_position_was_set_takes_the_rest_from_its_parent() => Assert.That(
        new LocalTransform { position = Vector3.Up }.ToGlobal(parent),
        Close.To(new GlobalTransform(parent) { position = parent.PointToWorld(Vector3.Up) }));

    [Test]
    public void Equality_forgives_rounding_but_not_the_other_kind_or_a_destroyed_object()
    {
        var local = new LocalTransform(parent);
        Assert.That(local == local with { position = local.position.plusY(0.000001f) });
        Assert.That(local != local with { scale = Vector3.One });
        // A Transform can be compared directly by its local values, but a boxed GlobalTransform is
        // another kind and is unequal even when taken from the same object.
        Assert.That((local.Equals(parent), local.Equals((object)new GlobalTransform(parent))), Is.EqualTo((true, false)));

        parent.gameObject.DestroyNow();
        Assert.That(local.Equals(parent), Is.False);
        // A destroyed parent counts as no parent, so the pose passes through both conversions
        // unchanged.
        Assert.That(Pose.ToLocal(parent).ToGlobal(parent), Is.EqualTo(Pose));
    }
}
