/*
 * Fixes how rotations are built, read back and blended. Angles are in degrees, and the checks
 * mostly turn a known direction or compare whole rotations, because one rotation can be written
 * with several sets of angles and with two quaternions of opposite sign.
 */
using Stage;

namespace Tests;

public class QuaternionTests
{
    /// <summary>
    /// In the last case the pitch has already turned forward straight down, so the heading spins it
    /// about its own line and changes nothing.
    /// </summary>
    [TestCase(0, 90, 0, /* forward turns to */ 1, 0, 0)]
    [TestCase(90, 0, 0, 0, -1, 0)]
    [TestCase(0, 0, 90, 0, 0, 1)]
    [TestCase(90, 90, 0, 0, -1, 0)]
    public void Positive_pitch_looks_down_and_positive_heading_looks_right(
        float pitch, float heading, float roll, float x, float y, float z) =>
        Assert.That(Quaternion.FromEuler(pitch, heading, roll) * Vector3.Forward, Near.To(new Vector3(x, y, z)));

    [Test]
    public void Roll_comes_first_then_pitch_then_heading()
    {
        // The rightmost factor applies first: roll 10, pitch 20, heading 30. FromEuler takes them
        // as pitch, heading, roll.
        var step = Quaternion.AroundAxis(Vector3.Up, 30)
            * Quaternion.AroundAxis(Vector3.Right, 20)
            * Quaternion.AroundAxis(Vector3.Forward, 10);

        Assert.That(Quaternion.FromEuler(20, 30, 10), Near.To(step));
    }

    /// <summary>
    /// Rotations are compared, not angles: (95, 180, 180) is the same turn as (85, 0, 0). At a
    /// pitch of 90 or -90, heading and roll turn about the same line and can't be told apart.
    /// </summary>
    [TestCase(20, 30, 10)]
    [TestCase(-75, -170, 100)]
    [TestCase(95, 180, 180)]
    [TestCase(90, 40, 0)]
    [TestCase(-90, 40, 25)]
    [TestCase(89.9f, 40, 25)]
    public void Euler_angles_lead_back_to_the_same_rotation(float x, float y, float z)
    {
        var rotation = Quaternion.FromEuler(x, y, z);
        Assert.That(Quaternion.FromEuler(rotation.Euler), Near.To(rotation));
    }

    /// <summary>
    /// Here the angles themselves must return, with their sign: -30 must not come back as 330.
    /// </summary>
    [Test]
    public void Euler_angles_keep_their_values_away_from_the_poles() =>
        Assert.That(Quaternion.FromEuler(20, -30, 170).Euler, Near.To(new Vector3(20, -30, 170)));

    /// <summary>
    /// Straight up and straight down have no heading of their own, yet right must still come out
    /// level.
    /// </summary>
    [TestCase(0, 0, 5)]
    [TestCase(3, -2, -1)]
    [TestCase(0, 2, 0)]
    [TestCase(0, -2, 0)]
    public void Looking_along_a_direction_puts_forward_there_and_keeps_right_level(float x, float y, float z)
    {
        var direction = new Vector3(x, y, z);
        var look = Quaternion.LookAlong(direction);

        Assert.That(look * Vector3.Forward, Near.To(direction.Normalized));
        Assert.That((look * Vector3.Right).Y, Near.To(0));
    }

    /// <summary>
    /// Opposite directions have no single turning axis, so only the place where the direction lands
    /// is checked. The lengths differ on purpose.
    /// </summary>
    [TestCase(1, 0, 0, -1, 0, 0)]
    [TestCase(0, 1, 0, 0, -3, 0)]
    [TestCase(1, 2, 3, -3, 1, 0)]
    public void The_turn_between_two_directions_brings_one_onto_the_other(
        float x, float y, float z, float toX, float toY, float toZ)
    {
        var (from, to) = (new Vector3(x, y, z), new Vector3(toX, toY, toZ));
        Assert.That(Quaternion.Between(from, to) * from.Normalized, Near.To(to.Normalized));
    }

    [Test]
    public void Slerp_is_even_takes_the_short_way_and_is_bounded()
    {
        var end = Quaternion.AroundAxis(Vector3.Up, 100);
        // Flipping all four signs keeps the turn. Blending without regard to that would go the
        // long way, 260 degrees instead of 100, and miss 25 at a quarter.
        var sameTurn = new Quaternion(-end.X, -end.Y, -end.Z, -end.W);

        Assert.That(Quaternion.Slerp(Quaternion.Identity, sameTurn, 0.25f), Near.To(Quaternion.AroundAxis(Vector3.Up, 25)));
        Assert.That(Quaternion.Slerp(Quaternion.Identity, end, 2), Near.To(end));
        Assert.That(Quaternion.SlerpFree(Quaternion.Identity, end, 1.5f), Near.To(Quaternion.AroundAxis(Vector3.Up, 150)));
        Assert.That(Quaternion.StepTowards(Quaternion.Identity, end, 10), Near.To(Quaternion.AroundAxis(Vector3.Up, 10)));
    }

    /// <summary>
    /// The operator compares components, which is why Near.To measures the angle instead.
    /// </summary>
    [Test]
    public void A_quaternion_differs_from_its_negation() =>
        Assert.That(Quaternion.Identity == new Quaternion(0, 0, 0, -1), Is.False);
}
