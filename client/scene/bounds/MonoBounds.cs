using Stage;

namespace zyv.core;

/// <summary>Says how much room its object takes, so that tooltips and previews can stand beside it.</summary>
public abstract class MonoBounds : Component, IOnCreated, IDrawsGizmos
{
    [Authored]
    public Colour gizmoColor = Colour.Magenta;

    /// <summary>Otherwise the box is drawn only while its object is selected.</summary>
    [Authored]
    public bool alwaysDrawGizmos;

    /// <summary>In the object's own space.</summary>
    public abstract Bounds Bounds { get; }

    public Vector3 Size => Bounds.Size;
    public Vector3 Extents => Bounds.Extents;
    public Vector3 Center => Bounds.Centre;
    public Vector3 CenterAsGlobalPosition => transform.PointToWorld(Center);

    /// <summary>An empty box for a missing one.</summary>
    public static implicit operator Bounds(MonoBounds? bounds) => bounds.IsLive() ? bounds.Bounds : default;

    void IOnCreated.OnCreated() => awake();

    void IDrawsGizmos.DrawGizmos(bool isSelected)
    {
        if (isSelected || alwaysDrawGizmos)
            GizmosUtil.DrawWireCube(transform, Size, Center, gizmoColor);
    }

    protected virtual void awake() { }
}
