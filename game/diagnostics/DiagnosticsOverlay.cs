using Stage;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>The figures in the top left corner: frame rate, memory, graphics.</summary>
internal static class DiagnosticsOverlay
{
    public const string Name = "diagnostics/DiagnosticsDisplay";

    private const float Rim = 16;

    public static void Register() => Assets.Register(Name, Build);

    private static SceneObject Build()
    {
        var frames = LinesAt(0);
        var memory = LinesAt(90);
        var graphics = LinesAt(202);
        return new SceneObject("Diagnostics")
        {
            new FPSTracker(),
            new TextDiagnosticDisplay { fpsText = frames, memoryText = memory, systemInfoText = graphics },
            new SceneObject("Frames") { frames },
            new SceneObject("Memory") { memory },
            new SceneObject("Graphics") { graphics },
        };
    }

    private static DiagnosticsText LinesAt(float top) => new() { Place = new Vector2(Rim, Rim + top) };
}
