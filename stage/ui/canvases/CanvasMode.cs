namespace Stage.UI;

public enum CanvasMode
{
    /// <summary>Over everything that cameras show. Its world positions are pixels of the screen.</summary>
    Overlay,

    /// <summary>Fills a camera's view at a distance before it: what is nearer covers it.</summary>
    Camera,

    /// <summary>Stands in the world wherever its transform puts it.</summary>
    World,
}

/// <summary>How a canvas's reference size is brought to the size of the screen.</summary>
public enum CanvasScaling
{
    /// <summary>As large as still fits: the canvas is never smaller than the reference.</summary>
    Fit,

    /// <summary>The canvas is never larger than the reference.</summary>
    Cover,

    /// <summary>The canvas is always as wide as the reference.</summary>
    Width,

    /// <summary>The canvas is always as high as the reference.</summary>
    Height,
}
