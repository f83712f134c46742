/*
 * Describes one waiting game as plain fields filled from JSON, whose names here begin with a
 * capital and may differ from the field's own: GameID is read from "GameId". The lobby's messages
 * carry it singly or in a list.
 */
using Utils;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Networking.game;

/// <summary>A game in the lobby that waits for players.</summary>
public class ZYVPendingGameMetadata
{
    [JsonName("GameId")] public GameID? GameID;
    [JsonName("CreatorId")] public AccountID? CreatorID;
    [JsonName("MaximumPlayerSessionCount")] public int MaximumPlayerSessionCount;
    [JsonName("AIPlayerCount")] public int AIPlayerCount;
    [JsonName("Name")] public string? Name;
    [JsonName("CurrentPlayerSessionCount")] public int CurrentPlayerSessionCount;
    [JsonName("PlayersInGame")] public List<AccountIDUsernameMetadata>? PlayersInGame;
    [JsonName("AlreadyInGame")] public bool AlreadyInGame;
    [JsonName("HasPassword")] public bool HasPassword;
    [JsonName("MatchType")] public string? MatchType;
    [JsonName("GameOptions")] public Dictionary<string, string>? Options;

    /// <summary>
    /// A missing player list counts as nobody seated and gives false.
    /// </summary>
    public bool IsPlayerInGame(AccountID id) => PlayersInGame?.Exists(player => player.accountID == id) ?? false;

    /// <summary>
    /// Leaves out HasPassword, MatchType and Options, so a log line built from this text doesn't
    /// show them.
    /// </summary>
    public override string ToString() =>
        $"ZYVPendingGameMetadata(GameID:{GameID}, CreatorID:{CreatorID}, "
        + $"MaximumPlayerSessionCount:{MaximumPlayerSessionCount}, AIPlayerCount: {AIPlayerCount}, Name: {Name}, "
        + $"CurrentPlayerSessionCount: {CurrentPlayerSessionCount}, "
        + $"PlayersInGame: {StringUtil.JoinString(PlayersInGame, ", ")}, AlreadyInGame: {AlreadyInGame})";
}
