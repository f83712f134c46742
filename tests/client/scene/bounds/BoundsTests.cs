/*
 * Checks the helpers that place, measure and draw Bounds. Components derived from MonoBounds
 * supply a box in their own space, which is turned into world space or drawn as gizmos; the
 * drawing tests collect the lines and check their lengths and ends. NewBox in FlatSceneTest makes
 * the components.
 */
using Stage;
using zyv.core;
using zyv.core.direction;

namespace Tests;

public sealed class BoundsTests : FlatSceneTest
{
    /// <summary>
    /// Reaches from (-1, -1, -1) to (3, 5, 7). With the centre off the origin and three different
    /// sizes, a forgotten offset or a swapped axis shows.
    /// </summary>
    private static readonly Bounds OffCentre = new(new Vector3(1, 2, 3), new Vector3(4, 6, 8));

    [Test]
    public void A_box_is_put_to_the_named_side_and_centred_on_the_other_axes()
    {
        // Each axis starts from minus the centre; Positive adds half the size, Negative takes it
        // away and Fixed leaves it. Here X is -1 + 2, Y is -2 - 3 and Z is -3.
        Assert.That(OffCentre.LocalPositionRelativeToAnchor(new Direction3(Direction.Positive, Direction.Negative, Direction.Fixed)), Close.To(1, -5, -3));
        Assert.That(OffCentre.LocalPositionRelativeToAnchor(new Direction2(Direction.Fixed, Direction.Positive)), Close.To(-1, 1, -3));
        Assert.That(OffCentre.LocalPositionRelativeToAnchor(Direction.Negative), Close.To(-3, -2, -3));
    }

    [Test]
    public void Corners_come_in_their_order()
    {
        var box = Bounds.FromCorners(Vector3.Zero, new Vector3(1, 2, 3));

        Assert.That(string.Join(' ', box.GetCorners().Select(c => $"{c.X}{c.Y}")), Is.EqualTo("00 02 12 10"));
        // The lowest and highest corners come first, then three that differ from the lowest on one
        // axis, then three that differ on two.
        Assert.That(string.Join(' ', box.GetCorners3D().Select(c => $"{c.X}{c.Y}{c.Z}")), Is.EqualTo("000 123 003 020 100 023 103 120"));
    }

    [Test]
    public void In_the_world_a_box_is_spanned_by_two_corners_and_never_negative()
    {
        var mirror = GlobalTransform.IdentityTransform with { scale = new Vector3(-1, 1, 1) };
        Assert.That(BoundsUtil.LocalToGlobalBounds(mirror, OffCentre), Is.EqualTo(OffCentre with { Centre = new Vector3(-1, 2, 3) }));

        var box = NewBox("Turned");
        // Just the lowest and highest corners are turned. At 45 degrees both land on the same X,
        // so the width is 0 and the height is the square root of 2.
        box.transform.LocalEuler = new Vector3(0, 0, 45);
        Assert.That(box.LocalToGlobalBounds().Size, Close.To(0, MathF.Sqrt(2), 1));
    }

    [Test]
    public void A_destroyed_component_is_an_empty_box()
    {
        var box = NewBox("Box");
        Assert.That(((Bounds)box).Size, Is.EqualTo(Vector3.One));
        box.DestroyNow();
        // Converting a destroyed component gives the default box and does not throw.
        Assert.That((Bounds)box, Is.EqualTo(default(Bounds)));
    }

    [Test]
    public void A_selected_box_draws_its_twelve_edges_where_it_stands()
    {
        var box = NewBox("Box", x: 10);
        // The object stands at X 10, so the highest corner (3, 5, 7) is drawn at (13, 5, 7). The
        // first line runs from there along Z.
        box.Room = OffCentre;
        IDrawsGizmos drawer = box;

        var lines = Gizmos.Collect(() => drawer.DrawGizmos(isSelected: true));

        Assert.That(lines.Select(line => (line.To - line.From).Length).Order(), Is.EqualTo(new[] { 4, 4, 4, 4, 6, 6, 6, 6, 8, 8, 8, 8 }));
        Assert.That(lines[0], Is.EqualTo(new GizmoLine(new Vector3(13, 5, 7), new Vector3(13, 5, -1), Colour.Magenta)));
        Assert.That(Gizmos.Collect(() => drawer.DrawGizmos(isSelected: false)), Is.Empty);
    }

    /// <summary>
    /// A resolution of 32 gives 31 lines, and 0 still gives 2. The axis is 5 long, but the radius
    /// stays 2.
    /// </summary>
    [TestCase(0, 2)]
    [TestCase(32, 31)]
    public void A_circle_is_closed(int resolution, int count)
    {
        var lines = Gizmos.Collect(() => GizmosUtil.DrawWireCircle(Vector3.One, Vector3.Up * 5, 2, resolution));

        Assert.That(lines.Select(line => (line.To - Vector3.One).withY(0).Length), Has.Exactly(count).Items.And.All.EqualTo(2).Within(0.001));
        Assert.That(lines[^1].To, Close.To(1, 1, 3));
    }

    [Test]
    public void A_plane_is_a_square_whichever_way_it_faces([Values(0, 90, 180)] float degrees)
    {
        var plane = new Plane(Quaternion.FromEuler(degrees, 0, 0) * Vector3.Forward, 0);

        var lines = Gizmos.Collect(() => GizmosUtil.DrawPlane(plane, Vector3.Zero, MathF.Sqrt(2)));

        // The size given is the distance from the centre to a corner, so the square root of 2
        // makes sides of 2. The fifth line, one long, is not a side.
        Assert.That(lines.Select(line => (line.To - line.From).Length), Is.EqualTo(new[] { 2f, 2, 2, 2, 1 }).Within(0.001));
    }
}
