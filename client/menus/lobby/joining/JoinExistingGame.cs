using System.Collections;
using marro.src.account;
using Networking.lobby;
using Networking.lobby.responses;
using ravirorade.data;
using ravirorade.menus.prompts;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.session.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>
/// Takes a seat in a lobby game. It asks first whether the player gives up another game for it, and for the password, until that is
/// right. A success shows in the game's data.
/// </summary>
/// <param name="metadata">What the others may know of the player.</param>
public sealed class JoinExistingGame(GameID gameID, Dictionary<string, string> metadata) : LobbyStep
{
    private const string WrongPassword = "playonline.error.password";

    /// <summary>The lobby has the request, and the player hears from here what came of it.</summary>
    public bool HasAsked { get; private set; }

    protected override IEnumerator execute()
    {
        if (!Lobby.Initialized || Find(gameID)?.GetOne<PendingGameData>() is not { AlreadyInGame: false } game)
            yield break;

        var otherSeat = Games.SeatInTheWay(gameID);
        if (otherSeat is not null)
        {
            var question = new ConfirmOrDenyPrompt(PromptTexts.AsData("playonline.leaveother", "playonline.leaveother.title")).WithFlavor(PromptFlavors.LeaveOtherGame);
            yield return Ask(question, game, () => question.Resolve(false));
            if (!question.Result)
                yield break;
        }

        var request = new JoinLobbyGame { GameID = gameID, Metadata = metadata };
        WriteToSessionAndAwaitResponse<LobbyJoined, LobbyJoinFailed> joining = null!;
        do
        {
            HasAsked = false;
            if (game.HasPassword)
            {
                var question = new GamePasswordPrompt(refused: request.Password);
                yield return Ask(question, game, question.Dismiss);
                if (string.IsNullOrEmpty(question.Result))
                    yield break;
                request.Password = question.Result;
            }

            // Meanwhile somebody may have come into the player's own game.
            if (!Lobby.Initialized || LobbySessionProvider.IsMatchStarting)
                yield break;

            // At once, or two who change over to each other would get two games. But a password may be wrong.
            if (!game.HasPassword)
                Leave(otherSeat);
            HasAsked = true;
            yield return AskAcrossBreaks(
                () => joining = new(Lobby, request, successFilter: IsAboutUs), isWanted: () => Find(gameID) is not null && game is { AlreadyInGame: false, IsFull: false });
        }
        while (joining.FailureResponse?.Message == WrongPassword && game.HasPassword);

        if (game.HasPassword && joining.SuccessResponse is not null)
            Leave(otherSeat);
        if (Find(gameID)?.GetOne<PendingGameData>() is { AlreadyInGame: true })
            yield break;

        // With the last seat taken, the game has left the list.
        var missed = new EnterMissedGame(gameID);
        if (joining.ResponseResult == SessionResponseResult.NONE && Lobby.Initialized && Find(gameID) is null)
            yield return missed;
        if (!missed.HasBegun)
            yield return SayHowItWent(joining);
    }

    /// <summary>Until the player has answered, or somebody else has taken the last seat.</summary>
    private IEnumerator Ask(IPrompt question, PendingGameData game, Action giveUp)
    {
        var display = Show(question).AsCommand();
        CommandUtil.Execute(display);
        while (!display.Completed)
        {
            if (!question.Resolved && (game.MatchIsEmpty || game.IsFull))
                giveUp();
            yield return null;
        }
    }

    private void Leave(GameID? otherSeat)
    {
        if (otherSeat is not null && Lobby.Initialized)
            Lobby.Write(new LeaveLobbyGame { GameID = otherSeat });
    }

    private bool IsAboutUs(LobbyJoined joined) =>
        joined.GameSession?.GameID == gameID && joined.Account?.accountID == AccountUtils.GetLocalAccountID();
}
