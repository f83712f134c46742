/*
 * Checks the whole-number and floating vectors and the 3D vector: turning, mixed arithmetic,
 * angles, rounding casts, equality with hashing, JSON form and cross product. The tests share
 * nothing but a tolerance and can run in any order. Expected values come either from a second
 * calculation through Math or from small numbers that can be worked out by hand.
 */
using Vesk.json;
using Vesk.mathLib;

namespace Tests.geometry;

public class VectorsTests
{
    private const double Tolerance = 1e-12;

    [Test]
    public void Turning_a_vector_adds_to_its_angle_and_keeps_its_length()
    {
        var random = new Random(1);
        // The fixed seed makes a failing round repeatable. Y is drawn from 1 to 99, so the vector
        // is never zero and Atan2 has a real direction to measure. Turns run from -10 to 10
        // radians, more than a full circle either way.
        for (var round = 0; round < 1000; round++)
        {
            var vector = new ZyvVector2(random.Next(-100, 100), random.Next(1, 100));
            var turn = new AngleRadians(random.NextDouble() * 20 - 10);

            var turned = vector.Rotate(turn);
            var expected = Math.SinCos(Math.Atan2(vector.Y, vector.X) + turn);

            Assert.That(turned.X, Is.EqualTo(vector.Magnitude() * expected.Cos).Within(1e-9));
            Assert.That(turned.Y, Is.EqualTo(vector.Magnitude() * expected.Sin).Within(1e-9));
            // The order of the operands matters for the cross product: from the old vector to the
            // turned one it is positive for a positive turn, and swapping them would flip the
            // sign.
            Assert.That(turned.DotProduct(vector), Is.EqualTo(vector.MagnitudeSquared() * Math.Cos(turn)).Within(1e-9));
            Assert.That(vector.CrossProduct(turned), Is.EqualTo(vector.MagnitudeSquared() * Math.Sin(turn)).Within(1e-9));
        }
    }

    [Test]
    public void Whole_and_other_numbers_mix()
    {
        ZyvVector2 whole = new(3, 4);
        ZyvVector2Floating half = new(0.5, 0);

        Assert.That((whole + half, half + whole), Is.EqualTo((new ZyvVector2Floating(3.5, 4), new ZyvVector2Floating(3.5, 4))));
        Assert.That((whole - half, half - whole), Is.EqualTo((new ZyvVector2Floating(2.5, 4), new ZyvVector2Floating(-2.5, -4))));
        // The factor's type picks the result's type: times 2 stays whole, times 0.5 becomes
        // floating, since 3 * 0.5 is 1.5.
        Assert.That((whole * 2, whole * 0.5), Is.EqualTo((new ZyvVector2(6, 8), new ZyvVector2Floating(1.5, 2))));
        Assert.That((whole.Magnitude(), whole.DistanceTo(new(0, 0.0))), Is.EqualTo((5, 5)));
    }

    /// <summary>
    /// Atan2(-1, 0) is -π/2. The whole-number vector returns it as it is, while the floating one
    /// returns the same direction a full turn later, 3π/2.
    /// </summary>
    [TestCase(0, -1, -Math.PI / 2, 3 * Math.PI / 2)]
    [TestCase(-1, 0, Math.PI, Math.PI)]
    public void Only_the_angle_of_whole_numbers_can_be_negative(int x, int y, double whole, double floating)
    {
        var vector = new ZyvVector2(x, y);

        Assert.That((double)vector.Angle(), Is.EqualTo(whole).Within(Tolerance));
        Assert.That((double)((ZyvVector2Floating)vector).Angle(), Is.EqualTo(floating).Within(Tolerance));
    }

    [Test]
    public void Rounding_takes_the_even_neighbour_and_refuses_what_is_too_large()
    {
        Assert.That((ZyvVector2)new ZyvVector2Floating(2.5, 3.5), Is.EqualTo(new ZyvVector2(2, 4)));
        // 1e10 lies above int.MaxValue (2147483647) and NaN has no whole value, so one bad
        // component fails the cast instead of wrapping round.
        Assert.That(() => (ZyvVector2)new ZyvVector2Floating(-0.5, 1e10), Throws.TypeOf<OverflowException>());
        Assert.That(() => (ZyvVector2)new ZyvVector2Floating(0, double.NaN), Throws.TypeOf<OverflowException>());
    }

    [Test]
    public void Equal_vectors_hash_alike()
    {
        // Pins the exact hash, so another way of combining the components fails here even if equal
        // vectors still hash alike.
        Assert.That(new ZyvVector2(1, 2).GetHashCode(), Is.EqualTo(399));
        Assert.That(new ZyvVector2Floating(0, double.NaN), Is.EqualTo(new ZyvVector2Floating(0, double.NaN)));
        // Negative and positive zero compare equal but differ in their bits, so a hash taken from
        // the raw bits would break the rule that equal values hash alike.
        Assert.That(new ZyvVector2Floating(-0.0, 1), Is.EqualTo(new ZyvVector2Floating(0, 1)));
        Assert.That(new ZyvVector2Floating(-0.0, 1).GetHashCode(), Is.EqualTo(new ZyvVector2Floating(0, 1).GetHashCode()));
    }

    [Test]
    public void Vectors_travel_as_their_components()
    {
        Assert.That(JSON.ToJSON(new ZyvVector2(1, -2)), Is.EqualTo("""{"X":1,"Y":-2}"""));
        Assert.That(JSON.Deserialize<ZyvVector2>("""{"X":1,"Y":-2}"""), Is.EqualTo(new ZyvVector2(1, -2)));
    }

    [Test]
    public void The_cross_product_in_space_stands_upright_on_both()
    {
        ZyvVector3 a = new(1, 2, 3), b = new(4, 5, 6);
        var cross = a.CrossProduct(b);

        // Worked out: 2*6-3*5 = -3, 3*4-1*6 = 6 and 1*5-2*4 = -3. Its dot product with a is
        // -3+12-9 = 0.
        Assert.That(cross, Is.EqualTo(new ZyvVector3(-3, 6, -3)));
        Assert.That((cross.DotProduct(a), cross.DotProduct(b), a.DotProduct(b)), Is.EqualTo((0, 0, 32)));
    }
}
