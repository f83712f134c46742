using Stage;

namespace marro;

/// <summary>Tells that a card got or lost a request. A listener that fails is logged, and the others are called all the same.</summary>
public sealed class OnPositionRequestedEvent
{
    private Action<UnitView, UnitPosition>? listeners;

    public void Add(Action<UnitView, UnitPosition> listener) => listeners += listener;

    public void Remove(Action<UnitView, UnitPosition> listener) => listeners -= listener;

    public void RemoveAll() => listeners = null;

    internal void Raise(UnitView view, UnitPosition position)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(view, position);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, view);
            }
        }
    }
}
