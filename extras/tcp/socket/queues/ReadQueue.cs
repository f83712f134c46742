using zyv.core.networking;
using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

/// <summary>Frames that have arrived, for the one thread that reads them.</summary>
internal sealed class ReadQueue
{
    private readonly Queue<RawMessage> frames = [];
    private Traffic? unread;
    private bool isInterrupted;
    private bool isClosed;

    public void Add(RawMessage frame)
    {
        lock (frames)
        {
            if (isClosed)
                return;
            unread ??= Traffic.Begin();
            frames.Enqueue(frame);
            Monitor.PulseAll(frames);
        }
    }

    /// <summary>The connection is lost. Until somebody mends it, the reader may take what is left, but never waits.</summary>
    public void Interrupt()
    {
        lock (frames)
        {
            isInterrupted = true;
            Monitor.PulseAll(frames);
        }
    }

    public void Resume()
    {
        lock (frames)
            isInterrupted = false;
    }

    /// <summary>The reader may take what is left, and then never waits again.</summary>
    public void Close()
    {
        lock (frames)
        {
            isClosed = true;
            Rest();
            Monitor.PulseAll(frames);
        }
    }

    /// <summary>Waits for the next frame.</summary>
    /// <returns>None while it is interrupted, or when it is closed.</returns>
    public RawMessage? Take()
    {
        lock (frames)
        {
            while (frames.Count == 0 && !isInterrupted && !isClosed)
                Monitor.Wait(frames);
            frames.TryDequeue(out var next);
            if (frames.Count == 0)
                Rest();
            return next;
        }
    }

    private void Rest()
    {
        unread?.End();
        unread = null;
    }
}
