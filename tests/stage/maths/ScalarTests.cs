/*
 * Covers the scalar helpers at their edges: closeness that grows with the values, angles across
 * the wrap, and steps that must not overshoot.
 */
using Stage;

namespace Tests;

public class ScalarTests
{
    /// <summary>
    /// A gap of 0.5 passes at a million, while 0.0000001 fails beside zero.
    /// </summary>
    [TestCase(1f, 1.0000005f, true)]
    [TestCase(1f, 1.00001f, false)]
    [TestCase(1000000f, 1000000.5f, true)]
    [TestCase(0f, 0f, true)]
    [TestCase(0f, 0.0000001f, false)]
    public void Approximately_is_relative(float a, float b, bool equal) =>
        Assert.That(Scalar.Approximately(a, b), Is.EqualTo(equal));

    /// <summary>
    /// A half turn is reported as 180 from either side, never -180; 725 is two full turns and 5.
    /// </summary>
    [TestCase(350, 10, 20)]
    [TestCase(10, 350, -20)]
    [TestCase(0, 180, 180)]
    [TestCase(0, -180, 180)]
    [TestCase(0, 725, 5)]
    public void Angles_differ_by_the_short_way(float from, float to, float turn) =>
        Assert.That(Angle.Difference(from, to), Near.To(turn));

    [Test]
    public void Bounded_steps_end_exactly_at_the_target()
    {
        Assert.That(Scalar.StepTowards(0, -1, 0.4f), Is.EqualTo(-0.4f));
        // A full step would reach -1.2, so it must be cut to exactly -1.
        Assert.That(Scalar.StepTowards(-0.8f, -1, 0.4f), Is.EqualTo(-1f));
        Assert.That(Vector2.StepTowards(new(3, 4), new(0, 0), 2.5f), Near.To(new Vector2(1.5f, 2)));
    }
}
