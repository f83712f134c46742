using Stage;
using Stage.UI;
using zyv.core;

namespace marro.match.timers;

/// <summary>A second timer, for as long as a dialog covers the first. Each such dialog has a <see cref="TimerDemandDialogObserver"/>.</summary>
public sealed class OnDemandAnimateTimer : AnimateTimer, IOnStarted, IOnActivated
{
    /// <summary>Round all that can be seen of it. It appears at alpha 0, and must fade in by itself.</summary>
    [Authored]
    public CanvasGroup? timerContainer;

    private int modalsNeedingTimer;

    /// <summary>Unlike other timers it begins enabled, or it would never start and offer itself.</summary>
    public OnDemandAnimateTimer() => enabled = true;

    public void OnStarted() => Finder.TryFind<ITimerInterface>()?.RegisterTimer(this);

    public void OnActivated()
    {
        modalsNeedingTimer = 0;
        timerContainer?.gameObject.IsActive = false;
    }

    /// <summary>One dialog more wants it, or one fewer.</summary>
    public void ToggleTimer(bool maintainTimer)
    {
        modalsNeedingTimer = Math.Max(0, modalsNeedingTimer + (maintainTimer ? 1 : -1));
        var isWanted = modalsNeedingTimer > 0;
        if (timerContainer is null || timerContainer.gameObject.IsActive == isWanted)
            return;
        timerContainer.Alpha = 0;
        timerContainer.gameObject.IsActive = isWanted;
    }
}
