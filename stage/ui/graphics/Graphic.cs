namespace Stage.UI;

/// <summary>
/// Something that a canvas shows in its object's rectangle, and that pointers can hit. An object may have several: they
/// are painted in their order, and its children over them.
/// </summary>
public abstract class Graphic : Element, IVisible, IOnStarted, IOnActivated, IOnDeactivated
{
    /// <summary>Tints it; its alpha fades it.</summary>
    [Authored]
    public Colour Colour { get; set => Repaint(ref field, value); } = Colour.White;

    /// <summary>Without it, pointers go through to what lies behind.</summary>
    [Authored]
    public bool BlocksRays { get; set => Stillness.Change(ref field, value); } = true;

    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour with { A = value };
    }

    /// <summary>The nearest canvas on or above its object, or none.</summary>
    public Canvas? Canvas => GetAbove<Canvas>();

    /// <summary>All that it may cover, in its own space. It is not painted while none of this can be seen.</summary>
    protected internal virtual Rect PaintedArea => Rectangle.Area;

    /// <summary>Paints in its object's own space; the painter's transform is set.</summary>
    protected internal abstract void Paint(Painter painter);

    protected internal virtual bool IsHitAt(Vector2 localPoint) => Rectangle.Area.Contains(localPoint);

    void IOnStarted.OnStarted() => World.Current.Oversights.CheckStart(this);

    void IOnActivated.OnActivated() => ComeOrGo();

    void IOnDeactivated.OnDeactivated() => ComeOrGo();

    private void ComeOrGo()
    {
        if (!Redraw.IsRequested && !CanvasGroup.Hides(transform))
            Redraw.Request();
        if (this is ISizeSource)
            Relayout();
    }
}
