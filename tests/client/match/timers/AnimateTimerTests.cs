/*
 * Checks when a turn timer becomes visible, how far its image is filled and what ends it. The
 * private Start sets the beginning of the wait in the past, so a late stage is reached without
 * running the time before it. Shown then combines the animator's flag and the image's fill into
 * one value, with null for hidden.
 */
using marro;
using marro.match.timers;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tests.ui.widgets;
using Vesk.utils.ids;

namespace Tests.match.timers;

public sealed class AnimateTimerTests : WidgetTest
{
    private static readonly TimerID First = new(Guid.NewGuid());
    private static readonly TimerID Second = new(Guid.NewGuid());

    /// <summary>
    /// The hidden part is the larger of 15 seconds and two thirds of the wait. For 60 it is 40, so
    /// at 49.8 there are 10.2 of the last 20 seconds left, about 0.5. For 20 it is 15, not 13.3, so
    /// at 19 one of five seconds is left, 0.2. A wait of 15 never shows.
    /// </summary>
    [TestCase(60, 39, null)]
    [TestCase(60, 49.8f, 0.5f)]
    [TestCase(20, 14.9f, null)]
    [TestCase(20, 19, 0.2f)]
    [TestCase(16, 15.5f, 0.5f)]
    [TestCase(15, 14.9f, null)]
    [TestCase(20, 20, null)]
    public void It_hides_for_two_thirds_of_its_wait_and_at_least_15_seconds_and_then_drains(float wait, float elapsed, float? left)
    {
        var timer = AddTimer();

        Start(timer, wait, elapsed);

        Assert.That(Shown(timer), Is.EqualTo(left).Within(0.01));
        Assert.That(timer.enabled, Is.EqualTo(elapsed < wait));
    }

    [Test]
    public void Only_its_own_id_ends_it()
    {
        var timer = AddTimer();
        // At 16 of 20 seconds the timer is already visible, so its disappearance can be observed.
        Start(timer, wait: 20, elapsed: 16);

        timer.EndTimer(Second);
        Assert.That(Shown(timer), Is.Not.Null);

        timer.EndTimer(First);
        Assert.That((Shown(timer), timer.enabled, timer.Running()), Is.EqualTo(((float?)null, false, true)));
    }

    [Test]
    public void It_ends_with_its_pooled_view()
    {
        var view = Screen.Add(new SceneObject { new PoolableItem(), new EntityView() });
        var timer = AddTimer(below: view);
        Start(timer, wait: 20, elapsed: 16);

        view.Get<PoolableItem>()!.DespawnInternalChildren();

        Assert.That(Shown(timer), Is.Null);
    }

    private static float? Shown(AnimateTimer timer) => timer.timerAnimator.GetBool(AnimateTimer.Visible) ? timer.timerImage.FillAmount : null;

    private AnimateTimer AddTimer(SceneObject? below = null)
    {
        var timer = new AnimateTimer { timerImage = new Image(), timerAnimator = new Animator { Controller = new AnimatorController().Bool(AnimateTimer.Visible) } };
        (below ?? Screen).Add(new SceneObject { timer, timer.timerImage, timer.timerAnimator });
        return timer;
    }

    private void Start(AnimateTimer timer, float wait, float elapsed)
    {
        // Two frames of a millisecond let the timer update while hardly adding to the elapsed
        // time.
        Host.FrameLength = 0.001f;
        timer.StartTimer(First, wait, Host.Time.GetUtcNow().AddSeconds(-elapsed).ToUnixTimeMilliseconds());
        Host.RunFrames(2);
    }
}
