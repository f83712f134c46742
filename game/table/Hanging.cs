using Stage;
using Stage.UI;

namespace Tricks.Table;

/// <summary>The table's pieces hang from shares of the window, not from its edges: (0, 0) is its lower left corner.</summary>
internal static class Hanging
{
    public static RectangleTransform AnchoredAt(this RectangleTransform place, float across, float up)
    {
        place.AnchorMin = place.AnchorMax = new Vector2(across, up);
        return place;
    }

    /// <param name="x">From that spot to the piece's middle, to the right.</param>
    /// <param name="y">The same, downwards.</param>
    public static SceneObject Hung(this SceneObject piece, float across, float up, float x = 0, float y = 0)
    {
        ((RectangleTransform)piece.transform).AnchoredAt(across, up).AnchoredPosition = new Vector2(x, -y);
        return piece;
    }
}
