using Stage;
using zyv.core.data;

namespace zyv.core.ui.wyl;

/// <summary>A source that does nothing itself: a <see cref="WylMarkupWatcher"/> finds it, on or above a collider.</summary>
public abstract class WylSourceMarkup : Component, IWylSource, IOnStarted
{
    public abstract DataComposition? SourceData { get; }

    public abstract ScreenRect GetCurrentScreenRect();

    void IOnStarted.OnStarted() => start();

    protected virtual void start() { }
}

/// <summary>As large as the bounds on its object.</summary>
public abstract class WylSourceMarkupWithBounds : WylSourceMarkup
{
    public MonoBounds MonoBounds => field ??= this.GetComponentOrThrow<MonoBounds>();

    public override ScreenRect GetCurrentScreenRect() => gameObject.IsDestroyed ? default : RayUtil.GetLargestVisibleScreenRect(MonoBounds);
}

/// <summary>Offers the data of the provider on its object.</summary>
public class WylProviderSourceMarkup : WylSourceMarkupWithBounds
{
    public SubscriptionProvider? SubscriptionProvider => Get<SubscriptionProvider>();

    public override DataComposition? SourceData => SubscriptionProvider?.Data;
}
