using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages.effect;

/// <summary>Moves the camera over the table.</summary>
public class CameraTransitionEffect : EffectMessage
{
    [JsonName("source")] public AccountID? PlayerID;

    /// <summary>The camera's name; {0} in it stands for the player's place at the table.</summary>
    [JsonName("cameraID")] public string? CameraID;

    /// <summary>Seconds to rest on the new view.</summary>
    [JsonName("delayAfter")] public float DelayAfter = 0.5f;
}
