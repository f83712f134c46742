using System.Collections;
using Networking.service;
using platform.websocket;
using ravirorade.utils;
using Stage;
using Vesk.json;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>
/// Asks the host of a match whether it is there, and whether a table that has lost touch still has its seat. Nobody loses a
/// seat by the question.
/// </summary>
internal sealed class CheckSeat(VeskOnlineMatch table) : Command
{
    /// <summary>In seconds.</summary>
    private const float Patience = 5;

    public bool IsAnswered { get; private set; }

    /// <summary>The host has forgotten the seat, or somebody else has taken it with the player's own login.</summary>
    public bool IsRefused { get; private set; }

    protected override IEnumerator execute()
    {
        using var socket = new ZYVWebSocket(GameSessionDoor.AddressOf(table.GameSession!, ZOVConstants.PlatformClientFirstUpper));
        socket.Write(GameSessionDoor.ReJoin(table.GameSession, table.PlayerSessionID, GameSessionDoor.AboutThisClient(), fastReconnect: true));

        // A player who is welcome may hear nothing but the answer to this ping.
        socket.Write(new PingMsg());
        socket.Connect();
        var deadline = Clock.UnscaledTime + Patience;
        while (socket.messageQueue.IsEmpty && socket.ReadyState != ConnectionState.Closed && !Clock.HasReached(deadline, Clock.UnscaledTime))
            yield return null;
        IsAnswered = socket.messageQueue.TryDequeue(out var frame);
        IsRefused = IsAnswered
            && JSON.TryDeserialize(frame.AsSpan(Math.Min(frame!.Length, VeskOnlineMatch.TagLength)), out var word)
            && word is JoinGameError;
    }
}
