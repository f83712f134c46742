using zyv.core.data;

namespace zyv.core.alerts;

/// <summary>Where messages of the system wait to be shown, one after another.</summary>
public sealed class AlertQueue : DataProvider
{
    private readonly Queue<Alert> queue = [];

    public int Count => queue.Count;

    public void Enqueue(Alert alert)
    {
        queue.Enqueue(alert);
        markDirty();
    }

    public Alert Dequeue()
    {
        var next = queue.Dequeue();
        markDirty();
        return next;
    }

    public Alert Peek() => queue.Peek();
}
