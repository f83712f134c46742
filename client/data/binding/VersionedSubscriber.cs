using Vesk.utils;

namespace zyv.core.data;

/// <summary>
/// Keeps something on the screen in step with one part of the composition. <see cref="dirtyUpdate"/> is called at once when a
/// composition arrives, and from then on once in every frame in which the part has changed.
/// </summary>
public abstract class VersionedSubscriber<T> : Subscriber<T> where T : class, IVersionedModel
{
    private ulong cached;

    /// <summary>Override it to add the versions of further things that are shown.</summary>
    protected virtual ulong version => Model.Version;

    protected override T model
    {
        set
        {
            base.model = value;
            cached = version;
            dirtyUpdate();
        }
    }

    protected abstract void dirtyUpdate();

    protected override void update()
    {
        if (Model is null)
            return;

        var current = version;
        if (cached == current)
            return;
        cached = current;
        dirtyUpdate();
    }

    protected override void onDisable()
    {
        base.onDisable();
        cached = 0;
    }
}
