namespace Stage;

/// <summary>Shows its picture in the world, in the size that the sprite gives it.</summary>
public sealed class SpriteRenderer : Renderer
{
    /// <summary>From 0, all there, to 1, all gone.</summary>
    [Authored]
    public float Dissolve
    {
        get;
        set => Change(ref field, value);
    }

    public override Rect LocalArea => Picture.IsLive() ? Picture.LocalArea : default;

    public override void Paint(Painter painter)
    {
        if (Picture.IsLive())
            painter.Image(Picture, Picture.LocalArea, new ImageLook(Colour) { Dissolve = Dissolve });
    }
}
