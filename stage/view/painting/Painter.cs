namespace Stage;

/// <summary>
/// Everything visible is told to a painter. Places are in the space of <see cref="Transform"/>, with y pointing up.
/// </summary>
/// <remarks>Each push needs its <see cref="Pop"/>, also when painting fails in between.</remarks>
public abstract class Painter
{
    /// <summary>From the space that is painted in to screen pixels, perspective included. A push doesn't change it.</summary>
    public abstract Matrix Transform { get; set; }

    /// <summary>Leaves soft shadows out, as <see cref="IScreen.IsPlain"/> asks.</summary>
    public bool IsPlain { get; set; }

    /// <summary>Whether what is painted now is seen from behind, or as in a mirror.</summary>
    public bool IsMirrored
    {
        get
        {
            var (right, up, origin) = (Transform.Column(0), Transform.Column(1), Transform.Column(3));
            return Vector3.Dot(Vector3.Cross(OnScreen(right), OnScreen(up)), OnScreen(origin)) < 0;

            static Vector3 OnScreen(Vector4 column) => new(column.X, column.Y, column.W);
        }
    }

    /// <summary>Until the matching <see cref="Pop"/>, only what lies in the area is seen.</summary>
    public abstract void PushClip(Rect area, Corners radius = default);

    /// <summary>Until the matching <see cref="Pop"/>, only what a hand in the area's middle sweeps is seen: clockwise from twelve o'clock.</summary>
    public abstract void PushSector(Rect area, float degrees);

    /// <summary>Until the matching <see cref="Pop"/>, everything fades as one picture: what overlaps doesn't show through.</summary>
    public abstract void PushGroup(float alpha);

    /// <summary>Until the matching <see cref="Pop"/>, only what lies on the opaque parts of the sprite is seen.</summary>
    public abstract void PushMask(Sprite shape, Rect area);

    public abstract void Pop();

    /// <summary>How many pushes wait for their pop.</summary>
    internal abstract int Depth { get; }

    public void Image(Sprite sprite, Rect area) => Image(sprite, area, ImageLook.Plain);

    /// <summary>A sprite with a border is painted in nine pieces.</summary>
    public abstract void Image(Sprite sprite, Rect area, in ImageLook look);

    /// <summary>
    /// Paints nothing, but has the drawing made ready at about this size, on other threads and in their own time. It is kept for as
    /// long as every picture asks again.
    /// </summary>
    public abstract void Prepare(Sprite drawing, Rect area, PanelLook? backing);

    /// <summary>The tint colours the whole panel; its alpha fades it.</summary>
    public abstract void Panel(Rect area, PanelLook look, Colour tint);

    public void Panel(Rect area, PanelLook look) => Panel(area, look, Colour.White);

    public abstract void Spark(in Spark spark);

    /// <summary>The top left corner of the text's frame comes to lie at <paramref name="topLeft"/>.</summary>
    public abstract void Text(TextLayout text, Vector2 topLeft, Colour tint);

    public void Text(TextLayout text, Vector2 topLeft) => Text(text, topLeft, Colour.White);
}
