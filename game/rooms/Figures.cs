using Stage;
using Stage.UI;
using Tricks.Skins;

namespace Tricks.Rooms;

/// <summary>The figures of the power cards, with their feet on a room's rail. Later ones stand before earlier ones.</summary>
internal static class Figures
{
    /// <param name="name">A suit and a power, "KeysWitch"; "AsleepWitch" is only engraved, and stands for an empty place.</param>
    /// <param name="x">Of its middle, in a <see cref="Room.Frame"/>.</param>
    public static SceneObject Standing(string name, float x, float rail, float scale = 1, bool isMirrored = false)
    {
        var picture = Parts.Picture($"cards/figures/{name}");
        var (width, height) = picture.NativeSize * scale;
        var place = Place.TopLeft(x - width / 2, rail - height, width, height).WithPivot(0.5f, 0);
        place.LocalScale = new Vector3(isMirrored ? -1 : 1, 1, 1);
        return new SceneObject(name) { place, picture };
    }

    public static SceneObject[] Parade(float rail) =>
    [
        Standing("KeysSwan", 450, rail, 0.82f),
        Standing("KeysTreasure", 1215, rail, 0.68f, isMirrored: true),
        Standing("BellsWoodcutter", 598, rail, 0.97f),
        Standing("MoonsQuorl", 1100, rail, 0.92f, isMirrored: true),
        Standing("KeysWitch", 756, rail, 1.04f),
        Standing("MoonsMonarch", 919, rail, 1.1f),
    ];
}
