using Stage;
using Tricks.Diagnostics;
using Tricks.Table;

namespace Tricks;

/// <summary>What players see while everything else gets ready: the empty table with the game's name in its ring.</summary>
internal static class FirstScene
{
    public static void Load()
    {
        DiagnosticsOverlay.Register();
        Scenes.Register("Start", static () => [new SceneObject("Table") { new LacquerTable(), new Opening() }]);
        Scenes.Load("Start");
    }
}
