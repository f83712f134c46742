using Stage;
using Vesk.json.events;
using zyv.core.trellServer.messages;
using zyv.core.trellServer.raw;
using zyv.core.trellServer.serialized;
using zyv.core.util;

namespace zyv.core.trellServer;

// From the connection to whoever reads.
public sealed partial class TrellSocket
{
    private readonly ReadQueue readQueue = new();
    private readonly UTF8TextReader textReader = new(8192);
    private MessageBundleReader? bundleReader;

    public NetworkMessageEvent? Read()
    {
        try
        {
            while (true)
            {
                if (bundleReader is { Remaining: > 0 } bundle)
                    return bundle.Read();
                if (readQueue.Take() is not { } frame)
                    return null;

                switch (frame.Deserialize(textReader, LogConfiguration))
                {
                    case MessageBundleMessage { messages: [_, ..] } messages:
                        bundleReader = new MessageBundleReader(messages);
                        break;
                    case MessageBundleMessage:
                        Log.Error("Received empty MessageBundleMessage, ignoring.");
                        break;
                    case NetworkMessageEvent message and not Unparseable:
                        return message;
                }
            }
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    private async Task ReadFrames(TrellConnection from)
    {
        try
        {
            while (true)
                handleRawMessage(from, await from.Read());
        }
        catch (Exception exception)
        {
            InitReconnectOrClose(from, exception);
        }
    }

    private void handleRawMessage(TrellConnection from, RawMessage frame)
    {
        lock (lockObject)
        {
            // The next connection may have brought it again by now.
            if (from != connection)
                return;

            if (frame.IsPingPong)
            {
                pulse.TakeAnswer();
            }
            else if (frame.Flags.ConnectionError)
            {
                Log.Warning($"Received Connection Error {frame.AsJsonString()}");
                Dispose();
            }
            else if (frame.Flags.AcknowledgeRequest)
            {
                writeQueue.Acknowledge(frame.RequestID);
            }
            else
            {
                if (!IsRepeated(frame))
                    readQueue.Add(frame);
                // Also a repeated one: if its first acknowledgement was lost, the server would repeat it for ever.
                if (RequireRequestAcknowledgement)
                    AcknowledgeServerRequest(frame.RequestID);
            }
        }
    }
}
