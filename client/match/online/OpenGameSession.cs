using System.Collections;
using Networking.game;
using platform.websocket;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>Connects to the host of a match, joins, and ends with the first word from there.</summary>
/// <remarks>A failure has the key of a text for the player as its exception's message.</remarks>
/// <param name="game">The name by which the host knows the game.</param>
/// <param name="join">What the player says first.</param>
public sealed class OpenGameSession(ZYVGameSession session, string game, object join) : FailableCommand
{
    private const int ConnectionFailed = 500;
    private const string Closed = "dialogmessages.continuegame.playeractivationfailure";
    private const string Silent = "disconnect.timeout";

    /// <summary>In seconds.</summary>
    private const float Patience = 30;

    private bool hasClosed;

    /// <summary>After a success: open, with all that was said in its queue. Whoever takes it must dispose of it.</summary>
    public ZYVWebSocket? Socket { get; private set; }

    protected override IEnumerator execute()
    {
        var socket = new ZYVWebSocket(GameSessionDoor.AddressOf(session, game));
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
                if (hasClosed)
                    Fail(Closed);
                else if (Clock.HasReached(deadline, Clock.UnscaledTime))
                    Fail(Silent);
            }
            if (!socket.messageQueue.IsEmpty)
                (Socket, Outcome) = (socket, ErrorInfo.NONE);
        }
        finally
        {
            socket.OnClose -= handleClose;
            socket.OnError -= handleError;
            if (Socket is null)
                socket.Dispose();
        }
    }

    private void handleClose(object? sender, WebSocketCloseCode code) => hasClosed = true;

    private void handleError(object? sender, string text) => Log.Error($"WebSocket error : {text}");

    private void Fail(string reason) => Outcome = new ErrorInfo { Code = ConnectionFailed, Exception = new InvalidOperationException(reason) };
}
