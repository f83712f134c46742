/*
 * Pins the vector rules that callers can trip over: tolerant and exact equality, handedness, the
 * zero result for tiny lengths, and the sign of angles.
 */
using Stage;

namespace Tests;

public class VectorTests
{
    /// <summary>
    /// The two differences lie on either side of 0.00001, where the operator stops treating vectors
    /// as equal.
    /// </summary>
    [TestCase(0.000009f, true)]
    [TestCase(0.000011f, false)]
    public void The_operator_forgives_rounding_and_Equals_does_not(float difference, bool equal)
    {
        var moved = new Vector3(difference, 0, 0);

        Assert.Multiple(() =>
        {
            Assert.That(moved == Vector3.Zero, Is.EqualTo(equal));
            Assert.That(moved.Equals(Vector3.Zero), Is.False);
        });
    }

    [Test]
    public void Axes_are_left_handed() =>
        Assert.That(Vector3.Cross(Vector3.Right, Vector3.Up), Is.EqualTo(Vector3.Forward));

    [Test]
    public void Hardly_any_length_gives_no_direction()
    {
        // Dividing by so small a length would turn rounding noise into a full-length direction.
        Assert.That(new Vector3(0, 0.000009f, 0).Normalized, Is.EqualTo(Vector3.Zero));
        Assert.That(new Vector3(0, 3, 4).Normalized, Near.To(new Vector3(0, 0.6f, 0.8f)));
    }

    /// <summary>
    /// From X towards Y is positive.
    /// </summary>
    [TestCase(1, 0, 0, 1, 90)]
    [TestCase(0, 1, 1, 0, -90)]
    public void Turns_in_the_plane_count_counter_clockwise(float x, float y, float toX, float toY, float angle) =>
        Assert.That(Vector2.SignedAngle(new(x, y), new(toX, toY)), Near.To(angle));
}
