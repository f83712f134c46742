using lobbychat.data;
using marro.src.account;
using Networking.lobby.chat.responses;
using Stage;
using Stage.UI;
using Vesk.game.messages.chat;
using Vesk.utils;
using vorn.src.preferences;
using zyv.core;
using zyv.core.data;
using zyv.core.platform.providers;

namespace marro;

/// <summary>
/// The lines of one room's chat. What the player says appears only when the server sends it back to everybody, so all see the
/// same lines in the same order.
/// </summary>
public abstract class ChatProvider : Component, IVersionedModel
{
    /// <summary>In characters. Of a longer line, only the beginning is kept and shown.</summary>
    public const int LongestLine = 1000;

    private const int MostLines = 20;
    private const int LongestName = 100;
    private const long NotSeenByTheServer = -1;

    private ulong version;
    private string? reader;

    public VersionedList<ClientChatMessage> Messages { get; } = [];

    /// <summary>Of the newest line. Whoever has seen that one has seen all.</summary>
    public long MostRecentTimestamp { get; protected set; }

    /// <summary>Up to here the player has read on an earlier visit.</summary>
    public long LastViewedTimestamp { get; protected set; }

    /// <summary>The room can be spoken to.</summary>
    public bool Initialized { get; private set; }

    /// <summary>What is said now will be heard at once.</summary>
    public virtual bool IsInTouch => true;

    /// <summary>What is said now will be heard, if need be as soon as the connection is back.</summary>
    public virtual bool TakesLines => IsInTouch;

    /// <summary>What the player has said and the server hasn't sent back yet, where the room keeps that.</summary>
    public virtual IReadOnlyList<ClientChatMessage> Unheard => [];

    /// <summary>What was typed but not sent while the chat was last in sight. Nobody else sees it.</summary>
    public virtual string Draft { get; set; } = "";

    /// <summary>Moves with every line.</summary>
    public virtual ulong Version => version;

    /// <summary>Enters the room, and asks what was said there before.</summary>
    public void Init()
    {
        Messages.Clear();
        version++;
        var player = PlatformProvider.Token?.AccountID;
        if (reader != player)
            Draft = "";
        reader = player;
        getInitialChatMessages();
        Initialized = true;
    }

    public void ResetVersion() => version = 0;

    /// <param name="rawMessage">As it was typed.</param>
    public void AddChatMessage(string rawMessage) => addChatMessage(convertToOutgoingChatMessage(new ClientChatMessage
    {
        Timestamp = NotSeenByTheServer,
        AccountID = AccountUtils.GetLocalAccountID(),
        ScreenName = $"{(string)Prefs.RememberedScreenname}+{(string)Prefs.RememberedScreennameID}",
        Message = rawMessage,
        Game = ClientVersion.Client,
    }));

    public void ChatMessagesAdded(LobbyChatMessages history)
    {
        foreach (var line in history.Messages ?? [])
            Take(line);
    }

    public void LobbyChatMessageAdded(LobbyChatMessageAdded added) => Take(added.Message);

    public void ChatMessageAdded(ChatMessage line) => Take(line);

    public void ChatMessageAdded(GameChatMessage line) => Take(line);

    /// <summary>Remembers that the player has seen all.</summary>
    public virtual void StoreMostRecentTimestamp() { }

    protected abstract void getInitialChatMessages();

    /// <summary>None for anything that is no line of this room.</summary>
    protected abstract ClientChatMessage? convertToClientChatMessage(object? incoming);

    /// <summary>The line in the form of this room's server.</summary>
    protected abstract object convertToOutgoingChatMessage(ClientChatMessage message);

    /// <summary>Without a connection the line is dropped.</summary>
    protected abstract void addChatMessage(object outgoing);

    private void Take(object? incoming)
    {
        if (!Initialized)
            Log.Error("Attempting to add chat message before being initialized");
        if (convertToClientChatMessage(incoming) is { } line)
        {
            Messages.Add(line with
            {
                ScreenName = Excerpt.Of(line.ScreenName, LongestName),
                Message = Excerpt.Of(line.Message, LongestLine, MostLines),
            });
            MostRecentTimestamp = Math.Max(MostRecentTimestamp, line.Timestamp);
        }
        version++;
    }
}
