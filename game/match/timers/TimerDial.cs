using marro.match.timers;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;

namespace Tricks.Matches;

/// <summary>A little clock whose red face runs down. It hangs on a plate's side, where it covers neither name nor points.</summary>
internal static class TimerDial
{
    private const float Size = 56;

    public static SceneObject Build()
    {
        var timer = new AnimateTimer
        {
            timerImage = new Image(Art.Of("table/timer-time")) { FillDirection = FillDirection.CounterClockwise, BlocksRays = false },
            timerAnimator = new Animator { Controller = Motions.Veil },
        };
        return new SceneObject("Timer")
        {
            Place.Centre(Size, Size, x: -22).AnchoredAt(0, 0.5f), new LayoutElement { IgnoresLayout = true },
            new CanvasGroup { Alpha = 0 }, timer, timer.timerAnimator, Parts.Picture("table/timer"),
            new SceneObject("Time") { Place.Fill(), timer.timerImage },
            new SceneObject("Marks") { Place.Fill(), Parts.Picture("table/timer-marks") },
        };
    }
}
