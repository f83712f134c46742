/*
 * Collects the game type, password and seats for a new lobby game and asks the lobby to create it.
 * SetSocket has to hand in a connected socket before CreateGame can send anything.
 * Event_GameTypeChanged turns the chosen option into matchType, which CreateGame sends with the
 * seat counts taken from the base class. The request runs as a command with GameCreated as its
 * callback, and that leads on to the waiting room.
 */
using System.Collections;
using Networking.game;
using Networking.lobby;
using platform.websocket;
using ravirorade.vesk.data;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>Sets up a game for the lobby, seat by seat.</summary>
public sealed class OnlineMatchSetupDialog : MatchSetupDialog, IOnStarted
{
    [Authored] internal Label gameTypeDescription = null!;
    [Authored] internal DropDown gameTypeDropdown = null!;
    [Authored] internal TextField password = null!;

    /// <summary>One for each option of the drop-down; otherwise none of them counts.</summary>
    [Authored] internal GameTypeConfig[] gameTypeConfigs = [];

    private Dictionary<int, GameTypeConfig> gameTypeConfigMap = [];
    private string matchType = ZOVMatchTypes.LiveType;
    private LobbyGameCreation? creation;
    private ZYVWebSocket? socket;
    private RankedGameSelect rankedGameSelect = null!;

    /// <param name="locKey">Of what the type means.</param>
    public sealed record GameTypeConfig(string locKey, string matchType);

    public void OnStarted()
    {
        rankedGameSelect = Finder.FindOrThrow<RankedGameSelect>();
        // If the counts differ the map stays empty, so Event_GameTypeChanged finds no entry and
        // matchType stays at LiveType. Otherwise the key is the position: option 1 takes
        // gameTypeConfigs[1].
        if (gameTypeDropdown.Options.Count == gameTypeConfigs.Length)
            gameTypeConfigMap = gameTypeConfigs.Index().ToDictionary();
        Event_GameTypeChanged(0);
    }

    public void SetSocket(ZYVWebSocket? lobbySocket) => socket = lobbySocket;

    public override IEnumerator Show()
    {
        (gameTypeDropdown.Value, password.Text) = (0, "");
        yield return base.Show();
    }

    public void Event_GameTypeChanged(int index)
    {
        if (gameTypeConfigMap.TryGetValue(index, out var config))
            (gameTypeDescription.Text, matchType) = (L.LT(config.locKey), config.matchType);
    }

    public void CreateGame()
    {
        if (matchType == ZOVMatchTypes.CasualType && rankedGameSelect.HasAlreadyPendingCasualGame())
        {
            Push<ErrorDialog>().WithMessage(L.LT("playonline.casual.error.alreadycreatedone"));
            return;
        }
        // A second press while the earlier request still runs is dropped, so one impatient player
        // doesn't open two games. Once that request has completed, another may be sent.
        if (creation is { Completed: false })
            return;
        if (socket is not { IsConnected: true })
        {
            Log.Error("[MatchSetupDialog] No socket to write to, cannot create game.");
            return;
        }
        creation = new LobbyGameCreation(this, new CreateLobbyGame
        {
            MatchType = matchType,
            Name = LobbyGameCreation.NameOfGame,
            NumberOfAIPlayers = CountOf(SeatType.Computer),
            NumberOfPlayers = CountOf(SeatType.Human),
            Password = password.Text,
        }, GameCreated);
        CommandUtil.Execute(creation);
    }

    public void GameCreated(ZYVPendingGameMetadata game) => rankedGameSelect.GotoWaitingRoom(game, skipOnReturn: true);
}
