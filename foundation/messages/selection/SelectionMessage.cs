using Vesk.attributes;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.localization;

namespace Networking.selection.messages;

/// <summary>
/// Asks a player for a decision. The rules accept an answer only while the request with the same number is open, so a late
/// or repeated one does no harm.
/// </summary>
public abstract class SelectionMessage : GameMessage, ISelectionCounter
{
    [JsonName("counter")] public int Counter;
    [JsonName("prompt")] public LocalizableTextVariables? Prompt;
    [JsonName("offerLength")] public long OfferLength;
    [JsonName("attributes")] public ReadOnlyAttributes? Attributes;

    public virtual int GetCounter() => Counter;
}
