using Stage;
using zyv.core;
using zyv.core.platform.providers;

namespace ravirorade.menus;

/// <summary>Does something whenever one of the platform service's lists has changed, for as long as it is enabled.</summary>
public abstract class PlatformDataResponder : Component, IOnCreated, IOnActivated, IOnDeactivated
{
    protected PlatformProvider platformProvider { get; private set; } = null!;

    protected abstract PlatformData Data { get; }

    public void OnCreated() => platformProvider = Finder.FindOrThrow<PlatformProvider>();

    public void OnActivated() => Data.OnUpdated += platformDataDirtied;

    public void OnDeactivated() => Data.OnUpdated -= platformDataDirtied;

    protected abstract void platformDataDirtied();
}
