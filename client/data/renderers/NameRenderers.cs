using marro;
using Stage;
using Stage.UI;

namespace zyv.core.data;

/// <summary>Writes the name in its provider's composition.</summary>
public sealed class SubscriberNameRenderer : VersionedSubscriber<NameLookup>
{
    [Authored]
    public Label text = null!;

    protected override void dirtyUpdate() => text.Text = Model.Name;
}

/// <summary>Writes the name of its view's entity.</summary>
public sealed class ObserverNameRenderer : VersionedDataComponentObserver<NameLookup>
{
    [Authored]
    public Label text = null!;

    protected override void versionChanged() => text.Text = Model!.Name;
}
