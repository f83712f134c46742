using System.Globalization;
using marro.src.account;
using Networking.game;
using ravirorade.data;
using ravirorade.menus.prompts.behaviours;
using ravirorade.vesk.data;
using Stage;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>
/// The games that wait in the lobby for players, as views show them. It also knows which of them the player may join, and takes
/// the player to the table when one begins.
/// </summary>
/// <remarks>The names in its compositions are as players chose them: show them in raw labels.</remarks>
public partial class ZOVLobbyGameProvider : MapProvider<GameID, DataComposition>, IOnStarted, IOnDestroyed
{
    protected readonly OrderedDictionary<GameID, ZYVPendingGameMetadata> pendingGameMetadata = [];

    [Authored]
    public WiredEvent OnPlayerJoin { get; } = new();

    [Authored]
    public WiredEvent OnPlayerLeave { get; } = new();

    /// <summary>Somebody has come into a game of the player's, who is looking at its room.</summary>
    [Authored]
    public WiredEvent OnPlayerJoinAttendedMatch { get; } = new();

    /// <summary>The same for somebody who has left it, also if that was the player.</summary>
    [Authored]
    public WiredEvent OnPlayerLeaveAttendedMatch { get; } = new();

    /// <summary>Otherwise somebody else tells the player of a lobby that is lost.</summary>
    public bool LeadsHomeWhenLost { get; set; } = true;

    /// <summary>So often the list has been set right after a break. What was asked before it gets no answer any more, but the list shows what came of it.</summary>
    public int MendedBreaks { get; private set; }

    public static bool OnWaitingForPlayerScreen => Scenes.Find<WaitingForPlayersPromptBehaviour>() is not null;

    /// <summary>As the lobby last described it. None if it isn't listed any more.</summary>
    public ZYVPendingGameMetadata? RecordOf(GameID gameID) => pendingGameMetadata.GetValueOrDefault(gameID);

    /// <param name="gameID">Of a listed game.</param>
    public bool CanJoinGame(GameID gameID) => SeatInTheWay(gameID) is null;

    /// <summary>The game in which the player has to give up a seat before taking one in this. None if there is no such game.</summary>
    /// <param name="gameID">Of a listed game.</param>
    public virtual GameID? SeatInTheWay(GameID gameID) =>
        pendingGameMetadata[gameID].MatchType == ZOVMatchTypes.CasualType ? null : OtherSeat(gameID, ZOVMatchTypes.LiveType);

    public virtual bool HasAlreadyPendingLiveGame() => GamesOfPlayer(ZOVMatchTypes.LiveType).Any();

    /// <summary>Only one that the player has opened counts.</summary>
    public virtual bool HasAlreadyPendingCasualGame() =>
        GamesOfPlayer(ZOVMatchTypes.CasualType).Any(static game => game.CreatorID == AccountUtils.GetLocalAccountID());

    /// <summary>None if the first game of that type in which the player has a seat is this one.</summary>
    protected GameID? OtherSeat(GameID gameID, string matchType) =>
        GamesOfPlayer(matchType).FirstOrDefault()?.GameID is { } taken && taken != gameID ? taken : null;

    protected IEnumerable<ZYVPendingGameMetadata> GamesOfPlayer(string matchType)
    {
        var player = AccountUtils.GetLocalAccountID();
        return pendingGameMetadata.Values.Where(game => game.MatchType == matchType && game.IsPlayerInGame(player));
    }

    /// <summary>For what only one game's lobby shows. Called after every change of the composition.</summary>
    protected virtual void AttachGameSpecificDataComponents(DataComposition composition, ZYVPendingGameMetadata record) { }

    private void CreateOrUpdate(ZYVPendingGameMetadata record)
    {
        var gameID = record.GameID!;
        var host = record.PlayersInGame?.FirstOrDefault();
        if (!writableAll.TryGetValue(gameID, out var game))
        {
            if (host is null)
            {
                Log.Error($"Received gameID {gameID} that has no players in it! Ignoring.");
                return;
            }
            game = new DataComposition(
                new IDComponent<GameID>(gameID), new BasicName(""), new PendingGameData(record), new ZOVMatchConfigData(), new SelectedData(null),
                new GameOptionsData(record.MatchType, record.Options));
            writableAll[gameID] = game;
        }

        if (host is not null)
            game.GetOne<BasicName>().SetName(L.LT("playonline.availablegames.game", host.username.AsPlayerName() ?? ""));
        var data = game.GetOne<PendingGameData>();
        data.UpdateWith(record);
        var player = AccountUtils.GetLocalAccountID();
        game.GetOne<SelectedData>().Selected = data.PlayerData.FirstOrDefault(slot => slot.GetOne<PendingGamePlayerAccountData>().PlayerAccountID == player);
        Configure(game.GetOne<ZOVMatchConfigData>(), record.Options ?? []);
        AttachGameSpecificDataComponents(game, record);
        pendingGameMetadata[gameID] = record;

        // A list that shows only games with a free seat has to look again, although the map holds the same games.
        markDirty();
    }

    /// <summary>Options that are no numbers change nothing.</summary>
    private static void Configure(ZOVMatchConfigData config, Dictionary<string, string> options)
    {
        if (uint.TryParse(options.GetValueOrDefault(ZOVGameOptions.Timers), CultureInfo.InvariantCulture, out var seconds))
            config.TurnTimer = TimeSpan.FromSeconds(seconds);
        if (int.TryParse(options.GetValueOrDefault(ZOVGameOptions.AIDifficulty), CultureInfo.InvariantCulture, out var level))
            config.AILevel = level;
    }
}
