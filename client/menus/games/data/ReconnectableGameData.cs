using marro.src.account;
using Vesk;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.trellServer;

namespace ravirorade.data;

/// <summary>How one of the player's online games stands, as the game service last told.</summary>
public sealed class ReconnectableGameData : VersionedDataComponent
{
    public ReconnectableGameData(SaveMetaData entry) => UpdateWith(entry);

    /// <summary>Where several players are to choose, the service names the one who asked for the list.</summary>
    public AccountID? ActivePlayer { get; private set; }

    /// <summary>Those who must choose now.</summary>
    public IReadOnlyList<AccountID> SelectionPlayers { get; private set; } = [];

    public int TurnNumber { get; private set; }

    public TrellTime CreatedAt { get; private set; }

    public TrellTime LastMove { get; private set; }

    public TrellTime LastPlayed { get; private set; }

    public string? ScenarioKey { get; private set; }

    public string? GameName { get; private set; }

    /// <summary>The JSON of the game's last message. Empty while the game runs.</summary>
    public string? GameResults { get; private set; }

    public bool IsRunning => string.IsNullOrEmpty(GameResults);

    public string? MatchType { get; private set; }

    /// <summary>Each has a name, and says whether it is that player's turn.</summary>
    public IReadOnlyList<DataComposition> Players { get; private set; } = [];

    /// <summary>As it is written. Empty if nobody else plays.</summary>
    public string OpponentName => Players.FirstOrDefault(static player => !player.GetOne<CurrentTurnPlayerData>().IsLocalPlayer)?.GetOne<NameLookup>().Name ?? "";

    public void UpdateWith(SaveMetaData entry)
    {
        ActivePlayer = entry.activePlayer;
        SelectionPlayers = entry.selectionPlayers ?? [];
        TurnNumber = entry.turnNumber;
        (CreatedAt, LastMove, LastPlayed) = (new TrellTime(entry.createdAt), new TrellTime(entry.lastMove), new TrellTime(entry.lastPlayed));
        (ScenarioKey, GameName) = (entry.scenarioKey, entry.gameName);
        (GameResults, MatchType) = (entry.gameResults, entry.matchType);

        var localAccount = AccountUtils.GetLocalAccountID();
        Players = [.. (entry.names ?? []).Select(player => Describe(player, localAccount))];
        markDirty();
    }

    public override string ToString() => $"""
        [ReconnectableGameData
          ActivePlayer: {ActivePlayer}
          TurnNumber: {TurnNumber}
          CreatedAt: {CreatedAt.AsLocalTime}
          LastMove: {LastMove.AsLocalTime}
          LastPlayed: {LastPlayed.AsLocalTime}
          ScenarioKey: {ScenarioKey}
          GameName: {GameName}
          GameResults: {GameResults}
          MatchType: {MatchType}
        ]
        """;

    private DataComposition Describe(AccountIDUsernameMetadata player, AccountID localAccount)
    {
        var isCurrent = SelectionPlayers.Count > 0 ? SelectionPlayers.Contains(player.accountID!) : player.accountID == ActivePlayer;
        return new DataComposition(new BasicName(player.username.AsPlayerName()), new CurrentTurnPlayerData(isCurrent, player.accountID == localAccount));
    }
}
