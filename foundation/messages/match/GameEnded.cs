/*
 * Reports the winners, a string for each loser, and whether it was a draw.
 */
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace zyv.core.match.messages;

/// <summary>A server's last word on a game.</summary>
public class GameEnded : GameMessage
{
    [JsonName("winnerList")] public List<AccountID>? WinnerList;
    [JsonName("loserMap")] public Dictionary<AccountID, string>? LoserMap;
    [JsonName("draw")] public bool Draw;

    /// <summary>
    /// Without a winner list the answer is false; Draw isn't consulted.
    /// </summary>
    public bool DidPlayerWin(AccountID account) => WinnerList?.Contains(account) == true;
}
