/*
 * Watches the network for as long as the dialog's view model says that it is showing. dirtyUpdate
 * starts a routine that looks once a frame, and cleanup stops it when the dialog no longer shows.
 */
using System.Collections;
using marro;
using ravirorade.menu.data;
using Stage;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;

namespace ravirorade.menus;

/// <summary>Stands below a dialog that needs the network, and says so once in each showing if there is none.</summary>
public class NetworkObserver : ManagedDataObserver<DialogRendererViewModel>
{
    private Routine? networkMonitor;

    [Authored]
    public WiredEvent OnDisconnect { get; } = new();

    protected override void dirtyUpdate()
    {
        if (Model!.IsShowing)
        {
            // The field keeps the routine even after that has reported and ended, so further
            // updates in the same showing don't start another. Only cleanup clears it.
            networkMonitor ??= StartRoutine(WatchNetwork());
            return;
        }
        cleanup();
    }

    protected override void cleanup()
    {
        networkMonitor?.Stop();
        networkMonitor = null;
    }

    protected virtual void onNetworkDisconnect()
    {
        GetAbove<DialogRenderer>()!.Push<ErrorDialog>().WithMessage(L.LT("rankedselect.errors.connectfailed"));
        OnDisconnect.Raise();
    }

    private IEnumerator WatchNetwork()
    {
        while (ZYVApplication.NetworkAvailable)
            yield return null;
        onNetworkDisconnect();
    }
}
