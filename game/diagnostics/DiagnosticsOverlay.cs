using Stage;
using Stage.UI;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>What developers see over the game: the figures in the top left corner, which are frame rate, memory and graphics, and the console.</summary>
internal static class DiagnosticsOverlay
{
    public const string Name = "diagnostics/DiagnosticsDisplay";

    /// <summary>Over all of the game. What is made later lies above it: the console, then the figures.</summary>
    public const int SortingOrder = int.MaxValue - 2;

    public static void Register() => Assets.Register(Name, Build);

    private static SceneObject Build()
    {
        var (frames, memory, graphics) = (Lines(), Lines(), Lines());
        return new SceneObject("Diagnostics")
        {
            new FPSTracker(),
            new TextDiagnosticDisplay { fpsText = frames, memoryText = memory, systemInfoText = graphics },
            ConsoleTemplate.Build(),
            new SceneObject("Lines")
            {
                new Canvas { SortingOrder = SortingOrder + 2 },
                new VerticalLayout { Padding = new Border(16), Spacing = 8, ExpandsWidth = false },
                new SceneObject("Frames") { Ground(), frames },
                new SceneObject("Memory") { Ground(), memory },
                new SceneObject("Graphics") { Ground(), graphics },
            },
        };
    }

    private static Panel Ground() => new(new Colour(0, 0, 0, 0.7f)) { BlocksRays = false };

    private static Label Lines() => new() { IsRaw = true, Margins = 8, BlocksRays = false };
}
