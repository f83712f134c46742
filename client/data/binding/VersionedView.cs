using Stage;
using Vesk.utils;

namespace zyv.core.data;

/// <summary>
/// Keeps something on the screen in step with a model that its owner hands it, without any provider. <see cref="dirtyUpdate"/>
/// is called in each frame that finds a new model or a changed one. Overrides of the moments must call the base.
/// </summary>
public abstract class VersionedView<T> : Component, IView<T>, IOnStarted, IOnActivated, IEveryFrame where T : class, IVersionedModel
{
    private ulong cachedModelVersion;
    private bool started;

    public virtual T? Model
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            cachedModelVersion = 0;
            modelChanged();
        }
    }

    /// <summary>Read only while there is a model.</summary>
    protected virtual ulong currentModelVersion => Model!.Version;

    public virtual void OnStarted() => started = true;

    public virtual void OnActivated()
    {
        if (started)
            RedrawIfChanged();
    }

    public virtual void EveryFrame() => RedrawIfChanged();

    protected virtual void modelChanged() { }

    protected abstract void dirtyUpdate();

    private void RedrawIfChanged()
    {
        if (Model is null)
            return;

        var current = currentModelVersion;
        if (cachedModelVersion == current)
            return;
        cachedModelVersion = current;
        dirtyUpdate();
    }
}
