using Services.Wires;

namespace Services;

/// <summary>
/// Where work of the services goes on that has waited for the time: in its turn, as a request would. The clock of a test stands
/// until it is done.
/// </summary>
internal sealed class TurnContext(Lock turn) : SynchronizationContext
{
    /// <summary>Timers that are started in here come back here.</summary>
    public void Run(Action work)
    {
        var outside = Current;
        SetSynchronizationContext(this);
        try
        {
            work();
        }
        finally
        {
            SetSynchronizationContext(outside);
        }
    }

    public override void Post(SendOrPostCallback callback, object? state)
    {
        Wire.BeginWork();
        Task.Run(() =>
        {
            try
            {
                lock (turn)
                    Run(() => callback(state));
            }
            finally
            {
                Wire.EndWork();
            }
        });
    }
}
