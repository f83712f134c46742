using marro.matchMaking;
using marro.matchMaking.commands;
using Networking.game;
using Networking.lobby.responses;
using platform.websocket;
using ravirorade.menus.commands;
using Stage;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>What all screens about a lobby game do when it comes to nothing: one message, which leads back to the list.</summary>
public class BaseGameLobbyView : DialogRenderer, IGameLobbyView
{
    /// <summary>The name by which the servers know the game. Empty for this one.</summary>
    [Authored]
    internal string client = "";

    /// <summary>In seconds, for an answer of the lobby.</summary>
    protected const float LongestWait = 30;

    public bool isGameEmpty => GameMetadata is { PlayersInGame: null or [] };

    protected ZYVPendingGameMetadata? GameMetadata { get; private set; }

    protected ZYVWebSocket? socket { get; private set; }

    public virtual void Init(ZYVPendingGameMetadata game, ZYVWebSocket socket) => (GameMetadata, this.socket) = (game, socket);

    public virtual void TryGoto(bool skipOnReturn) => Previous.Goto(this);

    public void HandleJoinFailure() => GiveUp("playonline.joinFailed");

    public virtual void HandleLobbyJoinFailed(LobbyJoinFailed refusal) => GiveUp(LobbyStep.ReasonFor(refusal).ID);

    public bool ReceivedPBMTurnReady(PBMTurnReady notice) => TryPlay(notice.GameID);

    public bool ReceivedPBMMatchFound(PBMMatchFound notice)
    {
        if (IsShown(notice.GameID))
            Finder.FindOrThrow<PlayQueue>().SetTurnPlayed(notice.GameID!);
        return TryPlay(notice.GameID);
    }

    public virtual bool HandleLobbyGameStarted(LobbyGameStarted started) => false;

    public virtual void HandleLobbyGameRemoved(LobbyGameRemoved removed)
    {
        if (IsShown(removed.GameID))
            GiveUp("multiplayer.matchremoved");
    }

    public virtual void HandleLobbyJoined(LobbyJoined joined) { }

    public virtual void HandleLobbyLeft(LobbyLeft left) { }

    public bool IsVisible() => Visible;

    /// <summary>The screen from which the player comes.</summary>
    private protected static DialogRenderer Previous => Top ?? Finder.FindOrThrow<DefaultDialogRenderer>();

    /// <summary>What the lobby says of it later would find the player elsewhere.</summary>
    /// <param name="reason">A text key.</param>
    protected virtual void GiveUp(string reason)
    {
        Finder.FindOrThrow<RankedGameSelect>().SetLobbyView(null);
        var message = Goto<ErrorDialog>(skipOnReturn: true);
        message.WithMessage(L.LT(reason));
        message.ThenContinueTo<RankedGameSelect>();
    }

    private bool IsShown(GameID? gameID) => GameMetadata is not null && GameMetadata.GameID == gameID && Visible;

    private bool TryPlay(GameID? gameID)
    {
        if (!IsShown(gameID))
            return false;
        CommandUtil.Execute(new PlayAsyncTurnCommand(gameID!, client, retries: 0).WithSpinner());
        return true;
    }
}
