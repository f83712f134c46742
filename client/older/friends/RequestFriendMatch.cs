using System.Collections;
using ravirorade.menus.commands;
using Vesk.utils.ids;

namespace vorn.src.matchMaking;

/// <summary>Asks for a match against several friends, with the server's own options.</summary>
public sealed class RequestFriendMatch(AccountID[] againstAccounts, List<string> names, int aiCount, int aiLevel, string client)
    : FriendGameRequest(againstAccounts, names, aiCount, aiLevel, client, gameOptions: null);
