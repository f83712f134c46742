using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;

namespace Vesk;

/// <summary>What one person has seen of the game.</summary>
/// <remarks>
/// A game that goes on shows itself afresh and needs none of it. It is for hosts of games by turns, whose players are away for a while: it
/// holds what they missed, up to the end.
/// </remarks>
public class PlayerSaveData
{
    /// <summary>The state that was last shown in full.</summary>
    [JsonName("lastState")] public SerializedGameState? lastState;

    /// <summary>The messages sent since then.</summary>
    [JsonName("displayActions")] public List<ZYVEvent>? displayActions;

    internal void StartOver(SerializedGameState? state)
    {
        lastState = state ?? lastState;
        displayActions = [];
    }

    internal PlayerSaveData Copy() => new() { lastState = lastState, displayActions = [.. displayActions ?? []] };
}

/// <summary>Who sat where.</summary>
public class PlayerInfoSaveData
{
    [JsonName("accountID")] public AccountID? AccountID;
    [JsonName("screenName")] public string? ScreenName;
    [JsonName("isHuman")] public bool IsHuman;
    [JsonName("aiLevel")] public int AILevel;

    public override string ToString() => $"PlayerInfoSaveData({AccountID},{ScreenName},{IsHuman},{AILevel})";
}
