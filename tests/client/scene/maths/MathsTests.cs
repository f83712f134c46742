/*
 * Checks the numeric helpers for clamping, tolerant comparison, anchors, angles and rotations.
 * Most cases are single calls on plain values; only the facing test needs a scene object.
 */
using Stage;
using zyv.core;

namespace Tests;

public sealed class MathsTests : StageTest
{
    [TestCase(5, 5)]
    [TestCase(-1, 0)]
    [TestCase(11, 10)]
    [TestCase(float.NaN, float.NaN)]
    public void Bounds_may_come_in_either_order(float value, float expected) =>
        Assert.That((value.Clamp(10, 0), value.Clamp(0, 10)), Is.EqualTo((expected, expected)));

    [Test]
    public void Of_crossed_bounds_the_lower_is_asked_first() =>
        Assert.That(new Vector3(0, 9, 7).Clamp(new Vector3(5, 5, 5), new Vector3(1, 1, 8)), Close.To(5, 1, 7));

    [Test]
    public void Tolerance_grows_with_the_numbers()
    {
        Assert.That(new Vector3(1, 2, 3).Approximately(new Vector3(1.0000005f, 2, 3)));
        // Beside zero the tolerance shrinks too, so a smaller difference than the one accepted
        // above is refused here.
        Assert.That(Vector3.Zero.Approximately(new Vector3(0, 0, 0.0000001f)), Is.False);
        // Both quaternions describe the same rotation, but the components are compared, not the
        // turn.
        Assert.That(Quaternion.Identity.Approximately(new Quaternion(0, 0, 0, -1)), Is.False);
    }

    [TestCase(Alignment.TopLeft, 1, -1)]
    [TestCase(Alignment.Right, -1, 0)]
    [TestCase(Alignment.Bottom, 0, 1)]
    [TestCase((Alignment)9, 0, 0)]
    public void An_anchor_points_to_the_centre(Alignment anchor, float x, float y) => Assert.That(anchor.GetTextAnchorOffsetScale(), Close.To(x, y, 0));

    /// <summary>
    /// The vector's length of 2 has no influence; the result is in radians.
    /// </summary>
    [TestCase(2, MathF.PI / 2)]
    [TestCase(-2, -MathF.PI / 2)]
    public void The_sign_of_an_angle_tells_the_side_it_comes_from(float fromX, float expected) =>
        Assert.That(new Vector3(fromX, 0, 0).GetSignedAngleBetweenVectors(Vector3.Forward, Vector3.Right), Is.EqualTo(expected).Within(0.0001));

    [Test]
    public void Facing_replaces_the_rotation_there_was()
    {
        // Starts tilted on two axes, so the check would fail if the new heading were added to the
        // old rotation.
        var arrow = new SceneObject { new Transform { LocalEuler = new Vector3(30, 0, 10) } }.transform;

        arrow.FaceAlongPlane(heading: Vector3.Right * 3, destinationRight: Vector3.Forward, startFacing: Vector3.Forward, planeNormal: Vector3.Up);

        Assert.That(arrow.Forward, Close.To(Vector3.Right));
    }

    [TestCase(0, 0, 0)]
    [TestCase(30, -70, 10)]
    [TestCase(-100, 20, -140)]
    public void A_rotation_comes_back_from_its_matrix(float x, float y, float z)
    {
        var rotation = Quaternion.FromEuler(x, y, z);
        // The angle between the two is measured because one rotation can be written with different
        // components.
        Assert.That(Quaternion.AngleBetween(Matrix.Rotation(rotation).QuaternionFromMatrix(), rotation), Is.LessThan(0.05));
    }
}
