using System.Collections;
using marro;
using marro.src.account;
using ravirorade.menus.commands;
using ravirorade.utils;
using tricks.match;
using tricks.menus.commands;
using tricks.vesk.networking;
using Vesk.utils.ids;
using vorn.match;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>
/// Gives up the online game at this table. Its host answers only by the results. If they don't come, or the table has lost touch, the game
/// service must answer before it hears of it: the opponent may have given up first, and a resignation would clear that victory unseen. Nor
/// may it wait for a connection, and end a game that has gone on elsewhere.
/// </summary>
internal sealed class ResignOnlineGame(VeskMatch match, GameID gameID) : FailableCommand
{
    /// <summary>In seconds.</summary>
    private const float LongestAnswerOfHost = 5;

    /// <inheritdoc cref="LongestAnswerOfHost"/>
    private const float LongestAnswerOfService = 10;

    /// <summary>The result, if the game had ended already: the opponent was first, or a card on its way was the last.</summary>
    public ViewFinishedGame? Missed { get; private set; }

    /// <summary>The game has ended in its first trick, and counts for nobody. Without results, the table judges that.</summary>
    public bool WasCalledOff { get; private set; } = CalledOffGame.IsStillPossible;

    protected override IEnumerator execute()
    {
        var messages = Finder.FindOrThrow<SimpleGameMessageQueue>();
        var isHostTold = match is not VeskOnlineMatch { IsInTouch: false };
        if (isHostTold)
        {
            match.Write(new ResignPBMGame(gameID));
            yield return new While(() => messages.Results is null && match is VeskOnlineMatch { IsInTouch: true })
                .InterruptAfter(LongestAnswerOfHost).WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));
        }

        var wait = new WaitForAnswer();
        if (messages.Results is null)
        {
            var telling = TellService().WhilePlayerWaits(wait);
            yield return telling;

            // The player has stopped waiting, and may have been heard all the same.
            if (telling.Status().Failed)
                Outcome = telling.Status();
        }

        // They may have come while the service was asked.
        if (messages.Results is TricksGameResults results)
        {
            (Outcome, WasCalledOff) = (ErrorInfo.NONE, results.WasCalledOff);
            if (results.Quitter?.accountID != AccountUtils.GetLocalAccountID())
                Missed = new ViewFinishedGame(gameID, results, options: MatchModel.Find().Options!.Options) { LeadsToMenus = true };
        }
        else if (Outcome.Failed)
            yield return new ShowMessage(isHostTold || wait.IsGivenUp ? "dialogmessages.resignfromgame.uncertain" : "dialogmessages.resignfromgame.failure");
    }

    private IEnumerator TellService()
    {
        var list = new GetReconnectableGames(ZOVConstants.PlatformClient) { LogsErrors = false };
        var answer = list.InterruptAfter(LongestAnswerOfService);
        yield return answer;
        Outcome = answer.Status();
        if (list.FindEnded(gameID) is { } ended)
            Missed = ViewFinishedGame.From(ended, leadsToMenus: true);
        if (Outcome.Failed || Missed is not null)
            yield break;

        var resignation = new ResignCasualGame(gameID, notifyOnFailure: false);
        yield return resignation;
        Outcome = resignation.Status();
    }
}
