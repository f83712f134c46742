using ravirorade.menus.commands;
using tricks.vesk.networking;
using zyv.core.commands;

namespace tricks.menus.commands;

/// <inheritdoc/>
public sealed class TricksRunGameCompleteNotificationFlow(ZOVGameResults results) : RunGameCompleteNotificationFlow(results)
{
    protected override Command ShowGameResults() =>
        Results is TricksGameResults ours && (ours.GameID ?? ours.saveData?.gameID) is { } gameID ? new ViewFinishedGame(gameID, ours) : base.ShowGameResults();
}
