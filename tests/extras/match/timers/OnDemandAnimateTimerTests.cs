/*
 * Checks that OnDemandAnimateTimer keeps its container active as long as one dialog still demands
 * it. OpenDialog puts an observer with a view model of its own below the timer; the test then
 * hides one dialog and, depending on the case, collapses the other or switches off its object.
 */
using marro;
using marro.match.timers;
using ravirorade.menu.data;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tests.ui.widgets;
using zyv.core.data;

namespace Tests.match.timers;

public sealed class OnDemandAnimateTimerTests : WidgetTest
{
    [Test]
    public void It_shows_until_the_last_dialog_is_hidden_collapsed_or_switched_off([Values] bool isSwitchedOff)
    {
        var container = Screen.Add(new SceneObject { new CanvasGroup() });
        var timer = new OnDemandAnimateTimer
        {
            timerContainer = container.Get<CanvasGroup>(), timerImage = new Image(),
            timerAnimator = new Animator { Controller = new AnimatorController().Bool(AnimateTimer.Visible) },
        };
        Screen.Add(new SceneObject { timer, timer.timerImage, timer.timerAnimator });
        var (one, other) = (OpenDialog(), OpenDialog());
        Assert.That(container.IsActive);

        one.IsShowing = false;
        Host.RunFrames();
        // The other dialog is still showing, so hiding one is not enough.
        Assert.That(container.IsActive);

        if (isSwitchedOff)
            timer.gameObject.GetAllBelow<TimerDemandDialogObserver>().Last().gameObject.IsActive = false;
        else
            other.IsCollapsed = true;
        Host.RunFrames();
        Assert.That(container.IsActive, Is.False);

        DialogRendererViewModel OpenDialog()
        {
            var model = new DataComposition().Add(new DialogRendererViewModel { IsShowing = true });
            // Each dialog has its own composition, so a change to one model leaves the other
            // alone.
            timer.gameObject.Add(new SceneObject { new ManagedDataProvider { Data = model.Composition }, new TimerDemandDialogObserver() });
            Host.RunFrames();
            return model;
        }
    }
}
