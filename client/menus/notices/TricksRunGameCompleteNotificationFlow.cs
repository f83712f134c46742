/*
 * Takes a called-off card game straight to its summary and acknowledges it afterwards, while any
 * other finished game goes through the base flow's question.
 */
using System.Collections;
using ravirorade.menus.commands;
using tricks.vesk.networking;
using zyv.core.commands;

namespace tricks.menus.commands;

/// <inheritdoc/>
public sealed class TricksRunGameCompleteNotificationFlow(ZOVGameResults results) : RunGameCompleteNotificationFlow(results)
{
    protected override IEnumerator execute()
    {
        if (Results is not TricksGameResults { WasCalledOff: true })
        {
            // The base flow acknowledges by itself, so this one must end here.
            yield return base.execute();
            yield break;
        }

        // It has no results to look at, so there is nothing to ask.
        yield return ShowGameResults();
        Acknowledge();
    }

    /// <summary>
    /// The result's own ID goes before that of its save data, and without either the base command
    /// shows the results.
    /// </summary>
    protected override Command ShowGameResults() =>
        Results is TricksGameResults ours && (ours.GameID ?? ours.saveData?.gameID) is { } gameID ? new ViewFinishedGame(gameID, ours) : base.ShowGameResults();
}
