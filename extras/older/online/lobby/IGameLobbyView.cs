using Networking.game;
using Networking.lobby.responses;
using platform.websocket;
using Vesk.messages;

namespace ravirorade.menus;

/// <summary>A screen about one game that waits in the lobby. <see cref="RankedGameSelect"/> lets it hear what the lobby says.</summary>
public interface IGameLobbyView
{
    /// <summary>All have left the game.</summary>
    bool isGameEmpty { get; }

    void Init(ZYVPendingGameMetadata game, ZYVWebSocket socket);

    void TryGoto(bool skipOnReturn);

    /// <summary>The lobby hasn't given the player a seat, and not said why.</summary>
    void HandleJoinFailure();

    void HandleLobbyJoinFailed(LobbyJoinFailed refusal);

    /// <returns>Whether the player is on the way to the game, so that nobody else need tell them of it.</returns>
    bool ReceivedPBMTurnReady(PBMTurnReady notice);

    /// <inheritdoc cref="ReceivedPBMTurnReady"/>
    bool ReceivedPBMMatchFound(PBMMatchFound notice);

    /// <returns>Whether it was the game that is shown.</returns>
    bool HandleLobbyGameStarted(LobbyGameStarted started);

    void HandleLobbyGameRemoved(LobbyGameRemoved removed);

    void HandleLobbyJoined(LobbyJoined joined);

    void HandleLobbyLeft(LobbyLeft left);

    bool IsVisible();
}
