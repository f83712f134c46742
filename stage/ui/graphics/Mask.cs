namespace Stage.UI;

/// <summary>
/// A window for what lies below its object: outside it nothing is seen or hit. The object's own graphics stay whole.
/// </summary>
public sealed class Mask : Element, IVisible, IOnActivated, IOnDeactivated
{
    /// <summary>From the rectangle in to the window. Negative ones leave room for shadows and focus rings.</summary>
    [Authored]
    public Border Margins { get; set => Repaint(ref field, value); }

    [Authored]
    public Corners Radius { get; set => Repaint(ref field, value); }

    /// <summary>With one, only what lies on its opaque parts is seen.</summary>
    [Authored]
    public Sprite? Shape { get; set => Repaint(ref field, value); }

    internal Rect Window => Rectangle.Area.Inside(Margins);

    internal void Push(Painter painter)
    {
        if (Shape.IsLive())
            painter.PushMask(Shape, Window);
        else
            painter.PushClip(Window, Radius);
    }

    void IOnActivated.OnActivated() => Redraw.Request();

    void IOnDeactivated.OnDeactivated() => Redraw.Request();
}
