/*
 * Carries a number request as JSON fields, with the upper bound in `amount`.
 */
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.messages;

/// <summary>Asks for a number from <see cref="min"/> to <see cref="amount"/>.</summary>
public class IntChoiceRequired : SelectionMessage
{
    [JsonName("amount")] public int amount;
    [JsonName("min")] public int min;
    [JsonName("sourceEntity")] public EntityID? SourceEntity;
    [JsonName("kind")] public string? Kind;
    /// <summary>
    /// Starts out true, unlike in the requests that offer entities, so a request is forced unless
    /// somebody clears this.
    /// </summary>
    [JsonName("forced")] public bool forced = true;

    public override string ToString() => $"[IntChoiceRequired] Counter {Counter}, Kind {Kind}, Amount {amount}";
}
