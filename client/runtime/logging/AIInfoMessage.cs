using Vesk.json;

namespace Vesk.messages.effect;

/// <summary>What the computer opponent has to say to its makers.</summary>
public class AIInfoMessage : EffectMessage
{
    [JsonName("msg")]
    public string Message = "";
}
