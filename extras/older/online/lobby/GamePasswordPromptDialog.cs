/*
 * Asks for a game's password and tells the command that waits for it, through done and canceled,
 * how the player decided. Init has to come before each showing, as it clears both flags and the
 * old text. Ok sets done and then waits behind a spinner for the lobby. HandleLobbyJoined ends
 * that wait by going to the waiting room, and GiveUp ends it with an error message.
 */
using marro.src.account;
using Networking.game;
using Networking.lobby.responses;
using platform.websocket;
using Stage;
using Stage.UI;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>Asks for the password of a locked game, and waits until the lobby has opened that or refused.</summary>
public sealed class GamePasswordPromptDialog : BaseGameLobbyView, IInterstitial
{
    [Authored] internal Label Title = null!;
    [Authored] internal TextField Password = null!;
    [Authored] internal Button? confirmButton;

    private IInterruptable? waitForPassInterruptable;
    /// <summary>
    /// Ends the wait begun by Ok. Both outcomes set it, a seat in the game and a refusal.
    /// </summary>
    private bool isAnswered;

    /// <summary>The password may be sent.</summary>
    public bool done { get; private set; }

    public bool canceled { get; private set; }

    /// <param name="waiting">Sends the password once it is there, and ends with this question.</param>
    public GamePasswordPromptDialog Init(ZYVPendingGameMetadata game, ZYVWebSocket socket, IInterruptable waiting)
    {
        Init(game, socket);
        waitForPassInterruptable = waiting;
        (Title.IsRaw, Title.Text) = (true, game.Name ?? "");
        reset();
        Password.Text = "";
        Event_VerifyConfirmButton();
        return this;
    }

    public void Event_VerifyConfirmButton() => confirmButton.OrNone()?.Interactable = Password.Text != "";

    public void Ok()
    {
        // A second press does nothing until reset has cleared done, so only one wait runs for each
        // question.
        if (done || Password.Text == "")
            return;
        done = true;
        isAnswered = false;
        // Also ends when the dialog is gone. Without an answer within LongestWait, 30 seconds, it
        // gives up with the timeout message.
        var answer = new Until(() => isAnswered || !this.IsLive()).InterruptAfter(LongestWait).OrElse(() => GiveUp("disconnect.timeout"));
        CommandUtil.Execute(answer.WithSpinner().WithBlockingInputContext());
    }

    public override void Hide()
    {
        cancelDialog();
        base.Hide();
    }

    public override void GoBack()
    {
        cancelDialog();
        base.GoBack();
    }

    /// <summary>
    /// Hiding the dialog after Ok doesn't count as cancelling, since done is already true. Before
    /// Ok it does.
    /// </summary>
    public void cancelDialog() => canceled = !done;

    public void reset() => (done, canceled) = (false, false);

    /// <summary>Others may come into the game while the player still types.</summary>
    public override void HandleLobbyJoined(LobbyJoined joined)
    {
        if (joined.GameSession?.GameID != GameMetadata?.GameID || joined.Account?.accountID != AccountUtils.GetLocalAccountID())
            return;
        isAnswered = true;
        Finder.FindOrThrow<RankedGameSelect>().GotoWaitingRoom(joined.GameSession!, skipOnReturn: false);
    }

    public override void HandleLobbyGameRemoved(LobbyGameRemoved removed)
    {
        // The base class gives up only while this screen is visible. The waiting command is
        // interrupted below even if it isn't, so that it doesn't wait for a game that no longer
        // exists.
        base.HandleLobbyGameRemoved(removed);
        if (removed.GameID == GameMetadata?.GameID)
            waitForPassInterruptable?.Interrupt();
    }

    protected override void GiveUp(string reason)
    {
        // Set first, so that the wait of Ok ends and doesn't run into its time limit after the
        // player has been led away.
        isAnswered = true;
        base.GiveUp(reason);
    }
}
