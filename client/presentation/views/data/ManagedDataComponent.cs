using Stage;
using zyv.core;
using zyv.core.data;

namespace marro;

/// <summary>
/// A part of a composition that reports its changes instead of being polled for them, so that its
/// <see cref="ManagedDataObserver{T}"/>s redraw within the same dirty pass. It can only be made where there is an update manager.
/// </summary>
public class ManagedDataComponent : DataComponent
{
    /// <summary>The scene's. A component that outlives it goes on with that of the next scene.</summary>
    protected UpdateManager updateManager
    {
        get => field = field.OrNone() ?? Finder.TryFind<UpdateManager>() ?? field;
    } = Finder.FindOrThrow<UpdateManager>();

    public void MarkDirty() => updateManager.Add(this);

    protected void SetProperty<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return;
        current = value;
        MarkDirty();
    }
}
