using Networking.selection.messages;
using Vesk.entities.ai;
using Vesk.utils.ids;

namespace Vesk.actions.timers;

/// <summary>What happens to a player who didn't answer in time.</summary>
internal static class Timeout
{
    /// <summary>Reached at the third time in a row by whoever hasn't answered yet, later at the fourth.</summary>
    private const int TooMany = 4;

    public static void Happen(Match match, AccountID accountID, SelectionMessage request)
    {
        if (match.GetPlayerEntity(accountID) is not { } player)
            return;

        try
        {
            player.ConsecutiveAITimeouts++;
            if (player.ConsecutiveAITimeouts >= TooMany)
                match.HandleIdleResignFromGame(accountID);
            else
                match.Runner.Execute(player.SelectFrom(request, match));
        }
        catch (Exception exception)
        {
            // The others still wait for this answer.
            Logging.Debug.LogException(exception);
            player.DefaultRandomChoice(request, new AIChoiceContext(match, request));
        }
    }
}
