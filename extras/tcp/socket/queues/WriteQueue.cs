using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

/// <summary>What is still to be written, and what the server may not have got. It is used under its socket's lock.</summary>
internal sealed class WriteQueue
{
    private readonly SortedDictionary<uint, PendingWrite> unackedWrites = [];

    /// <summary>
    /// They go first. Behind a backlog that no connection carries to its end, they would never leave, and the server would repeat its
    /// own from the start each time.
    /// </summary>
    private readonly Queue<PendingWrite> acknowledgements = [];
    private Queue<PendingWrite> waiting = [];

    public bool IsEmpty => acknowledgements.Count == 0 && waiting.Count == 0;

    public void Add(PendingWrite write) => (write.Flags == RawFlags.ACK_REQUEST ? acknowledgements : waiting).Enqueue(write);

    /// <param name="untilAcknowledged">Whether to keep it until the server has confirmed it.</param>
    public PendingWrite Take(bool untilAcknowledged)
    {
        if (acknowledgements.TryDequeue(out var acknowledgement))
            return acknowledgement;

        var next = waiting.Dequeue();
        if (untilAcknowledged && next.Flags == RawFlags.DEFAULT)
            unackedWrites.Add(next.RequestID, next);
        return next;
    }

    public void Acknowledge(uint requestID) => unackedWrites.Remove(requestID);

    public bool HoldsAcknowledgementOf(uint requestID) => acknowledgements.Any(write => write.RequestID == requestID);

    /// <summary>After a cut nobody knows which of the unconfirmed frames have arrived. So all go again, in their old order.</summary>
    public void TakeBackUnacknowledged()
    {
        waiting = new(unackedWrites.Values.Concat(waiting));
        unackedWrites.Clear();
    }

    public void Clear()
    {
        acknowledgements.Clear();
        waiting.Clear();
        unackedWrites.Clear();
    }
}
