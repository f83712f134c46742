using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.utils.ids;

namespace marro.match.timers;

/// <summary>
/// A countdown that doesn't hurry anybody: it stays hidden for two thirds of its wait, and then drains. It goes by the device's
/// clock, so a stalled frame doesn't stretch it, and is enabled only while it runs.
/// </summary>
public class AnimateTimer : Component, IOnCreated, IEveryFrame, IOnDestroyed
{
    /// <summary>The animator's flag.</summary>
    public const string Visible = "Visible";

    private const float ShortestGrace = 15;
    private const float ShareOfGrace = 0.66f;

    /// <summary>Its fill amount is the time that is left.</summary>
    [Authored]
    public Image timerImage = null!;

    [Authored]
    public Animator timerAnimator = null!;

    private float buffer = ShortestGrace;
    private long startTime;

    public AnimateTimer() => enabled = false;

    /// <summary>In seconds; 0 while no countdown runs.</summary>
    public float WaitTime { get; private set; }

    /// <summary>Of the last countdown, even if that has ended.</summary>
    public TimerID? TimerID { get; private set; }

    /// <summary>In milliseconds since 1970.</summary>
    internal static long Now => Host.Current.Time.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Stays true when the countdown has ended.</summary>
    public bool Running() => TimerID is not null;

    /// <summary>Takes the place of a countdown that runs.</summary>
    /// <param name="timerID">Names it for <see cref="EndTimer"/>.</param>
    /// <param name="waitSeconds">With 15 or fewer, it never shows.</param>
    /// <param name="startTime">In milliseconds since 1970.</param>
    public void StartTimer(TimerID timerID, float waitSeconds, long startTime)
    {
        (TimerID, WaitTime, this.startTime) = (timerID, waitSeconds, startTime);
        buffer = Math.Max(ShortestGrace, ShareOfGrace * waitSeconds);
        enabled = true;
        timerAnimator.SetBool(Visible, false);
        timerImage.FillAmount = 0;
    }

    /// <summary>Another countdown goes on.</summary>
    public void EndTimer(TimerID? timerID)
    {
        if (timerID != TimerID)
            return;
        (enabled, WaitTime) = (false, 0);
        timerAnimator.OrNone()?.SetBool(Visible, false);
    }

    public void OnCreated() => GetAbove<EntityView>()?.Get<PoolableItem>()?.OnDespawn.Add(_ => EndTimer(TimerID));

    public void EveryFrame()
    {
        if (WaitTime < 1)
            return;

        var elapsed = (Now - startTime) / 1000f;
        if (elapsed >= WaitTime)
        {
            EndTimer(TimerID);
        }
        else if (elapsed >= buffer)
        {
            timerAnimator.SetBool(Visible, true);
            timerImage.FillAmount = 1 - (elapsed - buffer) / (WaitTime - buffer);
        }
    }

    public void OnDestroyed()
    {
        if (Running())
            EndTimer(TimerID);
    }
}
