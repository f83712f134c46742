namespace Stage.UI;

/// <summary>
/// The usual ways to hang a rectangle in its parent, in the terms of a drawing: distances are measured inwards from the
/// edges that the name tells, otherwise to the right and down.
/// <code>new SceneObject("Close") { Place.TopRight(16, 16, 42, 42), new Image(cross) }</code>
/// </summary>
public static class Place
{
    /// <summary>Over all of the parent. A negative margin reaches beyond it.</summary>
    public static RectangleTransform Fill(float margin = 0) => Fill(margin, margin, margin, margin);

    public static RectangleTransform Fill(float left, float top, float right, float bottom) =>
        Between(Vector2.Zero, Vector2.One, new Vector2(0.5f, 0.5f), new Vector2(left, bottom), new Vector2(-right, -top));

    public static RectangleTransform Centre(float width, float height, float x = 0, float y = 0) => At(0.5f, 0.5f, x, -y, width, height);

    public static RectangleTransform TopLeft(float x, float y, float width, float height) => At(0, 1, x, -y, width, height);

    public static RectangleTransform Top(float x, float y, float width, float height) => At(0.5f, 1, x, -y, width, height);

    public static RectangleTransform TopRight(float x, float y, float width, float height) => At(1, 1, -x, -y, width, height);

    public static RectangleTransform Left(float x, float y, float width, float height) => At(0, 0.5f, x, -y, width, height);

    public static RectangleTransform Right(float x, float y, float width, float height) => At(1, 0.5f, -x, -y, width, height);

    public static RectangleTransform BottomLeft(float x, float y, float width, float height) => At(0, 0, x, y, width, height);

    public static RectangleTransform Bottom(float x, float y, float width, float height) => At(0.5f, 0, x, y, width, height);

    public static RectangleTransform BottomRight(float x, float y, float width, float height) => At(1, 0, -x, y, width, height);

    /// <summary>A band from side to side, <paramref name="y"/> below the top.</summary>
    public static RectangleTransform AlongTop(float height, float y = 0, float left = 0, float right = 0) =>
        Between(Vector2.Up, Vector2.One, new Vector2(0.5f, 1), new Vector2(left, -y - height), new Vector2(-right, -y));

    public static RectangleTransform AlongBottom(float height, float y = 0, float left = 0, float right = 0) =>
        Between(Vector2.Zero, Vector2.Right, new Vector2(0.5f, 0), new Vector2(left, y), new Vector2(-right, y + height));

    /// <summary>A band from top to bottom, <paramref name="x"/> from the left side.</summary>
    public static RectangleTransform AlongLeft(float width, float x = 0, float top = 0, float bottom = 0) =>
        Between(Vector2.Zero, Vector2.Up, new Vector2(0, 0.5f), new Vector2(x, bottom), new Vector2(x + width, -top));

    public static RectangleTransform AlongRight(float width, float x = 0, float top = 0, float bottom = 0) =>
        Between(Vector2.Right, Vector2.One, new Vector2(1, 0.5f), new Vector2(-x - width, bottom), new Vector2(-x, -top));

    private static RectangleTransform At(float anchorX, float anchorY, float x, float y, float width, float height)
    {
        var anchor = new Vector2(anchorX, anchorY);
        var rectangle = new RectangleTransform { Pivot = anchor };
        rectangle.Hang(anchor, anchor, new Vector2(x, y), new Vector2(width, height));
        return rectangle;
    }

    private static RectangleTransform Between(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 offsetMin, Vector2 offsetMax)
    {
        var rectangle = new RectangleTransform { AnchorMin = anchorMin, AnchorMax = anchorMax, Pivot = pivot };
        rectangle.SetOffsets(offsetMin, offsetMax);
        return rectangle;
    }
}
