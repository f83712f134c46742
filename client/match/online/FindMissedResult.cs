using System.Collections;
using ravirorade.menus.commands;
using ravirorade.utils;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>
/// Turns the failure of a way to a table into the result of the game, if that is over and the player has yet to see how it ended.
/// Otherwise the failure stays its status.
/// </summary>
internal sealed class FindMissedResult(GameID? gameID, ErrorInfo failure) : FailableCommand
{
    /// <summary>In seconds. The result also waits in the list of the player's games.</summary>
    private const float LongestSearch = 10;

    protected override IEnumerator execute()
    {
        Outcome = failure;
        if (!OnlineStartErrors.IsOver(failure))
            yield break;
        var list = new GetReconnectableGames(ZOVConstants.PlatformClient) { LogsErrors = false };
        yield return list.InterruptAfter(LongestSearch);
        if (list.FindEnded(gameID) is { } ended)
            Outcome = OnlineStartErrors.Ended(ended);
    }
}
