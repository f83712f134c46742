using Vesk.json;

namespace Vesk.messages.effect;

/// <summary>The computer opponent's reasoning at length, as XML.</summary>
public class AIDetailLoggingMessage : EffectMessage
{
    [JsonName("msg")]
    public string Message = "";
}
