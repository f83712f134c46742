using Stage;
using zyv.core.data;

namespace zyv.core;

/// <summary>One step in turning the pose of a <see cref="RenderRoot"/> into the configuration of its composition.</summary>
public abstract class RenderRootModule : Component, IComparable<RenderRootModule>
{
    /// <summary>The usual steps, with room between them for others.</summary>
    public enum CoreExecutionLayers
    {
        RawTransform = 0,
        Stretch = 64,
        Blend = 128,
        ConfigureRenderer = 192,
    }

    /// <summary>The lowest runs first.</summary>
    public abstract int ExecutionOrder { get; }

    public abstract void UpdateCard(RenderRoot root, DataComposition card, VisibilityConfiguration config);

    public virtual int CompareTo(RenderRootModule? other) => Nullable.Compare(ExecutionOrder, other?.ExecutionOrder);
}
