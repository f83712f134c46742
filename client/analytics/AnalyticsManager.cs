using System.Collections;
using System.Text;
using analytics;
using Stage;
using vorn.analytics.messages;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking;

namespace vorn.analytics;

/// <summary>
/// Sends every event to the collector, each by itself. Nobody ever waits for that: what can't be sent is lost, and a collector
/// that stays silent holds up a few connections and a short queue, no more.
/// </summary>
/// <remarks>Events may come from any thread; they are written down and sent from the main one.</remarks>
public sealed class AnalyticsManager : Component, IGameManager, IAnalyticsManager, IBlockingApplicationQuitHandler, IOnCreated, IOnStarted, IOnFocusChanged, IOnDestroyed
{
    private const int MostUnderWay = 8;
    private const int MostWaiting = 200;
    private const int LongestRequestSeconds = 30;

    private readonly Queue<IAnalyticsMessage> pending = [];
    private SynchronizationContext? mainThread;
    private MemoryWatchdog? watchdog;
    private (string Address, bool IsFit) collector = ("", false);
    private int underWay;

    /// <summary>Tells this run from others.</summary>
    public string SessionID => field ??= Guid.NewGuid().ToString();

    /// <summary>How many events wait for their turn.</summary>
    internal int Waiting => pending.Count;

    /// <summary>From code that has no manager at hand. Without one the event is dropped.</summary>
    public static void LogAnalyticsMessage(IAnalyticsMessage message)
    {
        if (Finder.TryFind<GameManagers>(out var managers) && managers.TryGetManager<AnalyticsManager>(out var analytics))
            analytics.logAnalyticsMessage(message);
    }

    public static void LogMemoryWarningMessage(MemoryWatchdog.MemoryCleanupEvent cleanup) =>
        LogAnalyticsMessage(new MemoryWarningAnalyticsEvent(cleanup.MemoryBefore, cleanup.MemoryAfter));

    /// <summary>Only with an address that can be used: without one, nothing is written down, queued or measured.</summary>
    public bool Enabled() => Prefs.AnalyticsEnabled && HasCollector();

    public string URL() => Prefs.AnalyticsURL;

    public string game() => Prefs.AnalyticsGame;

    public void logAnalyticsMessage(IAnalyticsMessage message)
    {
        if (SynchronizationContext.Current == mainThread)
            Take(message);
        else
            mainThread?.Post(Take, message);
    }

    /// <summary>The end of the program doesn't wait for us.</summary>
    public Command HandleBlockingApplicationQuit() => new Noop();

    public void OnCreated() => mainThread = SynchronizationContext.Current;

    public void OnStarted()
    {
        if (Finder.TryFind(out watchdog))
            watchdog.OnPostMemoryWarning += LogMemoryWarningMessage;
    }

    public void OnFocusChanged(bool focused)
    {
        if (!focused)
            logAnalyticsMessage(new AnalyticsApplicationEnd());
    }

    public void OnDestroyed()
    {
        if (watchdog is not null)
            watchdog.OnPostMemoryWarning -= LogMemoryWarningMessage;
        if (AnalyticsSingleton.getManager() == this)
            AnalyticsSingleton.setAnalytics(new DefaultAnalyticsManager());
    }

    private void Take(object? message)
    {
        if (IsDestroyed || !Enabled())
            return;
        if (pending.Count == MostWaiting)
            pending.Dequeue();
        pending.Enqueue((IAnalyticsMessage)message!);
        if (underWay < MostUnderWay)
            StartRoutine(SendPending());
    }

    private IEnumerator SendPending()
    {
        underWay++;
        while (pending.TryDequeue(out var message))
        {
            using var request = Send(message);
            while (request is { IsDone: false })
                yield return null;
            yield return null;
        }
        underWay--;
    }

    /// <returns>None for an event that isn't sent after all.</returns>
    private TamsaWebRequest? Send(IAnalyticsMessage message)
    {
        if (Prefs.ForceAnalyticsOffline)
            return null;
        try
        {
            var request = new TamsaWebRequest(message.url(this))
            {
                Method = "POST",
                UploadHandler = new UploadHandler(Encoding.UTF8.GetBytes(message.body(this))) { ContentType = "application/json" },
                Timeout = LongestRequestSeconds,
            };
            request.Send();
            return request;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
            return null;
        }
    }

    /// <summary>Events may name the player. So a plain address is refused as it is for accounts, and the log says so once, not for each event.</summary>
    private bool HasCollector()
    {
        var address = URL();
        if (address != collector.Address)
            collector = (address, !ServerAddress.IsPlaceholder(address) && ServerAddress.MayCarrySecrets(address));
        return collector.IsFit;
    }
}
