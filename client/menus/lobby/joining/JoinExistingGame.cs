using System.Collections;
using marro.src.account;
using Networking.lobby;
using Networking.lobby.responses;
using ravirorade.data;
using ravirorade.menus.prompts;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.session.commands;

namespace ravirorade.menus.commands;

/// <summary>Takes a seat in a lobby game, after asking for the password if there is one. A success shows in the game's data.</summary>
/// <param name="metadata">What the others may know of the player.</param>
public sealed class JoinExistingGame(GameID gameID, Dictionary<string, string> metadata) : LobbyStep
{
    protected override IEnumerator execute()
    {
        if (!Lobby.Initialized || Find(gameID)?.GetOne<PendingGameData>() is not { AlreadyInGame: false } game)
            yield break;

        var request = new JoinLobbyGame { GameID = gameID, Metadata = metadata };
        if (game.HasPassword)
        {
            var question = new GamePasswordPrompt();
            yield return Ask(question, game);
            if (string.IsNullOrEmpty(question.Result) || !Lobby.Initialized)
                yield break;
            request.Password = question.Result;
        }

        var joining = new WriteToSessionAndAwaitResponse<LobbyJoined, LobbyJoinFailed>(Lobby, request, successFilter: IsAboutUs);
        yield return Await(joining);
        yield return SayHowItWent(joining);
    }

    /// <summary>Until the player has answered, or somebody else has taken the last seat.</summary>
    private IEnumerator Ask(GamePasswordPrompt question, PendingGameData game)
    {
        var display = Show(question).AsCommand();
        CommandUtil.Execute(display);
        while (!display.Completed)
        {
            if (!question.Resolved && (game.MatchIsEmpty || game.IsFull))
                question.Dismiss();
            yield return null;
        }
    }

    private bool IsAboutUs(LobbyJoined joined) =>
        joined.GameSession?.GameID == gameID && joined.Account?.accountID == AccountUtils.GetLocalAccountID();
}
