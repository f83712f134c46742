using System.Collections;
using ravirorade.menus;
using ravirorade.menus.commands;
using Vesk.utils.ids;
using zyv.core;

namespace vorn.src.matchMaking;

/// <summary>Asks for a match against several friends, with the server's own options. The scene's lobby screen may then lead into it.</summary>
public sealed class RequestFriendMatch(AccountID[] againstAccounts, List<string> names, int aiCount, int aiLevel, string client)
    : FriendGameRequest(againstAccounts, names, aiCount, aiLevel, client, gameOptions: null)
{
    protected override IEnumerator execute()
    {
        yield return base.execute();
        if (GameSession is not null && Finder.TryFind<RankedGameSelect>(out var lobby))
            yield return lobby.JoinOnlineMatch(GameSession);
    }
}
