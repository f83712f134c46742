using Stage;
using zyv.core.data;

namespace zyv.core.ui.circuitBehaviours;

/// <summary>Turns a plain event, such as a click on a row, into one that says which data the row shows.</summary>
public sealed class DataCompositionEvents : Subscriber
{
    [Authored]
    internal WiredEvent<DataComposition?> dataCompositionEvents = new();

    public void Event_FireEvent() => dataCompositionEvents.Raise(Data);
}
