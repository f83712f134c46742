using Stage;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>
/// What a scene says about a finished piece, in the middle of its tree:
/// <code>Buttons.Brass("Start").At(40, 300).Its(out Button start).Explained("start.why")</code>
/// </summary>
internal static class Pieces
{
    public static SceneObject At(this SceneObject piece, RectangleTransform place) => piece.With(place);

    /// <summary>From the top left corner of its parent, in the size that it has.</summary>
    public static SceneObject At(this SceneObject piece, float x, float y)
    {
        var (width, height) = ((RectangleTransform)piece.transform).Size;
        return piece.At(Place.TopLeft(x, y, width, height));
    }

    /// <summary>Another size than its usual one, also in the eyes of a layout group.</summary>
    public static SceneObject Sized(this SceneObject piece, float width, float? height = null)
    {
        if (piece.transform is not RectangleTransform)
            piece.Add(new RectangleTransform());
        var rectangle = (RectangleTransform)piece.transform;
        var size = rectangle.Size = new Vector2(width, height ?? rectangle.Height);
        (piece.Get<UsualSize>() ?? piece.Add<UsualSize>()).Size = size;
        return piece;
    }

    public static SceneObject Named(this SceneObject piece, string name)
    {
        piece.Name = name;
        return piece;
    }

    public static SceneObject With(this SceneObject piece, params ReadOnlySpan<Component> components)
    {
        foreach (var component in components)
            piece.Add(component);
        return piece;
    }

    public static SceneObject With(this SceneObject piece, params ReadOnlySpan<SceneObject> children)
    {
        foreach (var child in children)
            piece.Add(child);
        return piece;
    }

    /// <summary>Hands out the first of its kind on or in the piece: its control, its label.</summary>
    public static SceneObject Its<T>(this SceneObject piece, out T part) where T : class
    {
        part = piece.GetBelow<T>(includeInactive: true)
            ?? throw new InvalidOperationException($"There is no {typeof(T).Name} on or in \"{piece.Name}\".");
        return piece;
    }
}
