/*
 * Tests particles by their number, place and drawn light. Emit puts an effect into the scene
 * without running a frame, so a test can still act before the first step. That step releases the
 * burst or fixes where a trail begins, which is why several tests run one frame before moving the
 * emitter.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.Effects;
using Stage.UI;

namespace Tests.Effects;

public sealed class ParticlesTests : StageTest
{
    private static Particles Emit(ParticleStyle style) => new SceneObject("Effect") { new Particles(style) }.EnterScene().Get<Particles>()!;

    [Test]
    public void Switched_off_it_lets_its_particles_live_and_switched_on_it_bursts_anew()
    {
        Host.FrameLength = 0.25f;
        var particles = Emit(new() { Burst = 10, PerSecond = 4, Seconds = 0.9f });

        // The burst comes in the first frame and one more in each later frame. In the fifth, the
        // burst is a second old, past its 0.9, leaving the four that followed.
        Assert.That(CountsOf(particles, frames: 5), Is.EqualTo([10, 11, 12, 13, 4]));
        particles.IsEmitting = false;
        // Those four were born a frame apart, so they also die one by one.
        Assert.That(CountsOf(particles, frames: 4), Is.EqualTo([3, 2, 1, 0]));
        particles.IsEmitting = true;
        Assert.That(CountsOf(particles, frames: 1), Is.EqualTo([10]));
    }

    [Test]
    public void At_the_lowest_quality_there_are_none()
    {
        var particles = Emit(new() { Burst = 10, PerSecond = 30, Seconds = 5 });
        Host.RunFrames(2);

        // The particles would live for five seconds, so zero in the next frame means that the
        // living ones are removed too.
        Host.Screen.Quality = 0;

        Assert.That(CountsOf(particles, frames: 2), Is.EqualTo([0, 0]));
    }

    [Test]
    public void A_pooled_trail_comes_back_empty_and_draws_no_line_from_its_old_place()
    {
        var particles = Emit(new() { TrailGap = 1 });
        Host.RunFrames(1);
        particles.transform.Position = new Vector3(3, 0, 0);
        Host.RunFrames(1);
        // A move of 3 with a gap of 1 leaves three particles.
        Assert.That(particles.Count, Is.EqualTo(3));

        particles.gameObject.IsActive = false;
        // The place changes while the effect is inactive. Had it remembered the old one, coming
        // back would fill the 47 units between with particles.
        particles.transform.Position = new Vector3(50, 0, 0);
        particles.gameObject.IsActive = true;
        Assert.That(CountsOf(particles, frames: 2), Is.EqualTo([0, 0]));
    }

    [TestCase(1)]
    [TestCase(8)]
    public void A_trail_stays_behind_in_even_gaps_at_any_frame_rate(int frames)
    {
        var particles = Emit(new() { TrailGap = 2, Seconds = 10 });
        Host.RunFrames(1);
        for (var frame = 1; frame <= frames; frame++)
        {
            particles.transform.Position = new Vector3(8f * frame / frames, 0, 0);
            Host.RunFrames(1);
        }
        // Sparks are dropped at 2, 4, 6 and 8, and their centres are given relative to the
        // emitter, now at 8. One long move must fill in what eight short ones leave.
        Assert.That(particles.Sparks.Select(spark => spark.Centre.X), Is.EqualTo([-6, -4, -2, 0]).Within(0.001f));
    }

    [Test]
    public void A_burst_leaves_no_side_empty()
    {
        var particles = Emit(new() { Burst = 8, Radius = 1 });
        Host.RunFrames(1);
        // Pairs of signs name the four quarters around the centre. Eight purely random directions
        // would sometimes miss one.
        Assert.That(particles.Sparks.Select(spark => (spark.Centre.X > 0, spark.Centre.Y > 0)).Distinct().Count(), Is.EqualTo(4));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void It_is_drawn_on_a_canvas_and_in_the_world_and_once_in_a_copy(bool onCanvas)
    {
        // A single dot with constant strength. Red 0.4 is 102 in bytes, and overlapping light adds
        // up.
        var style = new ParticleStyle { Burst = 1, Shape = SparkShape.Dot, Size = 40, Colour = new Colour(0.4f, 0, 0), Strength = new() { { 0, 1 } } };
        var camera = new Camera { Background = Colour.Black };
        new SceneObject("Camera", Camera.MainTag) { new Transform { LocalPosition = new Vector3(0, 0, -100) }, camera }.EnterScene();
        var parent = onCanvas ? new SceneObject("Canvas") { new Canvas() }.EnterScene() : new SceneObject("World").EnterScene();
        var effect = parent.Add(new SceneObject("Effect") { onCanvas ? Place.Centre(0, 0) : new Transform(), new Particles(style) });
        // The effect and its copy lie on each other, so two dots give 204. A copy that drew twice
        // would push red to the limit of 255.
        effect.Copy(parent.transform);
        Host.RunFrames(1);

        using var picture = SKBitmap.Decode(Host.TakePicture());
        Assert.That(picture.GetPixel(picture.Width / 2, picture.Height / 2).Red, Is.EqualTo(204).Within(2), "the light of two");
        Assert.That(picture.GetPixel(0, 0).Red, Is.Zero);
    }

    [Test]
    public void Flying_particles_allocate_nothing_in_a_frame()
    {
        Emit(new() { PerSecond = 60, Speed = 5 });
        // Three seconds let the particle storage grow before allocations are counted.
        Host.RunSeconds(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.RunSeconds(1);
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.Zero);
    }

    /// <summary>
    /// Advances the scene as well as counting: entry n is the number alive after n + 1 more frames,
    /// and later calls go on from there.
    /// </summary>
    private int[] CountsOf(Particles particles, int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
    {
        Host.RunFrames(1);
        return particles.Count;
    })];
}
