using System.Globalization;
using ravirorade.menus.commands;
using tricks.match.prompts.behaviours;
using Vesk.utils.ids;
using zyv.core;

namespace tricks.menus.commands;

/// <summary>Asks for a match of the card game, which has two seats and options of its own.</summary>
public sealed class TricksRequestFriendMatch(
    AccountID againstAccount, string accountName, int aiCount, int aiLevel, string client, Dictionary<string, string> gameOptions)
    : FriendGameRequest([againstAccount], [accountName], aiCount, aiLevel, client, gameOptions)
{
    /// <param name="points">They end the game.</param>
    public TricksRequestFriendMatch(AccountID friend, string friendName, int points) : this(
        friend, friendName, aiCount: 0, aiLevel: 0, ClientVersion.Client,
        new() { [TricksConfigureGamePromptBehaviour.VictoryScore] = points.ToString(CultureInfo.InvariantCulture) })
    {
    }
}
