using System.Globalization;
using lobbychat.data;
using lobbychat.networkmessages;
using Networking.lobby.chat.responses;
using platform.websocket;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.session;

namespace marro;

/// <summary>What everybody in the lobby says to each other. It remembers from run to run up to where the player has read.</summary>
public class LobbyChatProvider : ChatProvider, IOnCreated, IOnDeactivated
{
    private ZYVWebSocket? socket;

    public override bool IsInTouch => socket is { ReadyState: ConnectionState.Open };

    public void OnCreated() =>
        MostRecentTimestamp = long.TryParse(Prefs.RecentLobbyChatTimestamp, CultureInfo.InvariantCulture, out var seen) ? seen : -1;

    public void OnDeactivated()
    {
        socket = null;

        // The lobby goes on while a match has the scene, and has another provider when that is over.
        if (!Finder.TryFind<SessionProvider>(out var lobby))
            return;
        lobby.RemoveListener<LobbyChatMessages>(ChatMessagesAdded);
        lobby.RemoveListener<LobbyChatMessageAdded>(LobbyChatMessageAdded);
    }

    /// <param name="lobby">Has just opened.</param>
    public void Init(ZYVWebSocket lobby)
    {
        socket = lobby;
        Init();
    }

    public override void StoreMostRecentTimestamp() =>
        Prefs.RecentLobbyChatTimestamp.Set(MostRecentTimestamp.ToString(CultureInfo.InvariantCulture));

    protected override void getInitialChatMessages() => Write(new GetLobbyChat());

    protected override ClientChatMessage? convertToClientChatMessage(object? incoming) => incoming is not ChatMessage line ? null : new()
    {
        Timestamp = line.Timestamp,
        AccountID = line.AccountID,
        ScreenName = line.ScreenName,
        Metadata = line.Metadata,
        Message = line.Message,
        Game = line.Game,
    };

    protected override object convertToOutgoingChatMessage(ClientChatMessage message) => new ChatMessage
    {
        Timestamp = message.Timestamp,
        AccountID = message.AccountID,
        ScreenName = message.ScreenName,
        Metadata = message.Metadata,
        Message = message.Message,
        Game = message.Game ?? ClientVersion.Client,
    };

    protected override void addChatMessage(object outgoing) => Write(new AddLobbyChat { Message = (ChatMessage)outgoing });

    private void Write(object message)
    {
        if (socket is { IsDisposed: false })
            socket.Write(message);
    }
}
