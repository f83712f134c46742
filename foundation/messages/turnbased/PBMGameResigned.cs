/*
 * Names the abandoned game together with its players and options.
 */
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;

namespace Networking.game.messages.pbm;

/// <summary>The opponent has given up.</summary>
public class PBMGameResigned : NetworkMessageEvent
{
    [JsonName("gameID")] public GameID? GameID;
    /// <summary>
    /// Goes by `playerSlots` in the JSON, whereas `PBMTurnReady` has `players` for its field of the
    /// same name.
    /// </summary>
    [JsonName("playerSlots")] public AccountIDUsernameMetadata[]? playerSlots;
    [JsonName("gameOptions")] public Dictionary<string, string>? GameOptions;
    [JsonName("gameName")] public string? GameName;
}
