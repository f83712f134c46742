using Stage;
using zyv.core;

namespace marro;

/// <summary>One step on the way from a rig's clip to the pose of its unit. It moves the root, or changes the unit's configuration.</summary>
public abstract class ObelRootModule(ObelRootModule.CoreExecutionLayers layer) : Component, IComparable<ObelRootModule>
{
    /// <summary>Read once, when the rig is created.</summary>
    [Authored]
    public int executionOrder = (int)layer;

    /// <summary>The usual orders, with room between them.</summary>
    public enum CoreExecutionLayers
    {
        RawTransform = 0,
        Stretch = 64,
        Blend = 128,
        ConfigureRenderer = 192,
    }

    /// <summary>The lowest runs first; equals in the order in which they stand in the rig.</summary>
    public virtual int ExecutionOrder => executionOrder;

    public virtual int CompareTo(ObelRootModule? other) => Nullable.Compare(ExecutionOrder, other?.ExecutionOrder);

    /// <param name="config">Holds the destination, until a module puts something else there.</param>
    public abstract void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config);
}
