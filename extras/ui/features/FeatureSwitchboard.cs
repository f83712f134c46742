using System.Globalization;
using Stage;
using Vesk.utils;
using zyv.core.data;
using zyv.core.session;
using zyv.core.switchboard.messages;

namespace zyv.core.switchboard;

/// <summary>
/// Knows which features the server has switched on. What it has not heard of is closed: so is everything until somebody calls
/// <see cref="Request"/>, and again while there is no session.
/// </summary>
public sealed class FeatureSwitchboard : Component, IVersionedModel, IAsyncData, IOnStarted, IOnDestroyed
{
    private readonly Dictionary<string, bool> features = [];
    private SessionProvider? session;
    private bool requested;
    private bool loading;

    /// <summary>This session's full list has come.</summary>
    public bool Initialized { get; private set; }

    public ulong Version { get; private set; } = 1;

    /// <param name="feature">In lower case.</param>
    public bool GetStatus(string feature) => features.GetValueOrDefault(feature);

    /// <summary>Once is enough: from then on it asks in every session.</summary>
    public void Request()
    {
        requested = true;
        requestIfNeeded();
    }

    public void OnStarted()
    {
        session = SessionProvider.Find();
        session.AddListener<AllFeatureStatuses_v2>(TakeList);
        session.AddListener<FeatureIsOpen>(TakeOpened);
        session.AddListener<FeatureIsClosed>(TakeClosed);
        session.AddListener<SessionProvider.Disconnected>(Forget);
        session.AddListener<SessionProvider.Connected>(requestIfNeeded);
        requestIfNeeded();
    }

    public void OnDestroyed()
    {
        if (!session.IsLive())
            return;

        session.RemoveListener<AllFeatureStatuses_v2>(TakeList);
        session.RemoveListener<FeatureIsOpen>(TakeOpened);
        session.RemoveListener<FeatureIsClosed>(TakeClosed);
        session.RemoveListener<SessionProvider.Disconnected>(Forget);
        session.RemoveListener<SessionProvider.Connected>(requestIfNeeded);
    }

    /// <summary>The same in every language of the player.</summary>
    internal static string KeyOf(string feature) => feature.ToLower(CultureInfo.GetCultureInfo("en-US"));

    private void requestIfNeeded()
    {
        if (Initialized || !requested || loading || session is not { Initialized: true })
            return;

        loading = true;
        session.Write(new GetFeatureStatuses_v2());
    }

    private void TakeList(AllFeatureStatuses_v2 list)
    {
        features.Clear();
        foreach (var feature in list.Open ?? [])
            modifyFeature(feature, isOpen: true);
        foreach (var feature in list.Closed ?? [])
            modifyFeature(feature, isOpen: false);
        Initialized = true;

        // An empty list is news too: it closes everything.
        Version++;
    }

    private void TakeOpened(FeatureIsOpen notice) => TakeNotice(notice.Feature, notice.Platform, isOpen: true);

    private void TakeClosed(FeatureIsClosed notice) => TakeNotice(notice.Feature, notice.Platform, isOpen: false);

    private void TakeNotice(Feature? feature, RuntimePlatform? platform, bool isOpen)
    {
        if (platform == ZYVApplication.platform)
            modifyFeature(feature, isOpen);
    }

    private void modifyFeature(Feature? feature, bool isOpen)
    {
        if (feature?.FeatureName is not { } name)
            return;

        features[KeyOf(name)] = isOpen;
        Version++;
    }

    private void Forget()
    {
        features.Clear();
        loading = Initialized = false;
        Version++;
    }
}
