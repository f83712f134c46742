/*
 * Tests the smoothing step that moves a value towards a target. The caller owns the velocity and
 * must hand the same variable back on each step, since it carries the motion from one frame to the
 * next.
 */
using Stage;

namespace Tests;

public class SmoothingTests
{
    [Test]
    public void A_value_glides_to_its_target_and_never_passes_it()
    {
        var (value, velocity) = (0f, 0f);
        for (var frame = 0; frame < 60; frame++)
        {
            var next = Smoothing.Towards(value, 10, ref velocity, 0.25f, 1 / 30f);
            // The lower bound is the previous value, so moving backwards fails as much as passing
            // 10.
            Assert.That(next, Is.InRange(value, 10f));
            value = next;
        }
        Assert.That(value, Is.EqualTo(10).Within(0.001f));
    }

    [Test]
    public void The_frame_rate_does_not_change_the_way()
    {
        Assert.That(After(30), Is.EqualTo(After(120)).Within(0.001f));

        // Covers the same half second in the given number of steps, so both results should agree.
        static float After(int frames)
        {
            var (value, velocity) = (0f, 0f);
            for (var frame = 0; frame < frames; frame++)
                value = Smoothing.Towards(value, 10, ref velocity, 0.5f, 0.5f / frames);
            return value;
        }
    }

    [Test]
    public void Old_speed_stops_at_a_target_that_jumped_close()
    {
        // At 1000 a second, one frame would cover about 33 units with the target 1 away. The
        // velocity must end too, or the next frame would carry the value off again.
        var velocity = new Vector2(1000, 0);
        var value = Smoothing.Towards(Vector2.Zero, new Vector2(1, 0), ref velocity, 0.25f, 1 / 30f);

        Assert.That(value, Is.EqualTo(new Vector2(1, 0)));
        Assert.That(velocity, Is.EqualTo(Vector2.Zero));
    }

    [Test]
    public void Nothing_moves_while_time_stands_still()
    {
        // A step of zero seconds must keep the speed, so motion can resume after a pause.
        var velocity = 3f;
        Assert.That(Smoothing.Towards(2, 10, ref velocity, 0.25f, 0), Near.To(2));
        Assert.That(velocity, Near.To(3));
    }
}
