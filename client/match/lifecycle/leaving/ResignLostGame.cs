using System.Collections;
using marro;
using ravirorade.menus.commands;
using ravirorade.utils;
using Vesk;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>
/// Gives up an online game whose table has lost touch. The opponent may have given up first, and a resignation would clear that victory
/// unseen. Nor may one wait for the line, and end a game that has gone on elsewhere. So the service must answer before it hears of it.
/// </summary>
internal sealed class ResignLostGame(GameID gameID) : FailableCommand
{
    /// <summary>In seconds.</summary>
    private const float LongestAnswer = 10;

    /// <summary>The game as the service lists it, if it has ended without the player.</summary>
    public SaveMetaData? Ended { get; private set; }

    protected override IEnumerator execute()
    {
        var list = new GetReconnectableGames(ZOVConstants.PlatformClient) { LogsErrors = false };
        var answer = list.InterruptAfter(LongestAnswer);
        yield return answer.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));
        Outcome = answer.Status();
        if (Outcome.Failed)
        {
            yield return new ShowMessage("dialogmessages.resignfromgame.failure");
            yield break;
        }

        Ended = list.FindEnded(gameID);
        if (Ended is not null)
            yield break;
        var resignation = new ResignCasualGame(gameID, notifyOnFailure: true);
        yield return resignation;

        // Who has been heard before has no such game any more.
        Outcome = OnlineStartErrors.IsOver(resignation.Status()) ? ErrorInfo.NONE : resignation.Status();
    }
}
