using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

/// <summary>What is still to be written, and what the server may not have got. It is used under its socket's lock.</summary>
internal sealed class WriteQueue
{
    private readonly SortedDictionary<uint, PendingWrite> unackedWrites = [];
    private Queue<PendingWrite> waiting = [];

    public bool IsEmpty => waiting.Count == 0;

    public void Add(PendingWrite write) => waiting.Enqueue(write);

    /// <param name="untilAcknowledged">Whether to keep it until the server has confirmed it.</param>
    public PendingWrite Take(bool untilAcknowledged)
    {
        var next = waiting.Dequeue();
        if (untilAcknowledged && next.Flags == RawFlags.DEFAULT)
            unackedWrites.Add(next.RequestID, next);
        return next;
    }

    public void Acknowledge(uint requestID) => unackedWrites.Remove(requestID);

    public bool HoldsAcknowledgementOf(uint requestID) =>
        waiting.Any(write => write.Flags == RawFlags.ACK_REQUEST && write.RequestID == requestID);

    /// <summary>After a cut nobody knows which of the unconfirmed frames have arrived. So all go again, in their old order.</summary>
    public void TakeBackUnacknowledged()
    {
        waiting = new(unackedWrites.Values.Concat(waiting));
        unackedWrites.Clear();
    }

    public void Clear()
    {
        waiting.Clear();
        unackedWrites.Clear();
    }
}
