using Stage;

namespace zyv.core;

/// <summary>A few plain lines over everything else, needing nothing of the game's own interface.</summary>
public sealed class DiagnosticsText : Component, IOverlay, IOnDeactivated
{
    private const float Margin = 8;
    private static readonly PanelLook ground = new() { Fill = Fill.Solid(new Colour(0, 0, 0, 0.7f)) };

    private TextLayout? layout;

    /// <summary>Of its top left corner, from the top left corner of the screen.</summary>
    [Authored]
    public Vector2 Place;

    [Authored]
    public TextStyle Style = new("Open Sans", 16);

    public string Text
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            layout = null;
            Redraw.Request();
        }
    } = "";

    public int SortingOrder => int.MaxValue;

    public void OnDeactivated() => Redraw.Request();

    public void Paint(Painter painter)
    {
        if (Text == "")
            return;
        layout ??= Host.Current.Typesetter.Layout(Text.Replace("\t", "    "), Style);
        var topLeft = new Vector2(Place.X, Host.Current.ScreenSize.Y - Place.Y);
        var size = layout.Size + new Vector2(2 * Margin, 2 * Margin);
        painter.Panel(new Rect(topLeft.X, topLeft.Y - size.Y, size.X, size.Y), ground);
        painter.Text(layout, topLeft + new Vector2(Margin, -Margin));
    }
}
