/*
 * Shows the set-up screen, sends the resulting request to the lobby, and chooses the next flow
 * from the answer or, failing that, from the list of games.
 */
using System.Collections;
using marro.src.account;
using Networking.lobby.responses;
using ravirorade.data;
using ravirorade.menus.prompts;
using Vesk.utils.ids;
using zyv.core.session.commands;

namespace ravirorade.menus.commands;

/// <summary>Has the player set up a new lobby game, creates it, and leads on to its waiting room.</summary>
public sealed class RunConfigureGameFlow : LobbyStep
{
    /// <summary>
    /// Finds any game in which the local account has a seat, not only one created here.
    /// </summary>
    private GameID? OwnGame => Games.Initialized
        ? Games.All.FirstOrDefault(static game => game.Value.GetOne<PendingGameData>().AlreadyInGame).Key
        : null;

    protected override IEnumerator execute()
    {
        var setup = new ConfigureGamePrompt();
        yield return setup.ShowUntilAnswered();
        if (setup.Result is not { } request)
        {
            if (setup.WasLeft)
                GoOnWith(new RunOnlineMatchesFlow());
            yield break;
        }
        // The lobby may have closed while the player was still choosing.
        if (!Lobby.Initialized)
        {
            GoOnWith(new RunLandingFlow());
            yield break;
        }

        WriteToSessionAndAwaitResponse<LobbyGameAdded, LobbyJoinFailed> creation = null!;
        // Once the list shows the player seated, the request is no longer wanted, as repeating it
        // could create a second game.
        yield return AskAcrossBreaks(
            () => creation = new(Lobby, request, static added => added.Account?.accountID == AccountUtils.GetLocalAccountID()), isWanted: () => OwnGame is null);
        // The answer's ID takes precedence; without one, a seat in the list still leads to the
        // waiting room.
        if ((creation.SuccessResponse?.GameSession?.GameID ?? OwnGame) is { } gameID)
        {
            GoOnWith(new RunWaitingForPlayersFlow(gameID));
        }
        else if (Lobby.Initialized)
        {
            yield return SayHowItWent(creation);
            GoOnWith(new RunOnlineMatchesFlow());
        }
    }
}
