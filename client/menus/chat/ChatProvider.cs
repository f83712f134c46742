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
/// The lines of one room's chat. What the player says counts as heard when the server sends it back to everybody, so all see the same
/// lines in the same order. What a break swallows is said again after it.
/// </summary>
public abstract class ChatProvider : Component, IVersionedModel
{
    /// <summary>In characters. Of a longer line, only the beginning is kept and shown.</summary>
    public const int LongestLine = 1000;

    private const int MostLines = 20;
    private const int LongestName = 100;
    private const long NotSeenByTheServer = -1;

    /// <summary>After it the player sees that a line still waits.</summary>
    private static readonly TimeSpan usualWait = TimeSpan.FromSeconds(1);

    private ulong version;
    private string? reader;
    private string unsaid = "";

    /// <summary>Lines wait for the history, which alone tells which of them the server has heard.</summary>
    private bool isCatchingUp;

    public VersionedList<ClientChatMessage> Messages { get; } = [];

    /// <summary>Of the newest line. Whoever has seen that one has seen all.</summary>
    public long MostRecentTimestamp { get; protected set; }

    /// <summary>Up to here the player has read on an earlier visit.</summary>
    public long LastViewedTimestamp { get; protected set; }

    /// <summary>The room can be spoken to.</summary>
    public bool Initialized { get; private set; }

    /// <summary>What is said now will be heard at once.</summary>
    public virtual bool IsInTouch => !isCatchingUp && !IsCut && UnheardLines.Wait < usualWait;

    /// <summary>What is said now will be heard, if need be as soon as the connection is back.</summary>
    public virtual bool TakesLines => true;

    /// <summary>What the player has said and the server hasn't sent back yet.</summary>
    public IReadOnlyList<ClientChatMessage> Unheard => UnheardLines.Lines;

    /// <summary>What was typed but not sent while the chat was last in sight. Nobody else sees it.</summary>
    public virtual string Draft { get; set; } = "";

    /// <summary>Moves with every line.</summary>
    public virtual ulong Version => version;

    /// <summary>Of the player who is in the room.</summary>
    private protected UnheardLines UnheardLines { get; set; } = new();

    /// <summary>What is written now is lost. The room is entered anew when that is over.</summary>
    protected virtual bool IsCut => false;

    /// <summary>Asked once the history is known. Otherwise the player gets the unheard lines back, and decides.</summary>
    protected virtual bool SaysUnheardAgain => true;

    /// <summary>Enters the room, and asks what was said there before.</summary>
    public void Init()
    {
        Messages.Clear();
        version++;
        var player = PlatformProvider.Token?.AccountID;
        if (reader != player)
            (Draft, unsaid, UnheardLines) = ("", "", new UnheardLines());
        reader = player;
        getInitialChatMessages();
        isCatchingUp = Unheard.Count > 0;
        Initialized = true;
    }

    public void ResetVersion() => version = 0;

    /// <param name="rawMessage">As it was typed.</param>
    public void AddChatMessage(string rawMessage)
    {
        var line = new ClientChatMessage
        {
            Timestamp = NotSeenByTheServer,
            AccountID = AccountUtils.GetLocalAccountID(),
            ScreenName = $"{(string)Prefs.RememberedScreenname}+{(string)Prefs.RememberedScreennameID}",
            Message = rawMessage,
            Game = ClientVersion.Client,
        };
        UnheardLines.Add(line);
        isCatchingUp |= IsCut;
        if (!isCatchingUp)
            addChatMessage(convertToOutgoingChatMessage(line));
    }

    /// <summary>Lines that are not said again, for the field in which they were typed. Each is given back once.</summary>
    public string TakeUnsaid()
    {
        var words = unsaid;
        unsaid = "";
        return words;
    }

    public void ChatMessagesAdded(LobbyChatMessages history) => TakeHistory(history.Messages);

    public void LobbyChatMessageAdded(LobbyChatMessageAdded added) => TakeNew(added.Message);

    public void ChatMessageAdded(ChatMessage line) => TakeNew(line);

    public void ChatMessageAdded(GameChatMessage line) => TakeNew(line);

    /// <summary>Remembers that the player has seen all.</summary>
    public virtual void StoreMostRecentTimestamp() { }

    protected abstract void getInitialChatMessages();

    /// <summary>None for anything that is no line of this room.</summary>
    protected abstract ClientChatMessage? convertToClientChatMessage(object? incoming);

    /// <summary>The line in the form of this room's server.</summary>
    protected abstract object convertToOutgoingChatMessage(ClientChatMessage message);

    /// <summary>Without a connection the line is dropped, and said again when there is one.</summary>
    protected abstract void addChatMessage(object outgoing);

    protected void TakeHistory(IEnumerable<object?>? history)
    {
        foreach (var line in history ?? [])
            Take(line);

        // Lines that were said here, after the history was asked for, are not in it, though the same words may be.
        var own = Messages.Where(IsOwn).ToList();
        if (isCatchingUp)
            UnheardLines.RemoveHeard(own);
        UnheardLines.NoteHeard(own);
        if (!isCatchingUp)
            return;
        isCatchingUp = false;
        if (!SaysUnheardAgain)
            unsaid = UnheardLines.TakeAll();
        foreach (var line in Unheard)
            addChatMessage(convertToOutgoingChatMessage(line));
    }

    private static bool IsOwn(ClientChatMessage line) => line.AccountID is { } speaker && speaker == AccountUtils.GetLocalAccountID();

    private void TakeNew(object? incoming)
    {
        if (Take(incoming) is { } line && IsOwn(line))
            UnheardLines.Hear(line);
    }

    private ClientChatMessage? Take(object? incoming)
    {
        if (!Initialized)
            Log.Error("Attempting to add chat message before being initialized");
        var line = convertToClientChatMessage(incoming);
        if (line is not null)
        {
            Messages.Add(line with
            {
                ScreenName = Excerpt.Of(line.ScreenName, LongestName),
                Message = Excerpt.Of(line.Message, LongestLine, MostLines),
            });
            MostRecentTimestamp = Math.Max(MostRecentTimestamp, line.Timestamp);
        }
        version++;
        return line;
    }
}
