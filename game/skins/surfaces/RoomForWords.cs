/*
 * One number divides the parent: it is the height of the words and the lift of the picture's lower
 * edge.
 */
using Stage;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>The lower part of a news tile. The picture has all above it.</summary>
internal sealed class RoomForWords : Component
{
    [Authored] private RectangleTransform picture = null!;
    [Authored] private RectangleTransform words = null!;

    public float Height
    {
        set
        {
            words.Height = value;
            // In a tile 250 high, 104 leaves the picture 146.
            picture.OffsetMin = new Vector2(0, value);
        }
    }

    public static RoomForWords Between(SceneObject picture, SceneObject words, float height)
    {
        picture.At(Place.Fill());
        words.At(Place.AlongBottom(0));
        // Height must come last: initializers run in written order, and its setter needs both
        // transforms.
        return new RoomForWords { picture = (RectangleTransform)picture.transform, words = (RectangleTransform)words.transform, Height = height };
    }
}
