using Stage;

namespace marro;

/// <summary>Counts the scenes that have gone. The engine's event holds its listeners for ever, so commands compare numbers instead of listening.</summary>
internal static class SceneUnloads
{
    static SceneUnloads() => Scenes.Unloaded += static _ => Count++;

    public static int Count { get; private set; }
}
