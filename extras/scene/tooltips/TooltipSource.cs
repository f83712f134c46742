using Stage;
using zyv.core.data;

namespace zyv.core.ui.zelu.tooltips;

/// <summary>Gives its object a tooltip, which stands beside the <see cref="MonoBounds"/> that the object has when it is created.</summary>
public abstract class TooltipSource : Component, ITooltipSource, IOnCreated
{
    private readonly ChangeCount changes = new();

    public MonoBounds? Bounds { get; private set; }

    /// <summary>All changes between two reads count as one.</summary>
    public virtual ulong Version => changes.Version;

    object? ITooltipSource.Data => getData();

    bool ITooltipSource.isActiveAndEnabled => IsActiveAndEnabled;

    void IOnCreated.OnCreated()
    {
        Bounds = Get<MonoBounds>();
        awake();
    }

    protected abstract object? getData();

    protected virtual void awake() { }

    protected void markDirty() => changes.Note();
}
