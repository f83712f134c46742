using zyv.core.networking;
using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

/// <summary>Frames that have arrived, for the one thread that reads them.</summary>
internal sealed class ReadQueue
{
    private readonly Queue<RawMessage?> frames = [];
    private Traffic? unread;
    private bool isClosed;

    public void Add(RawMessage frame) => Enqueue(frame);

    /// <summary>Lets the reader know, once it has read what came before, that the connection is lost.</summary>
    public void Interrupt() => Enqueue(null);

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
    /// <returns>None after an interruption, or when it is closed.</returns>
    public RawMessage? Take()
    {
        lock (frames)
        {
            while (frames.Count == 0 && !isClosed)
                Monitor.Wait(frames);
            var next = frames.Count > 0 ? frames.Dequeue() : null;
            if (frames.Count == 0)
                Rest();
            return next;
        }
    }

    private void Enqueue(RawMessage? frame)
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

    private void Rest()
    {
        unread?.End();
        unread = null;
    }
}
