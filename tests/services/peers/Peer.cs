using System.Collections.Concurrent;
using Networking.game;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>
/// Another player, whom a test leads by the hand. It talks to the services as a real game does, but they never fail it. Every
/// call returns when the services have dealt with it.
/// </summary>
public sealed class Peer : IDisposable
{
    private readonly Uri service;
    private readonly Uri lobby;
    private readonly PlatformToken token;
    private readonly ConcurrentQueue<string> heard = [];
    private PeerSocket? socket;
    private TaskCompletionSource? answered;

    private readonly Func<GameID?, ZYVPlayerSession> findSeat;

    internal Peer(Account account, PlatformToken token, Uri service, Uri lobby, Func<GameID?, ZYVPlayerSession> findSeat)
    {
        (Account, this.token, this.service, this.lobby, this.findSeat) = (account, token, service, lobby, findSeat);
        ComeOnline();
    }

    public Account Account { get; }

    /// <summary>All frames that the services have sent.</summary>
    public IReadOnlyList<string> Heard => [.. heard];

    public void ComeOnline()
    {
        socket = new PeerSocket(service, Hear);
        Say("Authenticate", new() { ["client"] = StandIn.Game, ["token"] = token });
    }

    /// <param name="name">An e-mail address, or a full name such as "Ada+1001".</param>
    public void Invite(string name) => Say("CreateInvitation", new() { ["username"] = name });

    public void Withdraw(Account invited) => Say("RemoveInvitation", new() { ["username"] = invited.FullName, ["account_id"] = invited.ID });

    public void Accept(Account inviter) => Say("AcceptInvitation", new() { ["accountId"] = inviter.ID });

    public void Decline(Account inviter) => Say("DeclineInvitation", new() { ["accountId"] = inviter.ID });

    public void Remove(Account friend) => Say("RemoveRelationship", new() { ["accountId"] = friend.ID });

    /// <summary>Sees the games that wait for players, and may open or join one.</summary>
    public PeerLobby EnterLobby() => new(lobby, token);

    /// <summary>Sits down at a match that has begun.</summary>
    /// <param name="game">None for the latest.</param>
    /// <param name="answersAtOnce">Whether the peer plays by itself.</param>
    public PeerMatch Play(GameID? game = null, bool answersAtOnce = true) => new(findSeat(game), JSON.ToJSON(token), answersAtOnce);

    /// <summary>Tries to take the seat of somebody else.</summary>
    public PeerMatch Intrude(PeerMatch victim) => new(victim.Seat, JSON.ToJSON(token), answersAtOnce: false);

    public void Quit() => socket!.Close();

    public void Dispose() => socket?.Dispose();

    /// <summary>Requests are answered in their order, so the answer to a ping says that all before it was dealt with.</summary>
    private void Say(string name, Dictionary<string, object?> body) => PeerSocket.Do(async () =>
    {
        answered = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        await socket!.Send(SocialLine.Frame(name, body));
        await socket!.Send(SocialLine.Frame("Ping", new() { ["time"] = 0 }));
        await answered.Task;
    });

    private Task Hear(string frame)
    {
        if (frame.StartsWith("""{"c":"Pong""", StringComparison.Ordinal))
            answered!.SetResult();
        else
            heard.Enqueue(frame);
        return Task.CompletedTask;
    }
}
