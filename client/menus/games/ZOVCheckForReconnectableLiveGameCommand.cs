using System.Collections;
using Networking.game;
using ravirorade.match.commands;
using ravirorade.utils;
using ravirorade.vesk.data;
using Vesk.json;
using zyv.core.commands;

namespace ravirorade.commands;

/// <summary>If a game against the clock still runs, the player goes back to its table at once. It ends quietly if there is none.</summary>
public sealed class ZOVCheckForReconnectableLiveGameCommand : Command
{
    /// <summary>In seconds. A login waits for it, and mustn't fail by it.</summary>
    private const int LongestAnswer = 10;

    /// <summary>There is one. Whoever limits the time of this command should stop counting.</summary>
    public bool IsEnteringMatch { get; private set; }

    private static bool IsAlreadyOnTheWay => CommandRegistry.IsRunning<PlayMatchCommand>();

    protected override IEnumerator execute()
    {
        if (!GameServiceRequest.HasService)
            yield break;

        var request = new GameServiceRequest(
            $"checkforreconnectablelivegame?client={Uri.EscapeDataString(ZOVConstants.PlatformClient)}", ignore404: true, LongestAnswer);
        yield return request;
        request.LogAs("CheckForReconnectableLiveGame");
        if (!request.Response.Success || IsAlreadyOnTheWay)
            yield break;

        if (JSON.Deserialize<ZYVPlayerSession>(request.Response.Text) is { PlayerSessionId: not null, GameSession.GameID: not null } seat)
        {
            IsEnteringMatch = true;
            yield return new PlayVeskOnlineMatch(seat, ZOVMatchTypes.LiveType);
        }
    }
}
