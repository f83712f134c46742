/*
 * Checks that adding and subtracting angles wraps the result into one turn, from zero up to but
 * not including a full one, while creating or converting an angle leaves it as it is.
 */
using Vesk.mathLib;

namespace Tests.geometry;

public class AnglesTests
{
    [TestCase(1.5, 1, 0.5)]
    [TestCase(0.5, -1, 1.5)]
    [TestCase(2, 0, 0)]
    [TestCase(-5, 0, 1)]
    public void Sums_stay_within_one_turn(double a, double b, double sumInHalfTurns)
    {
        var sum = new AngleRadians(a * Math.PI) + new AngleRadians(b * Math.PI);

        Assert.That((double)sum, Is.EqualTo(sumInHalfTurns * Math.PI).Within(1e-12));
    }

    /// <summary>
    /// For example, -700 and -19 make -719, and two turns of 360 bring that to 1.
    /// </summary>
    [TestCase(350, 20, 10)]
    [TestCase(10, -20, 350)]
    [TestCase(-700, -19, 1)]
    public void So_do_whole_degrees(int a, int b, int sum)
    {
        Assert.That(new AngleDegrees(a) + new AngleDegrees(b), Is.EqualTo(new AngleDegrees(sum)));
        Assert.That(new AngleDegrees(a) - new AngleDegrees(-b), Is.EqualTo(new AngleDegrees(sum)));
    }

    /// <summary>
    /// Converting doesn't wrap: 370 and -90 keep their size and sign.
    /// </summary>
    [TestCase(90, 90)]
    [TestCase(2.5, 2)]
    [TestCase(-90, -90)]
    [TestCase(370, 370)]
    public void Degrees_come_from_radians_in_whole_numbers(double degrees, int whole) =>
        Assert.That((AngleDegrees)new AngleRadians(degrees * Math.PI / 180), Is.EqualTo(new AngleDegrees(whole)));

    [Test]
    public void A_full_turn_differs_from_none_until_it_is_calculated_with()
    {
        AngleRadians full = new AngleDegrees(360), none = new(0);

        Assert.That(full, Is.Not.EqualTo(none));
        // The sum wraps the full turn to zero, though Min and Max still tell the two apart.
        Assert.That(full + none, Is.EqualTo(none));
        Assert.That((full.Min(none), full.Max(none)), Is.EqualTo((none, full)));
    }
}
