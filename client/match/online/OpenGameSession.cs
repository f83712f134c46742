using System.Collections;
using Networking.game;
using platform.websocket;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.networking;

namespace ravirorade.match.commands;

/// <summary>Connects to the host of a match, joins, and ends with the first word from there.</summary>
/// <param name="game">The name by which the host knows the game.</param>
/// <param name="join">What the player says first.</param>
public sealed class OpenGameSession(ZYVGameSession session, string game, object join) : FailableCommand
{
    /// <summary>In seconds.</summary>
    private const float Patience = 30;

    private WebSocketCloseCode? end;

    /// <summary>After a success: open, with all that was said in its queue. Whoever takes it must dispose of it.</summary>
    public ZYVWebSocket? Socket { get; private set; }

    protected override IEnumerator execute()
    {
        var address = new Uri(GameSessionDoor.AddressOf(session, game));
        if (address is { Scheme: "ws", IsLoopback: false })
            Log.Warning($"The game service wants an unencrypted connection to {ServerAddress.ForLog(address)}.");
        yield return ShortBreak.Outlast(() => Open(address), isBroken: () => Socket is null && end == WebSocketCloseCode.Abnormal);
    }

    private IEnumerator Open(Uri address)
    {
        (end, Outcome) = (null, ErrorInfo.NONE);
        var socket = new ZYVWebSocket(address.AbsoluteUri);
        try
        {
            socket.Write(join);
            socket.OnClose += handleClose;
            socket.OnError += handleError;
            socket.Connect();

            // What was said before a close still counts: it may be why.
            var deadline = Clock.UnscaledTime + Patience;
            while (socket.messageQueue.IsEmpty && Outcome.Succeeded)
            {
                yield return null;
                if (Clock.HasReached(deadline, Clock.UnscaledTime))
                    Outcome = OnlineStartErrors.HostSilent;
                else if (end is not null)
                    Outcome = OnlineStartErrors.HostAway;
            }
            if (!socket.messageQueue.IsEmpty)
                (Socket, Outcome) = (socket, ErrorInfo.NONE);
            else
                SecondDevice.ForgetRefusal();
        }
        finally
        {
            socket.OnClose -= handleClose;
            socket.OnError -= handleError;
            if (Socket is null)
                socket.Dispose();
        }
    }

    private void handleClose(object? sender, WebSocketCloseCode code) => end = code;

    private void handleError(object? sender, string text) => Log.Error($"WebSocket error : {text}");
}
