using System.Globalization;
using lobbychat.data;
using lobbychat.networkmessages;
using Networking.lobby.chat.responses;
using platform.websocket;
using ravirorade.menus;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.session;

namespace marro;

/// <summary>
/// What everybody in the lobby says to each other. It remembers from run to run up to where the player has read. After each break the
/// lobby tells its history anew.
/// </summary>
public class LobbyChatProvider : ChatProvider, IOnCreated, IOnDeactivated
{
    /// <summary>Later, others may be there than those who were spoken to.</summary>
    private static readonly TimeSpan longestWait = TimeSpan.FromMinutes(1);

    private ZYVWebSocket? socket;

    /// <summary>The last line that was on its way when the network went.</summary>
    private ClientChatMessage? inDoubt;

    /// <summary>A connection that has fallen silent may still seem open, but is about to be replaced.</summary>
    protected override bool IsCut =>
        socket is not { ReadyState: ConnectionState.Open } || (Finder.TryFind<LobbySessionProvider>(out var lobby) && lobby.IsOutOfTouch);

    protected override bool SaysUnheardAgain => UnheardLines.Wait < longestWait && !Unheard.Any(line => ReferenceEquals(line, inDoubt));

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

    /// <summary>The open connection is given up. What is on its way may still arrive, even after the next history, and nobody wants to be heard twice.</summary>
    public void DoubtUnheard() => inDoubt = Unheard.LastOrDefault();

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

    /// <summary>What a break swallows must not follow by itself: the chat says it again once it knows the history.</summary>
    private void Write(object message)
    {
        if (socket is { IsDisposed: false })
            socket.WriteOnce(message);
    }
}
