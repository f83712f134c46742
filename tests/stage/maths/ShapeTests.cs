/*
 * Checks planes, rectangles, boxes and colours at the places where a boundary decides the result:
 * a ray that is parallel or points away, a shared edge, an overlap without area, and channels
 * outside their range.
 */
using Stage;

namespace Tests;

public class ShapeTests
{
    /// <summary>
    /// The table lies at height 1. A ray from 5 going down meets it after 4; going up, the distance
    /// is -4 and counts as no hit. A parallel ray reports 0, and one from below hits as well.
    /// </summary>
    [TestCase(0, 5, 0, /* downwards */ 0, -1, 0, true, 4f)]
    [TestCase(0, 5, 0, 0, 1, 0, false, -4f)]
    [TestCase(0, 5, 0, 1, 0, 0, false, 0f)]
    [TestCase(0, -1, 0, 0, 1, 0, true, 2f)]
    public void A_ray_meets_a_plane_at_a_signed_distance(
        float x, float y, float z, float alongX, float alongY, float alongZ, bool hit, float distance)
    {
        var table = new Plane(Vector3.Up, point: Vector3.Up);
        var ray = new Ray(new(x, y, z), new(alongX, alongY, alongZ));

        Assert.That(table.IsHitBy(ray, out var found), Is.EqualTo(hit));
        Assert.That(found, Near.To(distance));
    }

    /// <summary>
    /// The edges at the origin belong to the rectangle and the far edges don't, so a point on a
    /// common edge lies in one neighbour.
    /// </summary>
    [TestCase(0, 0, true)]
    [TestCase(10, 5, false)]
    [TestCase(5, 20, false)]
    [TestCase(9.99f, 19.99f, true)]
    public void Neighbouring_rectangles_share_no_point(float x, float y, bool inside) =>
        Assert.That(new Rect(0, 0, 10, 20).Contains(new(x, y)), Is.EqualTo(inside));

    [Test]
    public void Rectangles_without_a_common_area_have_an_empty_intersection()
    {
        var rect = new Rect(0, 0, 10, 10);
        Assert.That(rect.Intersection(new(5, -5, 20, 10)), Is.EqualTo(new Rect(5, 0, 5, 5)));
        // Touching at x = 10 must give the default rectangle, not one of zero width placed at 10.
        Assert.That(rect.Intersection(new(10, 0, 5, 5)), Is.EqualTo(default(Rect)));
    }

    [Test]
    public void A_turned_box_is_held_by_a_larger_upright_one()
    {
        var turn = Matrix.Pose(Vector3.One, Quaternion.AroundAxis(Vector3.Up, 45), Vector3.One);
        var around = new Bounds(Vector3.Zero, new Vector3(2, 2, 2)).TransformedBy(turn);

        Assert.That(around.Centre, Near.To(Vector3.One));
        // Turned by 45 degrees, the square's corners reach √2 along X and Z, while the height
        // stays 2.
        Assert.That(around.Size, Near.To(new Vector3(2 * MathF.Sqrt(2), 2, 2 * MathF.Sqrt(2))));
    }

    [Test]
    public void Colours_are_cut_off_and_rounded_to_bytes()
    {
        // 0.5 * 255 is 127.5, which rounds up to 128.
        var bytes = (ByteColour)new Colour(1.2f, 0.5f, -0.1f);
        Assert.That(bytes, Is.EqualTo(new ByteColour(255, 128, 0)));
        Assert.That((ByteColour)(Colour)bytes, Is.EqualTo(bytes));
    }
}
