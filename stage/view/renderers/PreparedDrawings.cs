namespace Stage;

/// <summary>
/// Shows nothing, but keeps drawings ready as pixels, so that the frame which first shows them need not wait. They follow the
/// size of the window. Each then serves from half its size to one and a half, until the crisp one has come.
/// </summary>
/// <remarks>Its object must lie in a camera's view.</remarks>
public sealed class PreparedDrawings : Renderer
{
    private readonly List<(Sprite Drawing, Rect Area, PanelLook? Backing)> kept = [];

    public IEnumerable<Sprite> Drawings => kept.Select(static entry => entry.Drawing);

    public override Rect LocalArea => Rect.Around(Vector2.Zero, Vector2.One);

    /// <param name="size">In the units of this object.</param>
    /// <param name="backing">The very <see cref="ImageLook.Backing"/> that they will be painted with.</param>
    public void Keep(IEnumerable<Sprite> drawings, Vector2 size, PanelLook? backing = null)
    {
        kept.AddRange(drawings.Select(drawing => (drawing, Rect.Around(Vector2.Zero, size), backing)));
        Redraw.Request();
    }

    public override void Paint(Painter painter)
    {
        foreach (var (drawing, area, backing) in kept)
            painter.Prepare(drawing, area, backing);
    }
}
