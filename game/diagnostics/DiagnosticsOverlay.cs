using Stage;
using Stage.UI;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>The figures in the top left corner: frame rate, memory, graphics.</summary>
internal static class DiagnosticsOverlay
{
    public const string Name = "diagnostics/DiagnosticsDisplay";

    public static void Register() => Assets.Register(Name, Build);

    private static SceneObject Build()
    {
        var (frames, memory, graphics) = (Lines(), Lines(), Lines());
        return new SceneObject("Diagnostics")
        {
            new Canvas { SortingOrder = int.MaxValue },
            new FPSTracker(),
            new TextDiagnosticDisplay { fpsText = frames, memoryText = memory, systemInfoText = graphics },
            new SceneObject("Lines")
            {
                Place.Fill(16),
                new VerticalLayout { Spacing = 8, ExpandsWidth = false },
                new SceneObject("Frames") { Ground(), frames },
                new SceneObject("Memory") { Ground(), memory },
                new SceneObject("Graphics") { Ground(), graphics },
            },
        };
    }

    private static Panel Ground() => new(new Colour(0, 0, 0, 0.7f)) { BlocksRays = false };

    private static Label Lines() => new() { IsRaw = true, Margins = 8, BlocksRays = false };
}
