namespace Stage;

/// <summary>
/// Whatever draws in the world: look for this class to hide or tint things without knowing what they are.
/// </summary>
public abstract class Renderer : Component, ISheet, IOnActivated, IOnDeactivated
{
    /// <summary>Belongs to this renderer alone: changing it leaves others with the same sprite as they are.</summary>
    [Authored]
    public Sprite? Picture
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Tints everything; its alpha fades it.</summary>
    [Authored]
    public Colour Colour
    {
        get;
        set => Change(ref field, value);
    } = Colour.White;

    [Authored]
    public int SortingOrder
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>What it covers in its object's own space.</summary>
    public abstract Rect LocalArea { get; }

    public abstract void Paint(Painter painter);

    bool ISheet.TryFind(Camera camera, out Rect area, out Matrix toWorld)
    {
        var isSeen = Colour.A > 0 && camera.SeesLayer(gameObject.Layer);
        area = isSeen ? LocalArea : default;
        toWorld = isSeen ? transform.LocalToWorld : default;
        return isSeen && area is { Width: > 0, Height: > 0 };
    }

    void IOnActivated.OnActivated() => Redraw.Request();

    void IOnDeactivated.OnDeactivated() => Redraw.Request();

    /// <summary>Sets a field and asks for a new picture, unless nothing changes.</summary>
    protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        if (Owner is not null && IsActiveAndEnabled)
            Redraw.Request();
    }
}
