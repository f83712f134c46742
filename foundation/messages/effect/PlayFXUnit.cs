using Networking.game.messages.effect;
using Vesk.json;
using Vesk.utils.localization;

namespace Vesk.messages.effect;

/// <summary>Starts an effect that can carry a text and can stay.</summary>
public class PlayFXUnit : FXUnitMessage
{
    [JsonName("text")] public LocalizableTextVariables? Text;

    /// <summary>What comes next waits until the effect has played.</summary>
    [JsonName("shouldBlock")] public bool ShouldBlock;

    /// <summary>The effect stays until a <see cref="DespawnFXUnit"/> names it.</summary>
    [JsonName("persist")] public bool Persist;
}
