using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Menus;

/// <summary>The empty table with the game's name in its ring: what players see first, and what the splash starts from.</summary>
internal static class FirstPicture
{
    public const float RingSize = 424;
    public const float NameWidth = 256;

    public static SceneObject Build() => new("Table")
    {
        Design.Canvas(sortingOrder: -1),
        Ground.Build(),
        new SceneObject("Ring") { Place.Centre(RingSize, RingSize), new Image(Art.Of("table/ring")) },
        new SceneObject("Name") { Place.Centre(NameWidth, 132), new Image(Art.Of("wordmark")) },
    };
}
