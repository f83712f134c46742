/*
 * Checks how a transform turns local values into world values and back. Before each test a child
 * is hung below a parent that is moved, turned and scaled, so a mistake in the order of these
 * steps changes the result. The tests then set one side, local or world, and read the other. The
 * last test uses the same pair to check which changes ask Redraw for a new picture.
 */
using Stage;

namespace Tests.Objects;

public sealed class TransformPoseTests : StageTest
{
    private Transform parent = null!;
    private Transform child = null!;

    [SetUp]
    public void PlaceChildUnderTurnedParent()
    {
        parent = new SceneObject("Parent").EnterScene().transform;
        child = new SceneObject("Child").transform;
        child.SetParent(parent, keepWorldPose: false);

        parent.Position = new Vector3(10, 0, 0);
        parent.Rotation = Quaternion.AroundAxis(Vector3.Up, 90);
        parent.LocalScale = new Vector3(2, 2, 2);
        child.LocalPosition = new Vector3(0, 1, 3);
    }

    [Test]
    public void A_child_moves_turns_and_grows_with_its_parent()
    {
        // Scale comes first, then the turn, then the move: (0, 1, 3) doubles to (0, 2, 6), a
        // quarter turn about up carries Z to X and gives (6, 2, 0), and the parent's place makes
        // it (16, 2, 0).
        Assert.That(child.Position, Near.To(new Vector3(16, 2, 0)));
        Assert.That(child.Forward, Near.To(Vector3.Right));
        Assert.That(child.WorldScale, Near.To(new Vector3(2, 2, 2)));

        parent.Position = Vector3.Zero;
        parent.Rotation = Quaternion.Identity;
        Assert.That(child.Position, Near.To(new Vector3(0, 2, 6)));
    }

    [Test]
    public void World_values_are_kept_as_set()
    {
        child.Position = new Vector3(1, 2, 3);
        child.Rotation = Quaternion.FromEuler(10, 20, 30);

        Assert.That(child.Position, Near.To(new Vector3(1, 2, 3)));
        Assert.That(child.Rotation, Near.To(Quaternion.FromEuler(10, 20, 30)));
        Assert.That(child.PointToLocal(child.PointToWorld(new Vector3(4, 5, 6))), Near.To(new Vector3(4, 5, 6)));
    }

    [Test]
    public void Changing_the_parent_keeps_the_world_pose_unless_told_otherwise()
    {
        child.LocalScale = new Vector3(1, 2, 3);
        var (position, rotation, scale) = (child.Position, child.Rotation, child.WorldScale);

        child.SetParent(null);
        // Without a parent, local and world values are the same, so the kept world scale of (2, 4,
        // 6) now shows as LocalScale.
        Assert.That(child.LocalPosition, Near.To(position));
        Assert.That(child.LocalScale, Near.To(scale));

        child.SetParent(parent);
        Assert.That(child.Position, Near.To(position));
        Assert.That(child.Rotation, Near.To(rotation));
        Assert.That(child.LocalScale, Near.To(new Vector3(1, 2, 3)));

        // Now the local values stay and the world pose changes: (0, 1, 3) was the place below the
        // parent and becomes the place in the world.
        child.SetParent(null, keepWorldPose: false);
        Assert.That(child.Position, Near.To(new Vector3(0, 1, 3)));
    }

    [Test]
    public void Below_a_parent_without_any_size_all_values_stay_finite()
    {
        parent.LocalScale = Vector3.Zero;
        var guest = new SceneObject("Guest").EnterScene().transform;
        guest.Position = new Vector3(1, 2, 3);
        // Keeping the world pose would mean dividing by the parent's scale of zero. The local
        // position falls back to zero instead, and the guest keeps its own scale of one.
        guest.SetParent(parent);

        Assert.That(guest.LocalPosition, Near.To(Vector3.Zero));
        Assert.That(guest.LocalScale, Near.To(Vector3.One));
        Assert.That(parent.PointToLocal(new Vector3(1, 2, 3)), Near.To(Vector3.Zero));
    }

    [Test]
    public void Turning_around_a_point_carries_the_object_along()
    {
        var hand = new SceneObject("Hand").transform;
        hand.Position = new Vector3(0, 0, 1);
        hand.TurnAround(Vector3.Zero, Vector3.Up, 90);

        Assert.That(hand.Position, Near.To(Vector3.Right));
        Assert.That(hand.Forward, Near.To(Vector3.Right));
    }

    [Test]
    public void An_empty_rotation_counts_as_none()
    {
        child.LocalRotation = default;
        Assert.That(child.LocalRotation, Is.EqualTo(Quaternion.Identity));
    }

    [Test]
    public void A_picture_is_asked_for_only_when_something_seen_moves()
    {
        child.gameObject.Add<Camera>();
        Assert.That(AsksForPicture(() => parent.LocalPosition = Vector3.One), "a camera below moved");
        Assert.That(AsksForPicture(() => parent.LocalPosition = Vector3.One), Is.False, "the value it has");
        Assert.That(AsksForPicture(() => parent.Position = parent.Position), Is.False, "where it is");

        Assert.That(AsksForPicture(() => child.gameObject.Layer = 5), "other cameras see it now");

        var unseen = new SceneObject("Unseen").EnterScene().transform;
        Assert.That(AsksForPicture(() => unseen.LocalPosition = Vector3.One), Is.False, "nothing to see");
        // The unseen object entered after the parent, so the parent isn't last and this really
        // changes the order.
        Assert.That(AsksForPicture(parent.MoveLast), "it covers what it lay below");

        child.gameObject.IsActive = false;
        Assert.That(AsksForPicture(() => parent.LocalPosition = Vector3.Zero), Is.False, "inactive");
    }

    private bool AsksForPicture(Action change)
    {
        // What a painter does: it reads where everything stands.
        _ = child.Position;
        // Drops requests left over from earlier steps, so that only what the change does can set
        // IsRequested.
        Redraw.TakeRequest();
        change();
        return Redraw.IsRequested;
    }
}
