namespace Stage;

/// <summary>
/// A flat piece of the world that cameras show: a card, a sign, a whole canvas. Implemented by components; see
/// <see cref="PaintOrder"/> for which sheet covers which.
/// </summary>
public interface ISheet : IVisible
{
    /// <summary>A higher one covers a lower one, whatever their distances.</summary>
    int SortingOrder { get; }

    /// <summary>Where the camera sees it: an area of the plane z = 0 of a space, and that space's way to the world.</summary>
    /// <returns>False when this camera has nothing to show of it.</returns>
    bool TryFind(Camera camera, out Rect area, out Matrix toWorld);

    /// <summary>Paints in the space that <see cref="TryFind"/> gave; the painter's transform is set.</summary>
    void Paint(Painter painter);
}

/// <summary>Lies over everything that cameras show, in screen pixels: the interface. Implemented by components.</summary>
public interface IOverlay : IVisible
{
    int SortingOrder { get; }

    void Paint(Painter painter);
}
