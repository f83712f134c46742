using Stage;
using Stage.UI;

namespace zyv.core.ui.zelu;

/// <summary>The room of a piece on a canvas: its rectangle.</summary>
public sealed class RectTransformBounds : MonoBounds
{
    public override Bounds Bounds => CalculateBounds(transform as RectangleTransform);

    /// <summary>Flat, and in the rectangle's own space.</summary>
    public static Bounds CalculateBounds(RectangleTransform? rect) => rect.IsLive()
        ? new Bounds(new Vector3(rect.Area.Centre.X, rect.Area.Centre.Y, 0), new Vector3(rect.Width, rect.Height, 0))
        : default;
}
