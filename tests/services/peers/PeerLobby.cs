using System.Collections.Concurrent;
using lobbychat.data;
using lobbychat.networkmessages;
using Networking.game;
using Networking.lobby;
using Networking.lobby.responses;
using ravirorade.vesk.data;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>A <see cref="Peer"/> in the lobby. Every call returns when the lobby has dealt with it.</summary>
public sealed class PeerLobby : IDisposable
{
    private readonly ConcurrentQueue<NetworkMessageEvent> heard = [];
    private readonly PeerSocket socket;
    private TaskCompletionSource<LobbyGameList>? answered;

    internal PeerLobby(Uri service, PlatformToken token)
    {
        socket = new PeerSocket(service, Hear);
        Say(new RegisterLobbyUser { Token = token });
    }

    /// <summary>The games that wait, as of the last call.</summary>
    public IReadOnlyList<ZYVPendingGameMetadata> Games { get; private set; } = [];

    public IReadOnlyList<NetworkMessageEvent> Heard => [.. heard];

    /// <param name="password">None for a game that is open to all.</param>
    /// <returns>The new game, or the latest if the lobby has refused it.</returns>
    public GameID Create(string? password = null, Dictionary<string, string>? options = null, string matchType = ZOVMatchTypes.CasualType)
    {
        Say(new CreateLobbyGame { Name = "A game", NumberOfPlayers = 2, MatchType = matchType, Password = password, Options = options ?? new() { ["victoryScore"] = "16" } });
        return Games[^1].GameID!;
    }

    public void Join(GameID game, string? password = null) => Say(new JoinLobbyGame { GameID = game, Password = password });

    public void Leave(GameID game) => Say(new LeaveLobbyGame { GameID = game });

    public void Chat(string text) => Say(new AddLobbyChat { Message = new ChatMessage { Message = text } });

    /// <summary>Goes away. The seats stay taken.</summary>
    public void Dispose() => socket.Close();

    /// <summary>Requests are answered in their order, so the list says that all before it was dealt with.</summary>
    private void Say(NetworkMessageEvent message) => PeerSocket.Do(async () =>
    {
        answered = new TaskCompletionSource<LobbyGameList>(TaskCreationOptions.RunContinuationsAsynchronously);
        await socket.Send(JSON.ToJSON(message));
        await socket.Send(JSON.ToJSON(new GetLobbyGames()));
        Games = (await answered.Task).Games!;
    });

    private Task Hear(string frame)
    {
        if (JSON.Deserialize(frame) is LobbyGameList list)
            answered!.SetResult(list);
        else if (JSON.Deserialize(frame) is NetworkMessageEvent message)
            heard.Enqueue(message);
        return Task.CompletedTask;
    }
}
