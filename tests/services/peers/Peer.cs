using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using Services.Wires;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>
/// Another player, whom a test leads by the hand. It talks to the services as a real game does, but they never fail it. Every
/// call returns when the services have dealt with it.
/// </summary>
public sealed class Peer : IDisposable
{
    // Only so that a broken test ends.
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private static readonly HttpMessageInvoker network = new(new SocketsHttpHandler
    {
        UseProxy = false,
        PlaintextStreamFilter = static (connection, _) => ValueTask.FromResult(Wire.AtPeer(connection.PlaintextStream)),
    });

    private readonly Uri service;
    private readonly PlatformToken token;
    private readonly ConcurrentQueue<string> heard = [];
    private ClientWebSocket? socket;
    private Task listening = Task.CompletedTask;
    private TaskCompletionSource? answered;

    internal Peer(Account account, PlatformToken token, Uri service)
    {
        (Account, this.token, this.service) = (account, token, service);
        ComeOnline();
    }

    public Account Account { get; }

    /// <summary>All frames that the services have sent.</summary>
    public IReadOnlyList<string> Heard => [.. heard];

    public void ComeOnline()
    {
        socket = new ClientWebSocket();
        socket.Options.SetRequestHeader(Door.SparedHeader, "yes");
        Do(() => socket.ConnectAsync(service, network, default));
        listening = Task.Run(Listen);
        Say("Authenticate", new() { ["client"] = StandIn.Game, ["token"] = token });
    }

    /// <param name="name">An e-mail address, or a full name such as "Ada+1001".</param>
    public void Invite(string name) => Say("CreateInvitation", new() { ["username"] = name });

    public void Withdraw(Account invited) => Say("RemoveInvitation", new() { ["username"] = invited.FullName, ["account_id"] = invited.ID });

    public void Accept(Account inviter) => Say("AcceptInvitation", new() { ["accountId"] = inviter.ID });

    public void Decline(Account inviter) => Say("DeclineInvitation", new() { ["accountId"] = inviter.ID });

    public void Remove(Account friend) => Say("RemoveRelationship", new() { ["accountId"] = friend.ID });

    public void Quit()
    {
        Do(() => socket!.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default));
        Do(() => listening);
        Dispose();
    }

    public void Dispose() => socket?.Dispose();

    /// <summary>Requests are answered in their order, so the answer to a ping says that all before it was dealt with.</summary>
    private void Say(string name, Dictionary<string, object?> body) => Do(async () =>
    {
        answered = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        await Send(SocialLine.Frame(name, body));
        await Send(SocialLine.Frame("Ping", new() { ["time"] = 0 }));
        await answered.Task;
    });

    private Task Send(string frame) => socket!.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, endOfMessage: true, default);

    private async Task Listen()
    {
        var frame = new MemoryStream();
        var chunk = new byte[4096];
        while (await socket!.ReceiveAsync(chunk, default) is { MessageType: not WebSocketMessageType.Close } fragment)
        {
            frame.Write(chunk, 0, fragment.Count);
            if (!fragment.EndOfMessage)
                continue;
            var text = Encoding.UTF8.GetString(frame.ToArray());
            if (text.StartsWith("""{"c":"Pong""", StringComparison.Ordinal))
                answered!.SetResult();
            else
                heard.Enqueue(text);
            frame.SetLength(0);
        }
    }

    // Not on the test's own thread, where awaited work goes on only in frames.
    private static void Do(Func<Task> work) => Task.Run(work).WaitAsync(patience).GetAwaiter().GetResult();
}
