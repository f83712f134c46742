using System.Collections;
using marro.src.account;
using Networking.game;
using Networking.lobby;
using platform.websocket;
using ravirorade.vesk.data;
using Stage;
using Stage.UI;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace ravirorade.menus;

/// <summary>
/// The room of a lobby game, up to its first card. While nobody may come or go any more, its buttons are hidden: when the game is
/// full, or begins.
/// </summary>
public partial class WaitingForPlayersDialog : BaseGameLobbyView
{
    [Authored] internal LobbySeatElement[] uiSlots = [];
    [Authored] internal Label GameTitle = null!;
    [Authored] internal Label Description = null!;
    [Authored] internal Button Back = null!;
    [Authored] internal Button StartGameEarly = null!;
    [Authored] internal Button Leave = null!;

    /// <summary>Otherwise it names whoever has opened the game.</summary>
    [Authored] internal bool titleIsLobbyType;

    /// <summary>In the order of their seats. The first may begin the game.</summary>
    private readonly List<AccountIDUsernameMetadata> Players = [];

    /// <summary>What the lobby has said before the room was there.</summary>
    private readonly Queue<Action> pendingMessages = [];

    private Routine? unlocking;
    private bool shown;
    private bool goingBack;
    private bool preventingLobbyChanges;
    private bool isStarting;

    /// <summary>Of a request to leave or to begin. There is at most one for each visit, unless the lobby says nothing to it.</summary>
    private bool responseWritten;

    protected virtual string AIPlayerKey => "lobby.aiplayer";

    protected virtual string LeaveGameKey => "game.over.prompt.confirm";

    protected virtual string StartGameKey => "gameoptions.startgame";

    private ZYVPendingGameMetadata Game => GameMetadata ?? throw new InvalidOperationException($"Call {nameof(Init)} first.");

    /// <summary>The player may look at the menus meanwhile, and keeps the seat.</summary>
    private bool IsCasual => Game.MatchType == ZOVMatchTypes.CasualType;

    private bool IsSeated => Players.Exists(IsLocal);

    private bool IsConnected => socket is { IsConnected: true };

    private bool CanStart => Players.Count >= 2 && IsLocal(Players[0]);

    public override void Init(ZYVPendingGameMetadata game, ZYVWebSocket socket)
    {
        base.Init(game, socket);
        if (isGameEmpty)
            return;

        Players.Clear();
        pendingMessages.Clear();
        unlocking?.Stop();
        shown = goingBack = preventingLobbyChanges = isStarting = responseWritten = false;
        GameTitle.IsRaw = true;
        GameTitle.Text = titleIsLobbyType
            ? L.LT(IsCasual ? "playonline.casual.title" : "playonline.live.title")
            : L.LT("playonline.availablegames.game", game.PlayersInGame![0].username)!;
        Description.Text = L.LT(IsCasual ? "playonline.waitingInQueue" : "playonline.afterJoin");
        Label(Back, IsCasual ? "button.back" : LeaveGameKey);
        Label(Leave, LeaveGameKey);
        Label(StartGameEarly, StartGameKey);
        (Back.gameObject.IsActive, Leave.gameObject.IsActive, StartGameEarly.gameObject.IsActive) = (true, IsCasual, false);
    }

    public override void TryGoto(bool skipOnReturn)
    {
        if (isGameEmpty)
            GiveUp("multiplayer.matchremoved");
        else
            Previous.Goto(this, skipOnReturn);
    }

    public void StartGame()
    {
        if (responseWritten || preventingLobbyChanges || !CanStart || !IsConnected)
            return;
        socket!.Write(new StartLobbyGameEarly { GameID = Game.GameID });
        responseWritten = true;
        limitLobbyChanges(true);
        Description.Text = L.LT("playonline.startGameEarly");
        foreach (var seat in OpenSeats)
            seat.Hide();
    }

    /// <summary>For good, while <see cref="GoBack"/> keeps the seat in a casual game.</summary>
    public void LeaveButton()
    {
        if (preventingLobbyChanges)
            return;
        SendLeave();
        GoBackToMenus();
    }

    public override void GoBack()
    {
        if (preventingLobbyChanges)
            return;
        if (!IsCasual)
            SendLeave();
        GoBackToMenus();
    }

    protected override void GiveUp(string reason)
    {
        unlocking?.Stop();
        base.GiveUp(reason);
    }

    /// <summary>The room has begun to show.</summary>
    protected override IEnumerator show()
    {
        (Back.Interactable, Leave.Interactable) = (true, true);
        foreach (var seat in uiSlots)
            seat.Hide();
        foreach (var player in Game.PlayersInGame!)
            Seat(player);
        ShowFreeSeats();

        shown = true;
        while (pendingMessages.TryDequeue(out var message))
            message();
        yield break;
    }

    private static bool IsLocal(AccountIDUsernameMetadata player) => IsLocal(player.accountID);

    private static bool IsLocal(AccountID? account) => account == AccountUtils.GetLocalAccountID();

    private static void Label(Button button, string key) => button.GetBelow<Label>(includeInactive: true)?.Text = L.LT(key);

    private void SendLeave()
    {
        if (responseWritten || !IsConnected)
            return;
        socket!.Write(new LeaveLobbyGame { GameID = Game.GameID });
        responseWritten = true;
    }

    private void GoBackToMenus()
    {
        goingBack = true;
        base.GoBack();
    }

    private void limitLobbyChanges(bool limit)
    {
        preventingLobbyChanges = limit;
        Back.gameObject.IsActive = !limit;
        Leave.gameObject.IsActive = !limit && IsCasual;
        StartGameEarly.gameObject.IsActive = !limit && CanStart;
        unlocking?.Stop();
        unlocking = limit ? StartRoutine(UnlockInTime()) : null;
    }

    /// <summary>The lobby's next word may never come, and a locked room has no way out.</summary>
    private IEnumerator UnlockInTime()
    {
        yield return Wait.RealSeconds(LongestWait);
        if (!IsSeated)
        {
            GiveUp("disconnect.timeout");
            yield break;
        }
        ShowFreeSeats();
        responseWritten = false;
        limitLobbyChanges(false);
    }
}
