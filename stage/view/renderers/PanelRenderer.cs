namespace Stage;

/// <summary>A panel in the world, round its object's origin: an outline, a halo, a plate.</summary>
public sealed class PanelRenderer : Renderer
{
    [Authored]
    public PanelLook? Look { get; set => Change(ref field, value); }

    /// <summary>In the units of its object. Outer lines and shadows reach beyond it.</summary>
    [Authored]
    public Vector2 Size { get; set => Change(ref field, value); }

    public override Rect LocalArea => Look is null ? default : Area.Grown(Look.Reach);

    private Rect Area => Rect.Around(Vector2.Zero, Size);

    public override void Paint(Painter painter) => painter.Panel(Area, Look!, Colour);
}
