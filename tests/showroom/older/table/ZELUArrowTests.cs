/*
 * Measures the arrow that points from a source to a target: the cut and stretch of its body, the
 * place of its tip, and the fade between head and reticle. The setup puts a canvas with a
 * BrassArrow into the scene and finds the ZELUArrow in it. Tests call Show or Hide, run frames
 * where time matters, and read the parts directly or through Seen.
 */
using Stage;
using Tricks.Look;
using Tricks.Older;
using zyv.core.ui;

namespace Tests.table;

public sealed class ZELUArrowTests : ClientTest
{
    private static readonly Vector2 Source = new(200, 150);

    private ZELUArrow arrow = null!;

    [SetUp]
    public void Build()
    {
        var screen = Design.Canvas(0);
        new SceneObject("Screen") { screen, BrassArrow.Build() }.EnterScene();
        arrow = Scenes.Find<ZELUArrow>()!;
        Host.RunFrames();
    }

    /// <summary>
    /// Cut times stretch is the length less 120: 180 gives 60, and 1000 gives 512 * 1.71875 = 880.
    /// At 100 nothing is left, so the cut stays at 0. The tail is half visible at a cut of 60.
    /// </summary>
    [TestCase(100, 0, 1, 0)]
    [TestCase(180, 60, 1, 0.5f)]
    [TestCase(369, 249, 1, 1)]
    [TestCase(600, 395.44f, 1.2138f, 1)]
    [TestCase(1000, 512, 1.71875f, 1)]
    public void Its_body_is_cut_and_the_longer_it_is_the_more_it_is_stretched(float length, float cut, float stretch, float tail)
    {
        // The direction (0.6, 0.8) has length 1, so the arrow is as long as the case says.
        arrow.Show(Source, Source + new Vector2(0.6f, 0.8f) * length, showReticle: false);

        Assert.That((arrow.bodyMask.Height, arrow.bodyMask.LocalScale.Y), Is.EqualTo((cut, stretch)).Within(0.01));
        Assert.That(arrow.tailGroup.Alpha, Is.EqualTo(tail).Within(0.001));
    }

    [TestCase(0, -300)]
    [TestCase(-100, 20)]
    [TestCase(300, 200)]
    public void Its_tip_lies_at_the_target_whichever_way_that_is(float x, float y)
    {
        // The offsets count from the middle of the screen and point down, left and up to the
        // right, so that the turning is tested too.
        var target = Host.ScreenSize / 2 + new Vector2(x, y);
        arrow.Show(Host.ScreenSize / 2, target, showReticle: true);

        var tip = arrow.headRoot.Position;
        Assert.That((tip - arrow.reticle.transform.Position).Length, Is.LessThan(0.01));
        Assert.That((tip.XY - target).Length, Is.LessThan(0.01));
    }

    [Test]
    public void Head_and_reticle_take_a_quarter_of_a_second_to_change_but_not_when_it_appears()
    {
        // Two frames of an eighth of a second make up the quarter, so a single frame shows the
        // fade halfway.
        Host.FrameLength = 0.125f;
        Show(reticle: false);
        Assert.That(Seen, Is.EqualTo((1f, 0f, false)));

        Show(reticle: true);
        // After one frame both stand at a half and the reticle does not glow; after the second the
        // head is gone and the glow begins.
        Assert.That(Seen, Is.EqualTo((0.5f, 0.5f, false)), "too short for a head beside the reticle");
        Host.RunFrames();
        Assert.That(Seen, Is.EqualTo((0f, 1f, true)));

        arrow.Hide();
        Host.RunFrames();
        Assert.That(arrow.arrowRoot.gameObject.IsActive, Is.False);
        // No frame runs after this call: an arrow that reappears takes its new look at once,
        // although it was hidden with the reticle fully shown.
        arrow.Show(Source, Source + new Vector2(100, 0), showReticle: false);
        Assert.That(Seen, Is.EqualTo((1f, 0f, false)));

        void Show(bool reticle)
        {
            arrow.Show(Source, Source + new Vector2(100, 0), reticle);
            Host.RunFrames();
        }
    }

    [TestCase("short", 420, 250, false)]
    [TestCase("long", 1150, 650, false)]
    [TestCase("reticle", 800, 500, true)]
    [Explicit("Only makes pictures.")]
    public void It_can_be_looked_at(string name, float x, float y, bool reticle)
    {
        new SmallTable("Trick: Bells11, Hand: Keys4 Moons9 Bells7").Open(Host);
        arrow.Show(new Vector2(330, 150), new Vector2(x, y), reticle);
        Host.RunSeconds(1);
        Pictures.Keep($"arrow-{name}", Host);
    }

    /// <summary>
    /// The three values are read together, so one comparison catches a head and a reticle that are
    /// out of step.
    /// </summary>
    private (float Head, float Reticle, bool Glows) Seen => (arrow.head.Alpha, arrow.reticle.Alpha, arrow.reticleEmitter.IsEmitting);
}
