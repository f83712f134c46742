using ravirorade.menus.commands;
using Vesk.utils.ids;

namespace tricks.menus.commands;

/// <summary>Asks for a match of the card game, which has two seats and options of its own.</summary>
public sealed class TricksRequestFriendMatch(
    AccountID againstAccount, string accountName, int aiCount, int aiLevel, string client, Dictionary<string, string> gameOptions)
    : FriendGameRequest([againstAccount], [accountName], aiCount, aiLevel, client, gameOptions);
