using Vesk.messages;
using Vesk.utils.ids;

namespace marro.matchMaking;

/// <summary>A running online game, as a list of games is sorted by.</summary>
public sealed record ReconnectData(
    GameID gameID, bool myTurn, AccountID? currentTurnPlayer, long minutesSinceLastPlay, string? gameType, AccountIDUsername[] names,
    Dictionary<string, string> options);
