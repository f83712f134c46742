using System.Globalization;
using System.Text;
using Networking.selection.messages;
using Networking.service;
using Stage;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using vorn.src.matchMaking.messages;

namespace zyv.core.match;

// What travels on the connection. Both sides number their messages, confirm those of the other, and put them back in order. A frame
// is the number in eight digits and the message as JSON; what only concerns the connection has no number.
public partial class VeskOnlineMatch
{
    internal const int TagLength = 8;
    private const string PongTag = "90000000";
    private const string AcknowledgementTag = "91000000";

    /// <summary>Keeps the place of a message that can't be read.</summary>
    private static readonly object unreadable = new();

    /// <summary>Messages that are accepted and in order. The next frame hands them on.</summary>
    private readonly Queue<ZYVEvent> websocketMessageQueue = new();

    /// <summary>Messages that came before their turn. A reconnect keeps them: they have been confirmed, and don't come again.</summary>
    private readonly Dictionary<int, object?> outOfOrderMessages = [];

    /// <summary>Messages as they were sent, by their number, until the server confirms them.</summary>
    private readonly Dictionary<string, string> ackMsg = [];

    /// <summary>When a message was last confirmed, or the first of those that aren't was sent.</summary>
    private long lastProgress;

    private int currentCounter;
    private int clientCounter;

    public override void Write(object message)
    {
        if (disposed)
        {
            Log.Warning($"[VeskOnlineMatch] tried to Write on a disposed socket {message}");
            return;
        }
        if (!RequiresAck(message))
        {
            socket!.Write(message);
            return;
        }

        // What has no form as JSON must not take a number, or the server would wait for it for ever.
        var text = JSON.ToJSON(message);
        var counter = GetNextCounter();
        addAckMessage(counter, text);
        if (message is ISelectionCounter)
            (UnheardAnswer, IsAnswerLost) = (AnswerBeingWritten(counter), false);
        WriteUsingCounter(counter, text);
    }

    public override void WriteFromAccount(object message, AccountID accountID) => Write(message);

    /// <summary>For a game that tells its server more about the client.</summary>
    protected virtual void configureSessionMetaData(Dictionary<string, string> metadata) { }

    private static bool RequiresAck(object? message) => message is not
        (AckMsg or PingMsg or JoinGameSession or ReJoinGameSession or ServerResign or ResignPBMGame or LeaveWithoutResigningSession);

    private Dictionary<string, string> createSessionMetaData()
    {
        var metadata = GameSessionDoor.AboutThisClient();
        configureSessionMetaData(metadata);
        return metadata;
    }

    /// <summary>Begins at the beginning, as the server does at each join that doesn't follow a cut.</summary>
    private void CountAnew()
    {
        (currentCounter, clientCounter, reconnectsWithoutSuccess) = (0, 0, 0);
        outOfOrderMessages.Clear();
        ackMsg.Clear();
    }

    private string GetNextCounter() => (++clientCounter).ToString("D8", CultureInfo.InvariantCulture);

    private void addAckMessage(string counter, string message)
    {
        if (ackMsg.Count == 0)
            lastProgress = Now;
        ackMsg.Add(counter, message);
    }

    private void AckMessage(string counter)
    {
        ackMsg.Remove(counter);
        lastProgress = Now;
        if (counter == UnheardAnswer?.Counter)
            UnheardAnswer = null;
    }

    private List<KeyValuePair<string, string>> GetUnackedMessages() =>
        [.. ackMsg.OrderBy(sent => int.Parse(sent.Key, CultureInfo.InvariantCulture))];

    private void WriteUsingCounter(string counter, string message) => socket!.Write(counter + message);

    private void handleMessage(object? sender, byte[] bytes)
    {
        if (bytes.Length < TagLength)
        {
            Log.Error("The server of the match has sent something that is too short for a frame.");
            return;
        }

        reconnectsWithoutSuccess = 0;
        var tag = Encoding.UTF8.GetString(bytes.AsSpan(0, TagLength));
        var body = bytes.AsSpan(TagLength);
        if (tag == PongTag)
            TakePong();
        else if (tag != AcknowledgementTag)
            TakeCounted(tag, body);
        else if (JSON.Deserialize(body) is AckMsg { Counter: { } counter })
            AckMessage(counter);
        hostPresence.NoteWord();
    }

    private void TakeCounted(string tag, ReadOnlySpan<byte> body)
    {
        if (!int.TryParse(tag, CultureInfo.InvariantCulture, out var counter))
        {
            Log.Error("The server of the match has sent a frame without a number.");
            return;
        }
        // Also a message that can't be read: it would be the same if it came again.
        Write(new AckMsg { Counter = tag });

        var message = JSON.TryDeserialize(body, out var read) && !body.IsEmpty ? read : unreadable;
        if (counter > currentCounter)
        {
            outOfOrderMessages.TryAdd(counter, message);
            return;
        }
        if (message is JoinGameError refusal)
        {
            Log.Warning($"The server of the match refuses the player: {refusal}");
            (IsSeatRefused, IsSeatTaken) = (true, hostPresence.IsUnbroken);
            UnheardAnswer?.IsOutdated = true;
            GiveUp();
            return;
        }
        if (counter < currentCounter)
            return;

        do
        {
            currentCounter++;
            Accept(message);
        }
        while (outOfOrderMessages.Remove(currentCounter, out message));
    }

    private void Accept(object? message)
    {
        if (disposed)
            return;
        if (message == unreadable)
        {
            Log.Error($"Message {currentCounter - 1} of the match can't be read, and the table can't go on without it.");
            GiveUp();
        }
        else if (message is ZYVEvent known)
        {
            websocketMessageQueue.Enqueue(known);
        }
    }

    private void GiveUp()
    {
        socketErrorLeavePlaymat = ReconnectBehaviour.ReloadPlaymat;
        Dispose();
    }
}
