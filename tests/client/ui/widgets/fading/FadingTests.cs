/*
 * Tests what changes a canvas group over time: fades with a fixed direction, a delayed fade, a
 * fade that is reversed halfway, and a short reset of the interactable flag. Each test gets a new
 * group at alpha 0.75, a value that differs from both ends, so that a jump to a starting value can
 * be told from a fade that goes on from where it is.
 */
using marro.src.ui;
using marro.src.ui.commands;
using src.ui;
using Stage;
using Stage.UI;
using zyv.core.commands;
using zyv.core.ui.zelu.commands;
using static zyv.core.ui.zelu.commands.FadeCanvasGroup;

namespace Tests.ui.widgets.fading;

public sealed class FadingTests : WidgetTest
{
    private CanvasGroup group = null!;

    /// <summary>
    /// The set-up of the base class runs first, so Screen is there already.
    /// </summary>
    [SetUp]
    public void MakeGroup() => group = Screen.Add(new SceneObject()).Add(new CanvasGroup { Alpha = 0.75f });

    [TestCase(FadeTypes.TransparentToOpaque, 1, 0, 1)]
    [TestCase(FadeTypes.OpaqueToTransparent, 1, 1, 0)]
    [TestCase(FadeTypes.OpaqueToTransparent, 0, 0, 0)]
    public void A_fade_goes_the_whole_way(FadeTypes type, float seconds, float first, float last)
    {
        CommandUtil.Execute(new FadeCanvasGroup(group, type, seconds));
        Assert.That(group.Alpha, Is.EqualTo(first));
        Host.RunSeconds(2);
        Assert.That(group.Alpha, Is.EqualTo(last));
    }

    [Test]
    public void A_delay_counts_towards_the_duration()
    {
        CommandUtil.Execute(new AnimateCanvasGroupAlpha(group, duration: 2, startDelay: 1, target: 1, startingAlpha: 0));
        Host.RunSeconds(0.9f);
        Assert.That(group.Alpha, Is.EqualTo(0.75f));
        Host.RunSeconds(0.3f);
        // At 1.2 seconds the delay has used up part of the two, so the alpha is 1.2 / 2 = 0.6 and
        // not 0.2 / 2 = 0.1.
        Assert.That(group.Alpha, Is.EqualTo(0.6f).Within(0.03f));
    }

    [Test]
    public void A_fade_that_is_turned_round_keeps_its_speed()
    {
        var fadable = group.gameObject.Add<FadableCanvasGroup>();
        fadable.FadeOut(1);
        Host.RunSeconds(0.5f);
        // The fade goes on from 0.75 at one unit per second: 0.75 - 0.5 = 0.25.
        Assert.That(group.Alpha, Is.EqualTo(0.25f).Within(0.04f));
        fadable.FadeIn(1);
        Host.RunSeconds(0.1f);
        // Turned round, it rises from there at the same speed: 0.25 + 0.1 = 0.35.
        Assert.That(group.Alpha, Is.EqualTo(0.35f).Within(0.04f));
        Host.RunSeconds(0.7f);
        Assert.That(group.Alpha, Is.EqualTo(1));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void A_recycled_group_is_off_again_after_the_frame_or_when_the_recycler_is(bool isDisabled)
    {
        group.Interactable = false;
        var recycler = group.gameObject.Add<RecycleCanvasGroupNonInteractable>();
        recycler.Event_ResetGroupForNonInteractable();
        Assert.That(group.Interactable);
        // Either way ends the reset: disabling the recycler does it at once, otherwise it takes
        // until the frame is over.
        if (isDisabled)
            recycler.enabled = false;
        else
            Host.RunFrames();
        Assert.That(group.Interactable, Is.False);
    }
}
