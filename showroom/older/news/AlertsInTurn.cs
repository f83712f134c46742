using System.Collections;
using Stage;
using vorn.src.menus;
using zyv.core;
using zyv.core.alerts;

namespace Tricks.Older;

/// <summary>Shows the alerts of the queue beside it, one after another, each until the player has confirmed it.</summary>
internal sealed class AlertsInTurn : Component, IEveryFrame
{
    private Routine? showing;

    public void EveryFrame()
    {
        if (Get<AlertQueue>() is { Count: > 0 } alerts && showing is not { IsDone: false })
            showing = StartRoutine(Show(alerts.Dequeue()));
    }

    private static IEnumerator Show(Alert alert)
    {
        var dialog = Finder.FindOrThrow<DefaultDialogRenderer>().Push<OkDialog>().WithMessage(alert.Message.DisplayText ?? "", titleLabel: "");
        yield return dialog.WaitUntilSeen();
    }
}
