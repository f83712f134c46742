using Stage;
using zyv.core.networking;
using zyv.core.session;
using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

// From whoever writes to the connection.
public sealed partial class TrellSocket
{
    private readonly WriteQueue writeQueue = new();

    public void Write(object message)
    {
        // Their numbers rise in the order in which they leave.
        lock (lockObject)
            Enqueue(new PendingWrite(message, RawFlags.DEFAULT));
    }

    private void Ping()
    {
        lock (lockObject)
        {
            if (IsConnected())
                Enqueue(new PendingWrite(SessionProvider.GenerateSimpleMessage("Ping"), new RawFlags { PingPong = true }, RequestID: 0));
        }
    }

    /// <summary>Under the lock.</summary>
    private void Enqueue(PendingWrite write)
    {
        if (!Active)
            return;
        writeQueue.Add(write);
        SendWaiting();
    }

    /// <summary>Under the lock. Does nothing while it is being done already, or while there is no connection for it.</summary>
    private void SendWaiting()
    {
        if (!IsConnected() || connection!.IsSending || writeQueue.IsEmpty)
            return;
        var (to, traffic) = (connection, Traffic.Begin());
        to.IsSending = true;
        Task.Run(async () =>
        {
            await WriteFrames(to);
            traffic.End();
        });
    }

    private async Task WriteFrames(TrellConnection to)
    {
        try
        {
            while (TakeNext(to) is { } write && Pack(write) is { } frame)
                await to.Write(frame);
        }
        catch (Exception exception)
        {
            InitReconnectOrClose(to, exception);
        }
    }

    private PendingWrite? TakeNext(TrellConnection to)
    {
        lock (lockObject)
        {
            to.IsSending = to == connection && !writeQueue.IsEmpty;
            return to.IsSending ? writeQueue.Take(untilAcknowledged: RequireRequestAcknowledgement) : null;
        }
    }

    /// <returns>None if the message is beyond our writer. The server would wait for it in vain, so that is the end.</returns>
    private byte[]? Pack(PendingWrite write)
    {
        try
        {
            return write.ToFrame();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Dispose();
            return null;
        }
    }
}
