using System.Collections;
using marro.matchMaking;
using marro.matchMaking.enums;
using marro.src.account;
using Networking.game;
using Networking.lobby;
using Networking.lobby.responses;
using platform.websocket;
using Vesk.messages;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>The lobby's list, and the way from there into one of its games. Matches themselves are begun elsewhere.</summary>
public class RankedGameSelect : DialogRenderer
{
    private InterruptableCommand? waitForPassInterruptable;

    /// <summary>The lobby's, or none while that is closed. <see cref="OlderLobby"/> sees to it.</summary>
    public ZYVWebSocket? socket { get; internal set; }

    /// <summary>Hears what the lobby says of games.</summary>
    internal IGameLobbyView? currentLobbyView { get; private set; }

    public void JoinQueue(QueueName queue) => Finder.FindOrThrow<PlayQueue>().RequestQueueMatch(queue);

    public void LeaveQueue(string queueName)
    {
        Finder.FindOrThrow<PlayQueue>().RequestLeaveQueue(queueName);
        GoBack();
    }

    /// <summary>Leads into the room of that game. Whoever has no seat there asks for one on the way.</summary>
    public void JoinGame(ZYVPendingGameMetadata pendingGame)
    {
        if (socket is not { IsConnected: true })
            return;

        var isSeated = pendingGame.IsPlayerInGame(AccountUtils.GetLocalAccountID());
        if (pendingGame.HasPassword && !isSeated)
        {
            waitForPassInterruptable?.Interrupt();
            waitForPassInterruptable = JoinPasswordGame(pendingGame).WithInterrupt();
            CommandUtil.Execute(waitForPassInterruptable);
            return;
        }
        if (!isSeated)
            socket.Write(new JoinLobbyGame { GameID = pendingGame.GameID });
        GotoWaitingRoom(pendingGame, skipOnReturn: false);
    }

    public void SetLobbyView(IGameLobbyView? view) => currentLobbyView = view;

    public void HandleLobbyJoinFailed(LobbyJoinFailed message) => currentLobbyView?.HandleLobbyJoinFailed(message);

    // The rest is for a game that begins its matches from here.

    public virtual FailableCommand ReconnectToLiveMatch(ZYVPlayerSession playerSession) => new ExceptionHandledCommand(new Noop());

    public virtual FailableCommand ReJoinOnlineMatch(ZYVGameSession gameSession, int retries) => new ExceptionHandledCommand(new Noop());

    public virtual FailableCommand JoinOnlineMatch(ZYVGameSession gameSession) => new ExceptionHandledCommand(new Noop());

    /// <returns>Whether the player is taken to the game, so that nobody else need tell them of it.</returns>
    public virtual bool ReceivedPBMTurnReady(PBMTurnReady notice) => false;

    /// <inheritdoc cref="ReceivedPBMTurnReady"/>
    public virtual bool ReceivedPBMMatchFound(PBMMatchFound notice) => false;

    public virtual bool HasAlreadyPendingCasualGame() => false;

    /// <param name="skipOnReturn">Whether the way back passes over the screen from which the player comes.</param>
    internal void GotoWaitingRoom(ZYVPendingGameMetadata pendingGame, bool skipOnReturn)
    {
        var room = Finder.FindOrThrow<WaitingForPlayersDialog>();
        SetLobbyView(room);
        room.Init(pendingGame, socket!);
        room.TryGoto(skipOnReturn);
    }

    private IEnumerator JoinPasswordGame(ZYVPendingGameMetadata pendingGame)
    {
        var question = Goto<GamePasswordPromptDialog>().Init(pendingGame, socket!, waitForPassInterruptable!);
        SetLobbyView(question);
        while (question is { done: false, canceled: false })
            yield return null;
        if (question.done)
            socket?.Write(new JoinLobbyGame { GameID = pendingGame.GameID, Password = question.Password.Text });
    }
}
