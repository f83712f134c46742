using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>A whole match as one player may see it, sent when the match starts or resumes.</summary>
public class SerializedGameState : GameMessage
{
    /// <summary>The root of the entity tree.</summary>
    [JsonName("entities")] public SerializedEntity? Entities;

    [JsonName("playerAccounts")] public AccountID[]? PlayerAccounts;
    [JsonName("gameOptions")] public Dictionary<string, string>? GameOptions;
}
