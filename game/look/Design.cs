using Stage;
using Stage.UI;

namespace Tricks.Look;

/// <summary>All sizes of the game are pixels of one window. Other windows scale them, and what is spare becomes table.</summary>
internal static class Design
{
    public static Vector2 Size => new(1280, 800);

    public static Canvas Canvas(int sortingOrder = 0) =>
        new() { ReferenceSize = Size, Scaling = CanvasScaling.Fit, SmallestTextSize = 13, SortingOrder = sortingOrder };
}
