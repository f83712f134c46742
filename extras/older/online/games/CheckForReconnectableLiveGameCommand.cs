using System.Collections;
using Networking.game;
using ravirorade.menus;
using Vesk.json;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking.commands;

namespace marro.matchMaking.commands;

/// <summary>Hands a match against the clock that still runs to the lobby's list, which may go on with it. Without one it ends quietly.</summary>
public sealed class CheckForReconnectableLiveGameCommand(string gameURL, string platformToken, string client) : Command
{
    protected override IEnumerator execute()
    {
        var request = new ZyvWebRequestCommand(
            $"{gameURL}checkforreconnectablelivegame?client={Uri.EscapeDataString(client)}",
            requestHeaders: TokenHeader.With(platformToken), ignore404: true);
        yield return request;
        if (!request.Response.Success || !Finder.TryFind<RankedGameSelect>(out var lobby))
            yield break;
        if (JSON.Deserialize<ZYVPlayerSession>(request.Response.Text) is { PlayerSessionId: not null } seat)
            yield return lobby.ReconnectToLiveMatch(seat);
    }
}
