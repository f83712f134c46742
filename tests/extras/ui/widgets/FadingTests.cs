/*
 * Checks how the alpha of a canvas group changes over time and how a recycled group loses its
 * interactability again. Each test starts from the group made in MakeGroup, whose alpha of 0.75
 * differs from both ends of a fade.
 */
using marro.src.ui;
using marro.src.ui.commands;
using src.ui;
using Stage;
using Stage.UI;
using zyv.core.commands;

namespace Tests.ui.widgets.fading;

public sealed class FadingTests : WidgetTest
{
    private CanvasGroup group = null!;

    [SetUp]
    public void MakeGroup() => group = Screen.Add(new SceneObject()).Add(new CanvasGroup { Alpha = 0.75f });

    [Test]
    public void A_delay_counts_towards_the_duration()
    {
        CommandUtil.Execute(new AnimateCanvasGroupAlpha(group, duration: 2, startDelay: 1, target: 1, startingAlpha: 0));
        Host.RunSeconds(0.9f);
        // The starting alpha of 0 is not applied during the delay.
        Assert.That(group.Alpha, Is.EqualTo(0.75f));
        Host.RunSeconds(0.3f);
        // After 1.2 of 2 seconds the alpha is 1.2 / 2 = 0.6; it jumps in at the point it would
        // have reached without a delay.
        Assert.That(group.Alpha, Is.EqualTo(0.6f).Within(0.03f));
    }

    [Test]
    public void A_fade_that_is_turned_round_keeps_its_speed()
    {
        var fadable = group.gameObject.Add<FadableCanvasGroup>();
        fadable.FadeOut(1);
        Host.RunSeconds(0.5f);
        // A fade of one second covers the full range from 1 to 0, so half a second takes 0.75 to
        // 0.25. Turned round, 0.1 seconds give 0.35, and 0.7 more would pass 1, where the alpha
        // stops.
        Assert.That(group.Alpha, Is.EqualTo(0.25f).Within(0.04f));
        fadable.FadeIn(1);
        Host.RunSeconds(0.1f);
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
        // Switching the recycler off must undo the reset at once, without waiting for a frame.
        if (isDisabled)
            recycler.enabled = false;
        else
            Host.RunFrames();
        Assert.That(group.Interactable, Is.False);
    }
}
