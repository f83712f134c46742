using Networking.eventtriggers.clientactions;
using Vesk.json;

namespace Vesk.messages;

/// <summary>Plays a cut-scene. One without a key takes the last one back.</summary>
public class ShowCutScene(string? cutSceneKey) : ClientAction
{
    [JsonName("cutscenekey")] public readonly string? CutSceneKey = cutSceneKey;
}
