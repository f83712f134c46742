using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Menus;

/// <summary>The empty table with the game's name in its ring: what players see first, and what the splash starts from.</summary>
internal static class FirstPicture
{
    public static SceneObject Build() => new("Table")
    {
        Design.Canvas(sortingOrder: -1),
        Ground.Build(),
        new SceneObject("Ring") { Place.Centre(424, 424), new Image(Art.Of("table/ring")) },
        new SceneObject("Name") { Place.Centre(256, 132), new Image(Art.Of("wordmark")) },
    };
}
