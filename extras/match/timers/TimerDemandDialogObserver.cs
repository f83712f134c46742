using ravirorade.menu.data;

namespace marro.match.timers;

/// <summary>On a dialog below an <see cref="OnDemandAnimateTimer"/>: asks for that timer while the dialog is open.</summary>
public sealed class TimerDemandDialogObserver : ManagedDataObserver<DialogRendererViewModel>
{
    private bool demandingTimer;

    private OnDemandAnimateTimer? Timer => field ??= GetAbove<OnDemandAnimateTimer>();

    protected override void dirtyUpdate() => Demand(Model is { IsShowing: true, IsCollapsed: false });

    /// <summary>A dialog may be switched off before it says that it has closed.</summary>
    protected override void cleanup() => Demand(false);

    private void Demand(bool isOpen)
    {
        if (Timer is null || isOpen == demandingTimer)
            return;
        demandingTimer = isOpen;
        Timer.ToggleTimer(isOpen);
    }
}
