using System.Collections;
using Networking.selection.messages;
using Vesk.utils.ids;

namespace Vesk.actions.timers;

/// <summary>What happens to a player who didn't answer in time.</summary>
internal static class Timeout
{
    /// <summary>Reached at the third time in a row by whoever hasn't answered yet, later at the fourth.</summary>
    private const int TooMany = 4;

    public static void Happen(Match match, AccountID accountID, SelectionMessage request)
    {
        if (match.GetPlayerEntity(accountID) is not { } player || match.IsRequestOver(request))
            return;

        try
        {
            player.ConsecutiveAITimeouts++;
            if (player.ConsecutiveAITimeouts >= TooMany)
                match.HandleIdleResignFromGame(accountID);
            else
                AnswerAtOnce(match, player.SelectFrom(request, match));
        }
        catch (Exception exception)
        {
            player.AnswerDespite(exception, request, match);
        }
    }

    /// <summary>
    /// Left to the runner, the answer could still be overtaken by the player's own, with the time-out counted already. The
    /// routine answers in its second step, unless the game has a slower one.
    /// </summary>
    private static void AnswerAtOnce(Match match, IEnumerator routine)
    {
        if (routine.MoveNext() && routine.MoveNext())
            match.Runner.Execute(routine);
    }
}
