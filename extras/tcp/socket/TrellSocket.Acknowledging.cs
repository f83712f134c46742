using System.Globalization;
using Stage;
using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

// What the server switches on when it grants a session, so that no message is lost with a connection and none counts twice.
public sealed partial class TrellSocket
{
    private const int DEFAULT_RECONNECT_DURATION = 30000;

    private bool reconnectEnabled;
    private bool dropDuplicateReads;
    private int reconnectAttemptDuration;
    private uint highestProcessedRequestID;

    /// <summary>The text that came with the server's grant. Without it a lost connection is the end.</summary>
    public string Session { get; set; } = "";

    /// <summary>Whether both ends confirm each message.</summary>
    public bool RequireRequestAcknowledgement { get; private set; }

    /// <param name="options">As they came with the server's grant.</param>
    public void SetClientOptions(IReadOnlyDictionary<string, string>? options)
    {
        RequireRequestAcknowledgement = IsOn("ackAllRequests");
        reconnectEnabled = IsOn("ReconnectEnabled");
        dropDuplicateReads = IsOn("DropDuplicateReads");
        if (options?.GetValueOrDefault("ReconnectAttemptDuration") is { } duration)
            reconnectAttemptDuration = int.TryParse(duration, CultureInfo.InvariantCulture, out var milliseconds) ? milliseconds : 0;
        if (reconnectAttemptDuration < 1)
            reconnectAttemptDuration = DEFAULT_RECONNECT_DURATION;

        bool IsOn(string key) => options?.GetValueOrDefault(key) == "true";
    }

    /// <summary>Tells the server that its frame of that number has arrived.</summary>
    public void AcknowledgeServerRequest(uint requestID)
    {
        lock (lockObject)
            Enqueue(new PendingWrite(null, RawFlags.ACK_REQUEST, requestID));
    }

    /// <summary>
    /// Whether to pass over a frame because we have it already. The server numbers its frames upwards, or with 0. Under the lock.
    /// </summary>
    private bool IsRepeated(RawMessage frame)
    {
        if (frame.RequestID > highestProcessedRequestID)
        {
            highestProcessedRequestID = frame.RequestID;
            return false;
        }
        if (frame.RequestID == 0)
            return false;

        Log.Error(
            $"TrellSocket.readFromSocket, possibly receiving requestID {frame.RequestID} twice, highest requestID received is {highestProcessedRequestID}");
        return dropDuplicateReads || writeQueue.HoldsAcknowledgementOf(frame.RequestID);
    }
}
