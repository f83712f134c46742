using System.Collections;
using marro;
using ravirorade.match.vesk;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using tricks.menus.commands;
using tricks.vesk.networking;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>
/// Leaves this table for another online game of the player's, if the service says that it is under way, or for its result if it has just
/// ended. Else the player reads why, and the table stays.
/// </summary>
/// <param name="game">None leads to the list of all games that wait.</param>
public sealed class GoToOtherTable(GameID? game) : MenuStep
{
    /// <summary>What the player reads if a friend has taken the game back.</summary>
    public FlavoredDismissablePrompt? WordsIfCalledOff { get; init; }

    /// <summary>This table's game has ended, or a new table has taken its place after a break.</summary>
    private bool IsTableGone => HasSceneEnded || ZOVExitMatch.IsTooLate;

    protected override IEnumerator execute()
    {
        if (IsTableGone)
            yield break;
        var (list, wait) = (new GetReconnectableGames(ClientVersion.Client), new WaitForAnswer());
        yield return list.WhilePlayerWaits(wait);
        if (wait.IsGivenUp || IsTableGone)
            yield break;
        if (list.Status().Failed)
        {
            var isLoginOver = list.EndLoginIfRefused();
            yield return isLoginOver ? TellOfLogin() : new ContinueGameFailed(list.Status());
            yield break;
        }

        if (game is null)
        {
            yield return new ZOVExitMatch(resign: false) { Next = static () => new RunOnlineMatchesFlow() };
            yield break;
        }
        GameNotices.Settle(game);
        if (list.Games.FirstOrDefault(other => other.gameID == game) is { } listed)
        {
            // What a finished game has brought can only be counted away from a table. One that was called off has brought nothing.
            yield return JSON.Deserialize<TricksGameResults>(listed.gameResults) is { WasCalledOff: true }
                ? ViewFinishedGame.From(listed)
                : new ChangeTable(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType));
            yield break;
        }

        var check = new CheckActiveInGame(game) { LogsErrors = false };
        wait = new WaitForAnswer();
        yield return check.WhilePlayerWaits(wait);
        if (!wait.IsGivenUp && !IsTableGone)
            yield return WordsIfCalledOff is { } words && check.IsCalledOff ? Show(words) : Say("multiplayer.matchRemoved");
    }

    /// <summary>A seat at an online table belongs to the account, so there only the settings lead to another login: they leave it first.</summary>
    private static IEnumerator TellOfLogin()
    {
        var reason = OnlineStartErrors.MessageFor(OnlineStartErrors.LoginOver);
        if (Finder.TryFind<VeskMatch>() is VeskOnlineMatch)
        {
            yield return new ShowMessage(reason);
            yield break;
        }
        yield return new SignInAgain(reason) { LeadsOnline = false };
        BorrowedAccount.Renew();
    }
}
