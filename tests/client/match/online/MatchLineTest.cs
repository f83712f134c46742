using System.Collections.Concurrent;
using System.Net.WebSockets;
using Networking.game;
using Networking.service;
using platform.websocket;
using Services;
using Services.Wires;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.session;

namespace Tests;

/// <summary>A match at the end of a real connection, whose server says just what the test wants, and when.</summary>
public abstract class MatchLineTest : ServerTest
{
    private readonly ConcurrentQueue<(Visit Visit, WebSocket Socket)> lines = new();
    private string address = "";

    private protected TestMatch Match { get; private set; } = null!;

    /// <summary>Set it to have further connections refused.</summary>
    protected bool IsServerGone { get; set; }

    /// <summary>What the server has heard on the newest connection, without the pings.</summary>
    protected string[] Heard => [.. lines.Last().Visit.Heard.Where(frame => !frame.Contains(nameof(PingMsg)))];

    protected int Connections => lines.Count;

    /// <summary>Whether the client has ended the first connection.</summary>
    protected bool HasLeftTheFirst => lines.First().Visit.HasHungUp;

    /// <summary>Opens the match's connection. The client notes each message that reaches it in <see cref="StageTest.Happened"/>.</summary>
    /// <param name="early">Frames that have arrived before the match takes the connection over.</param>
    protected void Open(params string[] early) => Open(isCutAtOnce: false, early);

    protected void Open(bool isCutAtOnce, params string[] early)
    {
        lines.Clear();
        IsServerGone = false;
        var server = Serve(async visit =>
        {
            if (IsServerGone)
                return;
            var socket = await visit.Upgrade();
            lines.Enqueue((visit, socket));
            await visit.Listen(socket);
        });
        Managers.Add(new SessionProvider()).AddListener<GameSessionJoined>(Note);
        Match = new TestMatch(Happened);
        new Stage.SceneObject("Match", Finder.TAG) { Match }.EnterScene();

        address = server.SocketUrl;
        SitDown(isCutAtOnce, early);
    }

    /// <summary>Gives the match a new connection, on which it begins anew.</summary>
    protected void SitDown(bool isCutAtOnce = false, params string[] early)
    {
        var earlier = Connections;
        var connection = new ZYVWebSocket(address);
        connection.Connect();
        Host.RunUntil(() => connection.ReadyToPing() && Connections > earlier);
        Say(early);
        Host.RunUntil(() => connection.messageQueue.Count == early.Length);
        if (isCutAtOnce)
        {
            Cut();
            Host.RunUntil(() => !connection.IsConnected);
        }
        var session = new ZYVGameSession { GameSessionID = "match-11111111-2222-3333-4444-555555555555" };
        Match.Configure(session, "seat", new AccountID(Guid.Empty), connection, sgs: null);
    }

    protected static string Frame(int counter, string word) => $"{counter:D8}{Message(word)}";

    protected static string Message(string word) => JSON.ToJSON(new GameSessionJoined { PlayerScreenName = word });

    /// <summary>The server says it on the newest connection.</summary>
    protected void Say(params string[] frames) => Task.Run(() => lines.Last().Socket.Say(frames)).GetAwaiter().GetResult();

    protected void Cut() => lines.Last().Visit.Cut();

    private void Note(GameSessionJoined message) => Happened.Add(message.PlayerScreenName!);

    private protected sealed class TestMatch(List<string> happened) : VeskOnlineMatch
    {
        public override Command GetLeaveMatchDueToError() => new AtomicAction(() => happened.Add("leave"));

        protected override void reloadMatch() => happened.Add("reload");
    }
}
