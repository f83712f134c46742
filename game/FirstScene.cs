using Stage;
using Stage.UI;
using Tricks.Diagnostics;
using Tricks.Look;

namespace Tricks;

/// <summary>What players see while everything else gets ready: the empty table with the game's name in its ring.</summary>
internal static class FirstScene
{
    public static void Load()
    {
        DiagnosticsOverlay.Register();
        Scenes.Register("Start", static () => [Table(), new SceneObject("Opening") { new Opening() }]);
        Scenes.Load("Start");
    }

    private static SceneObject Table() => new("Table")
    {
        Design.Canvas(sortingOrder: -1),
        Ground.Build(),
        new SceneObject("Ring") { Place.Centre(424, 424), new Image(Art.Of("table/ring")) },
        new SceneObject("Name") { Place.Centre(256, 132), new Image(Art.Of("wordmark")) },
    };
}
